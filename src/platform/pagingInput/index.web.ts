import { useEffect, useState } from 'react';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { wheelDelta } from '../scrollInput/wheelDelta';
import type { UsePagingInput } from './types';

/**
 * After a pause of this length, a wheel event belongs to a new swipe. A trackpad keeps sending events for a while after
 * the fingers are gone, and each swipe must turn only one page.
 */
const PUSH_PAUSE_MS = 150;
/** A shorter sideways movement is ignored, because fingers that scroll up and down also drift sideways a little. */
const PUSH_DISTANCE = 30;

export const usePagingInput: UsePagingInput = (view, turn) => {
  const [isAtPage, setAtPage] = useState(false);
  const turnPages = useStableCallback(turn);

  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element) return;
    const ending = new AbortController();
    const { signal } = ending;
    element.addEventListener('wheel', createWheelHandler(turnPages), { signal, passive: false });
    element.addEventListener('keydown', createKeyHandler(turnPages), { signal });
    // A click moves the focus, too, but only `:focus-visible` means that the viewer uses the keyboard.
    element.addEventListener('focusin', ({ target }) => setAtPage((target as Element).matches(':focus-visible')), {
      signal,
    });
    element.addEventListener('focusout', () => setAtPage(false), { signal });
    return () => ending.abort();
  }, [view]);
  return isAtPage;
};

type TurnPages = (pages: number) => void;

function createWheelHandler(turnPages: TurnPages) {
  let lastPushMs = 0;
  let distance = 0;
  let hasTurned = false;
  return (event: WheelEvent) => {
    const { x, y } = wheelDelta(event);
    if (event.ctrlKey || Math.abs(x) <= Math.abs(y)) return;
    // Without this, a sideways swipe on a trackpad makes the browser go back or forward in its history.
    event.preventDefault();
    if (event.timeStamp - lastPushMs > PUSH_PAUSE_MS) {
      distance = 0;
      hasTurned = false;
    }
    lastPushMs = event.timeStamp;
    distance += x;
    if (hasTurned || Math.abs(distance) < PUSH_DISTANCE) return;
    hasTurned = true;
    turnPages(Math.sign(distance));
  };
}

const createKeyHandler = (turnPages: TurnPages) => (event: KeyboardEvent) => {
  const pages = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
  if (!pages || event.altKey || event.ctrlKey || event.metaKey) return;
  event.preventDefault();
  turnPages(pages);
};
