/**
 * Keeps elements with `overflow: hidden` from scrolling. Browsers scroll them all the same when a script or the
 * keyboard moves the focus to a part beyond the edge, and the user can't scroll back.
 */
export function preventHiddenScroll() {
  window.addEventListener(
    'scroll',
    ({ target }) => {
      if (!(target instanceof HTMLElement) || target.matches('input, textarea')) return;
      const { overflowX, overflowY, touchAction } = getComputedStyle(target);
      // Elements with `touch-action: none` may scroll: they are lists that the client itself scrolls.
      if (overflowX === 'hidden' && overflowY === 'hidden' && touchAction !== 'none') target.scrollTo(0, 0);
    },
    true,
  );
}
