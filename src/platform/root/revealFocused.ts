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
      const window = list.getBoundingClientRect();
      if (isScrolled(overflowX)) list.scrollLeft += distance(item.left, item.right, window.left, window.right);
      if (isScrolled(overflowY)) list.scrollTop += distance(item.top, item.bottom, window.top, window.bottom);
    }
  });
}

const isScrolled = (overflow: string) => overflow === 'auto' || overflow === 'scroll';

/** How far to the middle; nothing for what is in view. Of what is too large the beginning is shown. */
function distance(start: number, end: number, windowStart: number, windowEnd: number) {
  if (start >= windowStart && end <= windowEnd) return 0;
  const room = windowEnd - windowStart - (end - start);
  return start - windowStart - Math.max(room / 2, 0);
}
