import type { FlatListProps, StyleProp, ViewStyle } from 'react-native';

interface SnappingRow {
  /** Where the row may come to rest, its beginning aside. */
  offsets?: number[];
  /** The style around its items. */
  contentStyle?: StyleProp<ViewStyle>;
}

type SnapProps = Pick<
  FlatListProps<any>,
  'snapToOffsets' | 'snapToAlignment' | 'decelerationRate' | 'CellRendererComponent' | 'style'
>;

/** What a horizontal list needs to come to rest at the start of one of its items. */
export type SnapToItems = (row: SnappingRow) => SnapProps;
