import { FlashList, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { RecyclingListProps } from './types';
import { useVisibleEnd } from './useVisibleEnd';

const DRAW_DISTANCE = 500;
/**
 * These values are meant to keep the first visible cell in its place when the data changes. They have no effect at
 * present, because `FlashList` 2 ignores them in a horizontal list.
 */
const visibleContentPosition = { minIndexForVisible: 20, autoscrollToTopThreshold: 8 };

export function RecyclingList<Item>({
  ref,
  estimatedItemSize,
  initialScrollIndex,
  onEndReached,
  contentContainerStyle,
  ...list
}: RecyclingListProps<Item>) {
  const end = useVisibleEnd('width', onEndReached);
  return (
    <FlashList<Item>
      {...list}
      ref={ref as Ref<FlashListRef<Item>>}
      horizontal
      // Never 0, because the list would then scroll to its first cell, and hide the margin before that cell.
      initialScrollIndex={initialScrollIndex || undefined}
      {...end}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={visibleContentPosition}
      nestedScrollEnabled
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      overScrollMode="never"
      alwaysBounceVertical={false}
      snapToAlignment="start"
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={StyleSheet.flatten(contentContainerStyle)}
      ListFooterComponentStyle={styles.footer}
    />
  );
}

const styles = StyleSheet.create({
  // The footer must have no height. The list measures itself before it has rendered a cell. If the footer gave it a
  // height at that time, the list would keep that height and cut off the cells.
  footer: { height: 0 },
});
