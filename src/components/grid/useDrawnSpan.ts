import { startTransition, useCallback, useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { drawnSpan, type Span } from './gridRules';

/** Returns the range of an axis that is rendered. It follows the scroll position in steps. */
export function useDrawnSpan(
  offset: SharedValue<number>,
  viewLength: SharedValue<number>,
  ahead: number,
  step: number,
): Span {
  const [span, setSpan] = useState<Span>({ start: 0, end: 0 });
  // New cells are rendered in a transition, which React can interrupt. The cells that are already visible therefore
  // keep moving smoothly.
  const follow = useCallback((now: Span) => startTransition(() => setSpan(now)), []);
  useAnimatedReaction(
    () => drawnSpan(offset.value, viewLength.value, ahead, step),
    (now, before) => {
      if (now.start !== before?.start || now.end !== before.end) scheduleOnRN(follow, now);
    },
  );
  return span;
}

/**
 * Returns the indexes of the first and the last row that are rendered, for rows of equal height. `lastRow` is -1 if
 * there are no rows.
 */
export function useDrawnRows(
  { y, height }: { y: SharedValue<number>; height: SharedValue<number> },
  ahead: number,
  rowHeight: number,
  rowCount: number,
) {
  const { start, end } = useDrawnSpan(y, height, ahead, rowHeight);
  return {
    firstRow: Math.max(0, Math.round(start / rowHeight)),
    lastRow: Math.min(rowCount, Math.round(end / rowHeight)) - 1,
  };
}
