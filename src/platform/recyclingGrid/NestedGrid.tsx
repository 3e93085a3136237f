import { FlatList } from 'react-native';
import type { RecyclingGridProps } from './types';

/** In visible lengths. */
const ALL = 10_000;

/**
 * A grid in a list that scrolls in its place. React Native's own list asks the one around it what is on screen. Any other
 * takes itself to be as high as all its cells: it would see its end at once, and ask for more until the whole collection is
 * there.
 */
export const NestedGrid = <Item,>(grid: RecyclingGridProps<Item>) => (
  // A list cannot change its columns, only start again.
  <FlatList<Item> key={grid.numColumns} {...grid} initialNumToRender={24} windowSize={ALL} />
);
