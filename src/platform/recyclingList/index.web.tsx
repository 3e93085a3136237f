import type { Ref } from 'react';
import { FlatList } from 'react-native';
import type { RecyclingListProps } from './types';

/**
 * In a browser a cell costs less to draw anew than to measure, which the phones' recycling list does with every one.
 */
export function RecyclingList<Item>({
  ref,
  estimatedItemSize: _,
  initialScrollIndex,
  ...list
}: RecyclingListProps<Item>) {
  return (
    <FlatList<Item>
      {...list}
      ref={ref as Ref<FlatList<Item>>}
      horizontal
      initialNumToRender={6}
      maxToRenderPerBatch={6}
      windowSize={5}
      showsHorizontalScrollIndicator={false}
    />
  );
}
