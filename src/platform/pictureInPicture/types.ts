/** Android's small window above other apps. Its events carry the numbers that the player knows by name. */
export interface PictureInPicture {
  /** Whether leaving the app may shrink the player into the small window. */
  setPipFlag(isAllowed: boolean): void;
  /** Whether the window's button offers to pause or to play. */
  setPipPlayStatus(isPlaying: boolean): void;
  /** An ad break takes the window's seek buttons away. */
  setIsAdPlaying(isAdPlaying: boolean): void;
  stopPip(): void;
  /** Calls `listener` when the window opens, returns to full size or closes; the result ends that. */
  onModeChange(listener: (state: number) => void): () => void;
  /** Calls `listener` when one of the window's buttons is pressed; the result ends that. */
  onAction(listener: (action: number) => void): () => void;
}
