let isInPlace = false;

/** Gives an element the focus without scrolling: a page that the viewer returns to must be where it was. */
export function focusInPlace(element: HTMLElement) {
  isInPlace = true;
  element.focus({ preventScroll: true });
  isInPlace = false;
}

/**
 * Scrolls an element completely into view when it gets the keyboard focus. The browser itself may show only a part of
 * it, for example at the end of a row, and ignores the header that covers the top of a page.
 */
export function scrollFocusedIntoView() {
  window.addEventListener('focusin', ({ target }) => {
    if (isInPlace || !(target instanceof HTMLElement) || !target.matches(':focus-visible')) return;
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

/**
 * Returns how far to scroll to bring an element to the middle of its frame, or 0 if it is completely in view. If the
 * element is larger than the frame, its beginning is shown.
 */
function distanceIntoView(start: number, end: number, frameStart: number, frameEnd: number) {
  if (start >= frameStart && end <= frameEnd) return 0;
  const room = frameEnd - frameStart - (end - start);
  return start - frameStart - Math.max(room / 2, 0);
}
