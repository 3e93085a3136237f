import type { ComponentType, ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface RecyclingListHandle {
  scrollToIndex(target: { index: number; animated?: boolean }): void;
}

/** A horizontal list that draws only what is near the screen. */
export interface RecyclingListProps<Item> {
  ref?: Ref<RecyclingListHandle>;
  data: readonly Item[];
  renderItem: (cell: { item: Item; index: number }) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  /** Where lists draw cells before they have measured them. */
  estimatedItemSize: number;
  ItemSeparatorComponent?: ComponentType;
  ListFooterComponent?: ReactElement | null;
  initialScrollIndex?: number;
  snapToOffsets?: number[];
  bounces?: boolean;
  onEndReached?: () => void;
  /** How near the end, in visible lengths. */
  onEndReachedThreshold?: number;
  contentContainerStyle?: StyleProp<ViewStyle>;
}
