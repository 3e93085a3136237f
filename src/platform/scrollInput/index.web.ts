import { useEffect } from 'react';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import type { ScrollKey, UseScrollInput } from './types';
import { wheelMove } from './wheelMove';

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

/** Further than a hand trembles on a click. */
const DRAG_DISTANCE = 8;

export const useScrollInput: UseScrollInput = (view, handlers) => {
  const onWheel = useLatestFunction((event: WheelEvent) => {
    // With this key the browser changes the size of the page.
    if (event.ctrlKey) return;
    event.preventDefault();
    const { x, y } = wheelMove(event);
    handlers.onWheel(x, y);
  });
  const onKeyDown = useLatestFunction((event: KeyboardEvent) => {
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
    let pressedAt = { x: 0, y: 0 };

    element.addEventListener('wheel', (event) => onWheel(event), { signal, passive: false });
    element.addEventListener('keydown', (event) => onKeyDown(event), { signal });
    element.addEventListener(
      'pointerdown',
      ({ clientX: x, clientY: y }) => {
        pressedAt = { x, y };
      },
      isCaptured,
    );
    element.addEventListener(
      'click',
      (event) => {
        // A click by keyboard has no place.
        const isDrag = Math.hypot(event.clientX - pressedAt.x, event.clientY - pressedAt.y) > DRAG_DISTANCE;
        if (event.detail > 0 && isDrag) event.stopPropagation();
      },
      isCaptured,
    );
    // The browser would carry a picture away and end the gesture.
    element.addEventListener('dragstart', (event) => event.preventDefault(), isCaptured);
    // Browsers push hidden parts into view when they get the focus, past the place that the gestures know.
    element.addEventListener('scroll', ({ target }) => (target as Element).scrollTo(0, 0), isCaptured);
    return () => ending.abort();
  }, [view]);
};
