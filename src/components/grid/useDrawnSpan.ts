import { startTransition, useCallback, useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { drawnSpan, type Span } from './gridRules';

/** The part of an axis that has components. It follows the scrolling in steps. */
export function useDrawnSpan(
  offset: SharedValue<number>,
  viewLength: SharedValue<number>,
  ahead: number,
  step: number,
): Span {
  const [span, setSpan] = useState<Span>({ start: 0, end: 0 });
  // Drawing what comes next must not hold up the frames of what is already there.
  const follow = useCallback((now: Span) => startTransition(() => setSpan(now)), []);
  useAnimatedReaction(
    () => drawnSpan(offset.value, viewLength.value, ahead, step),
    (now, before) => {
      if (now.start !== before?.start || now.end !== before.end) scheduleOnRN(follow, now);
    },
  );
  return span;
}

/** The same in rows of one height; the last is -1 where there are none. */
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
