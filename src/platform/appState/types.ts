export type AppStateName = 'active' | 'inactive' | 'background' | 'unknown';

export interface AppStateService {
  current(): AppStateName;
  /** Calls `listener` on each change; the result ends that. */
  subscribe(listener: (state: AppStateName) => void): () => void;
}
