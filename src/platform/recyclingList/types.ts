import type { ComponentType, ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface RecyclingListHandle {
  scrollToIndex(target: { index: number; animated?: boolean }): void;
}

/** A horizontal list that only renders the cells near the screen. */
export interface RecyclingListProps<Item> {
  ref?: Ref<RecyclingListHandle>;
  data: readonly Item[];
  renderItem: (cell: { item: Item; index: number }) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  /** The cell's approximate width. Only browsers use it, to know how many cells to render first. */
  estimatedItemSize: number;
  ItemSeparatorComponent?: ComponentType;
  ListFooterComponent?: ReactElement | null;
  initialScrollIndex?: number;
  snapToOffsets?: number[];
  bounces?: boolean;
  onEndReached?: () => void;
  /** The distance from the end at which `onEndReached` is called, as a multiple of the visible length. */
  onEndReachedThreshold?: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
}
