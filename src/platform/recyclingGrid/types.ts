import type { ReactElement } from 'react';
import type { LayoutChangeEvent, RefreshControlProps, StyleProp, ViewStyle } from 'react-native';

/** A vertical list of several columns that draws only what is near the screen. */
export interface RecyclingGridProps<Item> {
  data: readonly Item[];
  numColumns: number;
  /** Stands in a list that scrolls in its place, and keeps all its cells. */
  isNested?: boolean;
  renderItem: (cell: { item: Item; index: number }) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement | null;
  onEndReached: () => void;
  /** How near the end, in visible lengths. */
  onEndReachedThreshold: number;
  onLayout?: (event: LayoutChangeEvent) => void;
  refreshControl: ReactElement<RefreshControlProps>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}
