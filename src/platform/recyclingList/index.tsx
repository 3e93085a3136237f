import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type Ref, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { RecyclingListProps } from './types';

const DRAW_DISTANCE = 500;
/** New data leaves the first visible tile in its place, but for those that are on screen from the start. */
const keepsPlace = { minIndexForVisible: 20, autoscrollToTopThreshold: 8 };

export function RecyclingList<Item>({
  ref,
  estimatedItemSize,
  initialScrollIndex,
  onEndReached,
  contentContainerStyle,
  ...list
}: RecyclingListProps<Item>) {
  // On a hidden page, as under the player, all measures 0: the list would be at its end however much it is given.
  const [hasWidth, setHasWidth] = useState(false);
  return (
    <FlashList<Item>
      {...list}
      ref={ref as Ref<FlashListRef<Item>>}
      horizontal
      // The list scrolls even to its first cell, and so past the margin before it.
      initialScrollIndex={initialScrollIndex || undefined}
      onLayout={({ nativeEvent }) => setHasWidth(nativeEvent.layout.width > 0)}
      onEndReached={hasWidth ? onEndReached : undefined}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={keepsPlace}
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
  // The list measures itself before it has drawn a cell. Any height that it finds then it keeps, and cuts the cells to it.
  footer: { height: 0 },
});
