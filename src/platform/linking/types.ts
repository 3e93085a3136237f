export interface LinkingService {
  /** The link that launched the app, if one did. */
  getInitialUrl(): Promise<string | null>;
  /** Calls `listener` with each link that reaches the running app; the result ends that. */
  onUrl(listener: (url: string) => void): () => void;
  /** Hands an address to the platform. Rejects when nothing can open it or when it is unsafe to open. */
  openUrl(url: string): Promise<void>;
}
