export type AppStateName = 'active' | 'inactive' | 'background' | 'unknown';

export interface AppStateService {
  current(): AppStateName;
  /** Calls `listener` on each change. Returns a function that unsubscribes. */
  subscribe(listener: (state: AppStateName) => void): () => void;
}
