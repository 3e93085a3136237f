export interface LinkingService {
  /**
   * Returns the link that launched the app, or null. The result can change during a run: on Android, another link can
   * launch the app again in the same process.
   */
  getInitialUrl(): Promise<string | null>;
  /** Calls `listener` with each link that the running app receives. Returns a function that unsubscribes. */
  onUrl(listener: (url: string) => void): () => void;
  /** Opens an address outside the client. Rejects if nothing can open it, or if it is unsafe to open. */
  openUrl(url: string): Promise<void>;
}
