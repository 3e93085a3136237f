export interface AirPlay {
  /** Whether the client can let the user choose a receiver. */
  isAvailable: boolean;
  isConnected(): boolean;
  /** Calls `listener` when a receiver is connected or disconnected. Returns a function that unsubscribes. */
  subscribe(listener: (isConnected: boolean) => void): () => void;
  /** Opens the system's list of receivers, with those that have a screen first. */
  showRoutePicker(): void;
}
