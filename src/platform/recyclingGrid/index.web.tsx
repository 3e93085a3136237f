import { FlatList } from 'react-native';
import type { RecyclingGridProps } from './types';

/** In visible lengths. */
const ALL = 10_000;

/**
 * In a browser a cell costs less to draw anew than to measure, which the phones' recycling list does with every one.
 */
export const RecyclingGrid = <Item,>({ isNested = false, ...grid }: RecyclingGridProps<Item>) => (
  // A list cannot change its columns, only start again.
  <FlatList<Item> key={grid.numColumns} {...grid} initialNumToRender={24} windowSize={isNested ? ALL : 5} />
);
