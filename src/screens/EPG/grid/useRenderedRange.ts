import { startTransition, useCallback, useState } from 'react';
import { Dimensions } from 'react-native';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { type AxisRange, renderedRange } from './gridRules';

/**
 * Returns the range of an axis that is rendered. It follows the scroll position in steps. Until the size of the view is
 * known, it has the length `firstLength`.
 */
export function useRenderedRange(
  offset: SharedValue<number>,
  viewLength: SharedValue<number>,
  overscan: number,
  step: number,
  firstLength = 0,
): AxisRange {
  const [range, setRange] = useState<AxisRange>({ start: 0, end: firstLength });
  // New cells are rendered in a transition, which React can interrupt. The cells that are already visible therefore
  // keep moving smoothly. The first cells can't wait, because each response that arrives would interrupt them again.
  const onRangeChange = useCallback((now: AxisRange) => startTransition(() => setRange(now)), []);
  useAnimatedReaction(
    () => (viewLength.value > 0 ? renderedRange(offset.value, viewLength.value, overscan, step) : undefined),
    (now, before) => {
      if (now && (now.start !== before?.start || now.end !== before.end))
        scheduleOnRN(before ? onRangeChange : setRange, now);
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
  // The rows themselves appear at once, and their cells a moment later. Otherwise the grid would open as a black area.
  const { start, end } = useRenderedRange(y, height, overscan, rowHeight, Dimensions.get('window').height);
  return {
    firstRow: Math.max(0, Math.round(start / rowHeight)),
    lastRow: Math.min(rowCount, Math.round(end / rowHeight)) - 1,
  };
}
