export interface AirPlay {
  /** Whether the client can let the user choose a receiver. */
  isAvailable: boolean;
  isConnected(): boolean;
  /** Calls `listener` when a receiver is connected or left; the result ends that. */
  subscribe(listener: (isConnected: boolean) => void): () => void;
  /** Lets the user choose a receiver, those with a screen first. */
  showRoutePicker(): void;
}
