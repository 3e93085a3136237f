import { useEffect } from 'react';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { endsDrag, isDrag } from 'src/platform/root/ignoreDraggedTiles';
import type { ScrollKey, UseScrollInput } from './types';
import { wheelDelta } from './wheelDelta';

export type { ScrollKey } from './types';

const keys: Partial<Record<string, ScrollKey>> = {
  ArrowLeft: 'left',
  ArrowRight: 'right',
  ArrowUp: 'up',
  ArrowDown: 'down',
  PageUp: 'pageUp',
  PageDown: 'pageDown',
  Home: 'start',
  End: 'end',
};

/**
 * While a drag scrolls the view, the elements below the pointer are moved or replaced. If the pointer belonged to one of
 * them, the browser would end the drag of a finger, and the gesture wouldn't learn that a mouse is released outside of
 * the view. So the view takes the pointer.
 *
 * A press gives the focus to the content below it: with a mouse at once, with a finger or a pen after a tap. While a
 * programme of the guide has the focus, its name can't move into the visible part. So a drag passes the focus on to the
 * whole view, where the keyboard still scrolls.
 */
function takeDrag(view: HTMLElement, { pointerId }: PointerEvent) {
  view.setPointerCapture(pointerId);
  if (view.contains(document.activeElement)) view.focus({ preventScroll: true, focusVisible: false });
}

export const useScrollInput: UseScrollInput = (view, handlers) => {
  const onWheel = useStableCallback((event: WheelEvent) => {
    // With the Ctrl key, the wheel zooms the page.
    if (event.ctrlKey) return;
    event.preventDefault();
    const { x, y } = wheelDelta(event);
    handlers.onWheel(x, y);
  });
  const onKeyDown = useStableCallback((event: KeyboardEvent) => {
    const key = keys[event.key];
    if (!key || event.altKey || event.ctrlKey || event.metaKey) return;
    event.preventDefault();
    handlers.onKey(key);
  });

  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element) return;
    const ending = new AbortController();
    const { signal } = ending;
    const isCaptured = { signal, capture: true };

    element.addEventListener('wheel', (event) => onWheel(event), { signal, passive: false });
    element.addEventListener('keydown', (event) => onKeyDown(event), { signal });
    element.addEventListener('pointermove', (event) => isDrag(event) && takeDrag(element, event), { signal });
    // When the view takes the pointer from its content, the gesture must not take this for the end of the drag.
    element.addEventListener(
      'lostpointercapture',
      (event) => event.target !== element && element.hasPointerCapture(event.pointerId) && event.stopPropagation(),
      isCaptured,
    );
    element.addEventListener('click', (event) => endsDrag(event) && event.stopPropagation(), isCaptured);
    // When an element gets the focus, the browser scrolls it into view. This undoes that scrolling, because the
    // gestures calculate the position of the content themselves and don't notice it.
    element.addEventListener('scroll', ({ target }) => (target as Element).scrollTo(0, 0), isCaptured);
    return () => ending.abort();
  }, [view]);
};
