/**
 * How the header's layers fade as the page below scrolls. These run on the UI thread. Values above 1 and below 0 are
 * drawn as the nearest end, so only the ends that matter are held here.
 */

export function fadeInOver(distance: number, scroll: number): number {
  'worklet';
  return scroll / distance;
}

/** From `initial` to solid within one header height; a page pulled down past its top leaves it at `initial`. */
export function bandOpacity(initial: number, height: number, scroll: number): number {
  'worklet';
  return initial + (1 - initial) * Math.max(0, scroll / height);
}

/** Falls as fast as the band's opacity rises, down to nothing. */
export function gradientOpacity(initial: number, height: number, scroll: number): number {
  'worklet';
  return 1 - (1 - initial) * Math.max(0, scroll / height);
}
