/**
 * What is cut off at its edges isn't meant to scroll. Browsers do it all the same, to bring into view what a script or the
 * keyboard has reached beyond the edge, and leave no way back.
 */
export function keepCutOffStill() {
  window.addEventListener(
    'scroll',
    ({ target }) => {
      if (!(target instanceof HTMLElement) || target.matches('input, textarea')) return;
      const { overflowX, overflowY, touchAction } = getComputedStyle(target);
      // A list that only the client itself may scroll takes no touch either.
      if (overflowX === 'hidden' && overflowY === 'hidden' && touchAction !== 'none') target.scrollTo(0, 0);
    },
    true,
  );
}
