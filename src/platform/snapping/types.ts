import type { FlatListProps, StyleProp, ViewStyle } from 'react-native';

interface SnappingRow {
  /** The positions at which the row can stop, apart from its beginning. */
  offsets?: number[];
  /** The list's `contentContainerStyle`. */
  contentStyle?: StyleProp<ViewStyle>;
}

type SnapProps = Pick<
  FlatListProps<any>,
  'snapToOffsets' | 'snapToAlignment' | 'decelerationRate' | 'CellRendererComponent' | 'style' | 'contentContainerStyle'
>;

/** Returns the props that make a horizontal list stop at the start of one of its items. */
export type SnapToItems = (row: SnappingRow) => SnapProps;
