/** "FullSticky" hides the status bar on iOS, and Android's system bars until the user swipes them in. */
export type BarMode = 'FullSticky' | 'Normal';

export interface SystemBars {
  setBarMode(mode: BarMode): void;
}
