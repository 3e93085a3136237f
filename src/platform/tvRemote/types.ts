export interface TvRemoteEvent {
  /** "left", "right" or "pan", among others. */
  eventType: string;
  /** The data of a swipe on the remote's touch surface. Speeds are in points per second. */
  body?: { state?: string; velocityX?: number; velocityY?: number };
}

export interface TvRemote {
  /**
   * Whether the client runs on a television, which is operated by a remote instead of touch. At present always false.
   */
  isTv: boolean;
  /** Returns a function that unsubscribes. */
  subscribe(listener: (event: TvRemoteEvent) => void): () => void;
  setPanGesture(isOn: boolean): void;
}
