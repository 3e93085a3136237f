import type { ReactElement } from 'react';
import type { LayoutChangeEvent, RefreshControlProps, StyleProp, ViewStyle } from 'react-native';

/** A vertical list with several columns that only renders the cells near the screen. */
export interface RecyclingGridProps<Item> {
  data: readonly Item[];
  numColumns: number;
  /** The grid is inside another list, which does the scrolling. */
  isNested?: boolean;
  renderItem: (cell: { item: Item; index: number }) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement | null;
  onEndReached: () => void;
  /** The distance from the end at which `onEndReached` is called, as a multiple of the visible length. */
  onEndReachedThreshold: number;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** On iOS, whether a press on the status bar scrolls the grid to its top. */
  scrollsToTop?: boolean;
  refreshControl: ReactElement<RefreshControlProps>;
  contentContainerStyle?: StyleProp<ViewStyle>;
}
