/**
 * Brings what the keyboard has reached wholly into view. A browser is content with a strip of it, as at the end of a row,
 * and has no idea of the header that lies over a page.
 */
export function revealFocused() {
  window.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof HTMLElement) || !target.matches(':focus-visible')) return;
    for (let list = target.parentElement; list; list = list.parentElement) {
      const { overflowX, overflowY } = getComputedStyle(list);
      const item = target.getBoundingClientRect();
      const frame = list.getBoundingClientRect();
      if (isScrolled(overflowX)) list.scrollLeft += distanceIntoView(item.left, item.right, frame.left, frame.right);
      if (isScrolled(overflowY)) list.scrollTop += distanceIntoView(item.top, item.bottom, frame.top, frame.bottom);
    }
  });
}

const isScrolled = (overflow: string) => overflow === 'auto' || overflow === 'scroll';

/** How far the middle of the frame is; nothing for what is in view. Of what is too large the beginning is shown. */
function distanceIntoView(start: number, end: number, frameStart: number, frameEnd: number) {
  if (start >= frameStart && end <= frameEnd) return 0;
  const room = frameEnd - frameStart - (end - start);
  return start - frameStart - Math.max(room / 2, 0);
}
