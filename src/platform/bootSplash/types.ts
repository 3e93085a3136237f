/** Takes away the picture that the platform shows while the client starts. Further calls do nothing. */
export type HideBootSplash = () => void;
