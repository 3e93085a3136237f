export interface TvRemoteEvent {
  /** "left", "right" or "pan", among others. */
  eventType: string;
  /** Of a swipe over the remote's touch surface; speeds in points a second. */
  body?: { state?: string; velocityX?: number; velocityY?: number };
}

export interface TvRemote {
  /** On a television nobody touches the screen: a remote moves the focus. */
  isTv: boolean;
  /** The result ends it. */
  subscribe(listener: (event: TvRemoteEvent) => void): () => void;
  setPanGesture(isOn: boolean): void;
}
