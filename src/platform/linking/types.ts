export interface LinkingService {
  /** The link that launched the app, if one did. Android may launch it anew, by another link, in the same process. */
  getInitialUrl(): Promise<string | null>;
  /** Calls `listener` with each link that reaches the running app; the result ends that. */
  onUrl(listener: (url: string) => void): () => void;
  /** Hands an address to the platform. Rejects when nothing can open it or when it is unsafe to open. */
  openUrl(url: string): Promise<void>;
}
