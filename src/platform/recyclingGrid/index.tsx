import { FlashList } from '@shopify/flash-list';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { NestedGrid } from './NestedGrid';
import type { RecyclingGridProps } from './types';

const DRAW_DISTANCE = 500;
/**
 * New data doesn't move the first visible cell, unless the grid is scrolled to its top. `FlashList` ignores the value
 * of `minIndexForVisible` and uses 0.
 */
const visibleContentPosition = { minIndexForVisible: 20, autoscrollToTopThreshold: 8 };

export const RecyclingGrid = <Item,>({ isNested, ...grid }: RecyclingGridProps<Item>) =>
  isNested ? <NestedGrid<Item> {...grid} /> : <ScrollingGrid<Item> {...grid} />;

function ScrollingGrid<Item>({ onLayout, onEndReached, ...grid }: RecyclingGridProps<Item>) {
  // Whether the grid is visible. Only a visible grid loads more items: on a hidden page, such as the one under the
  // player, all sizes are 0, so the grid would always seem to be at its end, and load its whole list.
  const [hasHeight, setHasHeight] = useState(false);
  return (
    <FlashList<Item>
      {...grid}
      onLayout={(event) => {
        setHasHeight(event.nativeEvent.layout.height > 0);
        onLayout?.(event);
      }}
      onEndReached={hasHeight ? onEndReached : undefined}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={visibleContentPosition}
      contentContainerStyle={StyleSheet.flatten(grid.contentContainerStyle)}
    />
  );
}
