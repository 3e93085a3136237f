import type { HideBootSplash } from './types';

/** A browser shows none. */
export const hideBootSplash: HideBootSplash = () => {};
