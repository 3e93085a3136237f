import { useEffect, useState } from 'react';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import type { UsePageTurning } from './types';

/** A push that has paused for so long is over. Trackpads let it run out for a while, and all of that turns one page. */
const PUSH_PAUSE_MS = 150;
/** Fingers that scroll up and down drift sideways a little. */
const PUSH_DISTANCE = 30;

export const usePageTurning: UsePageTurning = (view, turn) => {
  const [isAtPage, setAtPage] = useState(false);
  const turnPages = useLatestFunction(turn);

  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element) return;
    const ending = new AbortController();
    const { signal } = ending;
    const push = { lastMs: 0, distance: 0, hasTurned: false };

    element.addEventListener(
      'wheel',
      (event) => {
        const isTurned = event.shiftKey && event.deltaX === 0;
        const sideways = isTurned ? event.deltaY : event.deltaX;
        if (event.ctrlKey || (!isTurned && Math.abs(sideways) <= Math.abs(event.deltaY))) return;
        // Browsers would go back or forward in their history.
        event.preventDefault();
        if (event.timeStamp - push.lastMs > PUSH_PAUSE_MS) Object.assign(push, { distance: 0, hasTurned: false });
        push.lastMs = event.timeStamp;
        push.distance += sideways;
        if (push.hasTurned || Math.abs(push.distance) < PUSH_DISTANCE) return;
        push.hasTurned = true;
        turnPages(Math.sign(push.distance));
      },
      { signal, passive: false },
    );
    element.addEventListener(
      'keydown',
      (event) => {
        const pages = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
        if (!pages || event.altKey || event.ctrlKey || event.metaKey) return;
        event.preventDefault();
        turnPages(pages);
      },
      { signal },
    );
    // A click brings the focus too, but nobody stays there with the keyboard.
    element.addEventListener('focusin', ({ target }) => setAtPage((target as Element).matches(':focus-visible')), {
      signal,
    });
    element.addEventListener('focusout', () => setAtPage(false), { signal });
    return () => ending.abort();
  }, [view]);
  return isAtPage;
};
