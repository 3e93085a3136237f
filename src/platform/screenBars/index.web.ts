import type { ScreenBars } from './types';

export type { BarMode } from './types';

/** A page has no system bars. */
export const { setBarMode }: ScreenBars = { setBarMode: () => {} };
