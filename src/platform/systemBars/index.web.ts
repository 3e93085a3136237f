import type { SystemBars } from './types';

export type { BarMode } from './types';

/** A page has no system bars. */
export const { setBarMode }: SystemBars = { setBarMode: () => {} };
