/** Hides the splash screen. Further calls do nothing. */
export type HideBootSplash = () => void;
