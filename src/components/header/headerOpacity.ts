/**
 * Returns an opacity that rises from 0 to 1 while the page scrolls by `distance`. Like the other functions in this file
 * it runs on the UI thread. The result may be below 0 or above 1, which is rendered like 0 or 1.
 */
export function fadeInOver(distance: number, scroll: number): number {
  'worklet';
  return scroll / distance;
}

/**
 * Returns the opacity of the header's coloured band. It rises from `initial` to 1 while the page scrolls by the
 * header's height, and stays at `initial` while the page is pulled down past its top.
 */
export function bandOpacity(initial: number, height: number, scroll: number): number {
  'worklet';
  return initial + (1 - initial) * Math.max(0, scroll / height);
}

/** Returns the opacity of `NavigationGradient`. It falls from 1 as fast as the band's opacity rises. */
export function gradientOpacity(initial: number, height: number, scroll: number): number {
  'worklet';
  return 1 - (1 - initial) * Math.max(0, scroll / height);
}
