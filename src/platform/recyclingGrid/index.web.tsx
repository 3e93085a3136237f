import { FlatList } from 'react-native';
import { NestedGrid } from './NestedGrid';
import type { RecyclingGridProps } from './types';

/**
 * Uses `FlatList`. `FlashList`, the list for phones, measures every cell, which takes a browser longer than rendering
 * the cell again.
 */
export const RecyclingGrid = <Item,>({ isNested, ...grid }: RecyclingGridProps<Item>) =>
  isNested ? (
    <NestedGrid<Item> {...grid} />
  ) : (
    // `FlatList` can't change its number of columns, so another number mounts a new list.
    <FlatList<Item> key={grid.numColumns} {...grid} initialNumToRender={24} windowSize={5} />
  );
