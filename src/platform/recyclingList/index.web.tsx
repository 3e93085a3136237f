import type { Ref } from 'react';
import { FlatList } from 'react-native';
import { screenWidth } from '../screen/scaling';
import { snapToItems } from '../snapping';
import type { RecyclingListProps } from './types';

/**
 * In a browser a cell costs less to draw anew than to measure, which the phones' recycling list does with every one.
 */
export function RecyclingList<Item>({
  ref,
  estimatedItemSize,
  initialScrollIndex,
  snapToOffsets,
  ...list
}: RecyclingListProps<Item>) {
  // What the window shows, and one to come: the rows of a page are all drawn at once.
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
