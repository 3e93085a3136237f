/** "FullSticky" hides Android's system bars until the user swipes them in. */
export type BarMode = 'FullSticky' | 'Normal';

export interface ScreenBars {
  setBarMode(mode: BarMode): void;
}
