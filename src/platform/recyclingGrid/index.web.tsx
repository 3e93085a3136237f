import { FlatList } from 'react-native';
import { NestedGrid } from './NestedGrid';
import type { RecyclingGridProps } from './types';

/**
 * In a browser a cell costs less to draw anew than to measure, which the phones' recycling list does with every one.
 */
export const RecyclingGrid = <Item,>({ isNested, ...grid }: RecyclingGridProps<Item>) =>
  isNested ? (
    <NestedGrid<Item> {...grid} />
  ) : (
    // A list cannot change its columns, only start again.
    <FlatList<Item> key={grid.numColumns} {...grid} initialNumToRender={24} windowSize={5} />
  );
