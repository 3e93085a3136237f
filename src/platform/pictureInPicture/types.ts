/**
 * Android's picture-in-picture window. `onModeChange` reports a number of `PiPState`, and `onAction` a number of
 * `PiPActions`.
 */
export interface PictureInPicture {
  /** Sets whether the video continues in the window when the user leaves the app. */
  setPipFlag(isAllowed: boolean): void;
  /**
   * Meant to switch the window's button between pause and play. At present it does nothing, because the video component
   * switches the button by itself.
   */
  setPipPlayStatus(isPlaying: boolean): void;
  /**
   * Meant to remove the window's seek buttons during an ad break. At present it does nothing, because the window has
   * none.
   */
  setIsAdPlaying(isAdPlaying: boolean): void;
  stopPip(): void;
  /** Calls `listener` when the window opens, returns to full size or closes. Returns a function that unsubscribes. */
  onModeChange(listener: (state: number) => void): () => void;
  /** Calls `listener` when the user presses one of the window's buttons. Returns a function that unsubscribes. */
  onAction(listener: (action: number) => void): () => void;
}
