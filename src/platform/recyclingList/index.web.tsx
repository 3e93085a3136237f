import type { Ref } from 'react';
import { FlatList } from 'react-native';
import { screenWidth } from '../screen/scaling';
import { snapToItems } from '../snapping';
import type { RecyclingListProps } from './types';

/**
 * Uses `FlatList`. `FlashList`, the list for phones, measures every cell, which takes a browser longer than rendering
 * the cell again.
 */
export function RecyclingList<Item>({
  ref,
  estimatedItemSize,
  initialScrollIndex,
  snapToOffsets,
  ...list
}: RecyclingListProps<Item>) {
  // The number of cells to render first: those that fit into the window, and one more. A page renders all its rows at
  // once, so more cells in each row would slow it down.
  const firstCells = Math.ceil(screenWidth / estimatedItemSize) + 1;
  return (
    <FlatList<Item>
      {...list}
      {...snapToItems({ offsets: snapToOffsets, contentStyle: list.contentContainerStyle })}
      ref={ref as Ref<FlatList<Item>>}
      horizontal
      initialNumToRender={firstCells}
      maxToRenderPerBatch={6}
      windowSize={5}
      showsHorizontalScrollIndicator={false}
    />
  );
}
