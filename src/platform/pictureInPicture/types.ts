/** Android's picture-in-picture window. `PiPState` and `PiPActions` are the names of the numbers in its events. */
export interface PictureInPicture {
  /** Whether the player may continue in the small window when the user leaves the app. */
  setPipFlag(isAllowed: boolean): void;
  /** Whether the window's button offers to pause or to play. */
  setPipPlayStatus(isPlaying: boolean): void;
  /** During an ad break, the window has no seek buttons. */
  setIsAdPlaying(isAdPlaying: boolean): void;
  stopPip(): void;
  /** Calls `listener` when the window opens, returns to full size or closes. Returns a function that unsubscribes. */
  onModeChange(listener: (state: number) => void): () => void;
  /** Calls `listener` when the user presses one of the window's buttons. Returns a function that unsubscribes. */
  onAction(listener: (action: number) => void): () => void;
}
