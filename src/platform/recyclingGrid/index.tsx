import { FlashList } from '@shopify/flash-list';
import { StyleSheet } from 'react-native';
import { useVisibleEnd } from '../recyclingList/useVisibleEnd';
import { NestedGrid } from './NestedGrid';
import type { RecyclingGridProps } from './types';

const DRAW_DISTANCE = 500;
/**
 * If new cells are added above the visible ones, the visible ones stay in their place. Only if the grid is scrolled to
 * its top, it scrolls up to the new cells. `minIndexForVisible` has no effect, because `FlashList` replaces it by 0.
 */
const visibleContentPosition = { minIndexForVisible: 20, autoscrollToTopThreshold: 8 };

export const RecyclingGrid = <Item,>({ isNested, ...grid }: RecyclingGridProps<Item>) =>
  isNested ? <NestedGrid<Item> {...grid} /> : <ScrollingGrid<Item> {...grid} />;

function ScrollingGrid<Item>({ onLayout, onEndReached, ...grid }: RecyclingGridProps<Item>) {
  const end = useVisibleEnd('height', onEndReached);
  return (
    <FlashList<Item>
      {...grid}
      onLayout={(event) => {
        end.onLayout(event);
        onLayout?.(event);
      }}
      onEndReached={end.onEndReached}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={visibleContentPosition}
      contentContainerStyle={StyleSheet.flatten(grid.contentContainerStyle)}
    />
  );
}
