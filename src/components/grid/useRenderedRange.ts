import { startTransition, useCallback, useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { type AxisRange, renderedRange } from './gridRules';

/** Returns the range of an axis that is rendered. It follows the scroll position in steps. */
export function useRenderedRange(
  offset: SharedValue<number>,
  viewLength: SharedValue<number>,
  overscan: number,
  step: number,
): AxisRange {
  const [range, setRange] = useState<AxisRange>({ start: 0, end: 0 });
  // New cells are rendered in a transition, which React can interrupt. The cells that are already visible therefore
  // keep moving smoothly.
  const onRangeChange = useCallback((now: AxisRange) => startTransition(() => setRange(now)), []);
  useAnimatedReaction(
    () => renderedRange(offset.value, viewLength.value, overscan, step),
    (now, before) => {
      if (now.start !== before?.start || now.end !== before.end) scheduleOnRN(onRangeChange, now);
    },
  );
  return range;
}

/**
 * Returns the indexes of the first and the last row that are rendered, for rows of equal height. `lastRow` is -1 if
 * there are no rows.
 */
export function useRenderedRows(
  { y, height }: { y: SharedValue<number>; height: SharedValue<number> },
  overscan: number,
  rowHeight: number,
  rowCount: number,
) {
  const { start, end } = useRenderedRange(y, height, overscan, rowHeight);
  return {
    firstRow: Math.max(0, Math.round(start / rowHeight)),
    lastRow: Math.min(rowCount, Math.round(end / rowHeight)) - 1,
  };
}
