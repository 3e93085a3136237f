export interface TvRemoteEvent {
  /** "left", "right" or "pan", among others. */
  eventType: string;
  /** The data of a swipe on the remote's touch surface. Speeds are in points per second. */
  body?: { state?: string; velocityX?: number; velocityY?: number };
}

export interface TvRemote {
  /** Whether the client runs on a television. Nobody touches its screen, and a remote moves the focus. */
  isTv: boolean;
  /** Returns a function that unsubscribes. */
  subscribe(listener: (event: TvRemoteEvent) => void): () => void;
  setPanGesture(isOn: boolean): void;
}
