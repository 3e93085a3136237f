import { FlatList } from 'react-native';
import type { RecyclingGridProps } from './types';

/**
 * The length of the rendered part of the list, as a multiple of the visible length. It is so large that all cells are
 * rendered.
 */
const ALL = 10_000;

/**
 * A grid inside another list, which does the scrolling. The grid uses React Native's own list, because only that list
 * learns from the outer one which part of the grid is on the screen. Any other list would treat the whole grid as
 * visible. It would always seem to be at its end, and load more until the whole collection is there.
 */
export const NestedGrid = <Item,>(grid: RecyclingGridProps<Item>) => (
  // `FlatList` can't change its number of columns, so another number mounts a new list.
  <FlatList<Item> key={grid.numColumns} {...grid} initialNumToRender={24} windowSize={ALL} />
);
