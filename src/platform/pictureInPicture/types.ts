/**
 * Android's picture-in-picture window. `onModeChange` reports a number of `PiPState`, and `onAction` a number of
 * `PiPActions`.
 */
export interface PictureInPicture {
  /** Sets whether the player may continue in the small window when the user leaves the app. */
  setPipFlag(isAllowed: boolean): void;
  /** Sets what the window's button offers: to pause while the video plays, and to play while it is paused. */
  setPipPlayStatus(isPlaying: boolean): void;
  /** Removes the window's seek buttons during an ad break. */
  setIsAdPlaying(isAdPlaying: boolean): void;
  stopPip(): void;
  /** Calls `listener` when the window opens, returns to full size or closes. Returns a function that unsubscribes. */
  onModeChange(listener: (state: number) => void): () => void;
  /** Calls `listener` when the user presses one of the window's buttons. Returns a function that unsubscribes. */
  onAction(listener: (action: number) => void): () => void;
}
