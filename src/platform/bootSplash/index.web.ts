import type { HideBootSplash } from './types';

/** Browsers have no splash screen. */
export const hideBootSplash: HideBootSplash = () => {};
