import { memo, useEffect, useState } from 'react';
import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { CellLayout, GridCell } from '../model/gridCells';
import { Cell, type CellProps } from './GridCells';

interface TvCellProps extends CellProps {
  x: SharedValue<number>;
  viewWidth: SharedValue<number>;
  isPreferred: boolean;
  onSelect: (item: GridCell) => void;
  onPress: (item: GridCell) => void;
}

/** A cell on a television. It is selected while it has the focus, and it can get the focus only while it is visible. */
export const TvCell = memo(function TvCell({ viewWidth, isPreferred, onSelect, onPress, ...cell }: TvCellProps) {
  const { item, layout, x } = cell;
  const [selected, setSelected] = useState(false);
  const isInbound = useIsInbound(layout, x, viewWidth);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a cell that leaves the view is no longer selected.
  useEffect(() => setSelected(false), [isInbound]);
  const focus = {
    hasTVPreferredFocus: isPreferred,
    onBlur: () => setSelected(false),
    onFocus: () => {
      setSelected(true);
      onSelect(item);
    },
  };
  return <Cell {...cell} selected={selected} focus={focus} onPress={isInbound ? onPress : undefined} />;
});

const SCROLL_CORRECTION = 10;

function useIsInbound({ x: start, width }: CellLayout, x: SharedValue<number>, viewWidth: SharedValue<number>) {
  const [isInbound, setIsInbound] = useState(true);
  useAnimatedReaction(
    () => x.value <= start + width + SCROLL_CORRECTION && x.value + viewWidth.value >= start - SCROLL_CORRECTION,
    (now, before) => {
      if (now !== before) scheduleOnRN(setIsInbound, now);
    },
  );
  return isInbound;
}
