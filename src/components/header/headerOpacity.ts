/**
 * Calculates how the header's layers fade as the page below scrolls. These functions run on the UI thread. Opacities
 * above 1 and below 0 are drawn like 1 and 0, so results are limited only where that isn't enough.
 */

export function fadeInOver(distance: number, scroll: number): number {
  'worklet';
  return scroll / distance;
}

/**
 * Rises from `initial` to 1 within one header height. It stays at `initial` while the page is pulled down past its top.
 */
export function bandOpacity(initial: number, height: number, scroll: number): number {
  'worklet';
  return initial + (1 - initial) * Math.max(0, scroll / height);
}

/** Falls as fast as the band's opacity rises, down to 0. */
export function gradientOpacity(initial: number, height: number, scroll: number): number {
  'worklet';
  return 1 - (1 - initial) * Math.max(0, scroll / height);
}
