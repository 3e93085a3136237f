import { StyleSheet, type ViewStyle } from 'react-native';
import { mouseSnapping, SNAPPING } from './mouseSnapping';
import { SnapCell } from './SnapCell';
import type { SnapToItems } from './types';

/**
 * Uses CSS, because lists ignore `snapToOffsets` in browsers. After a touch or a key, the browser itself stops at the
 * start of a cell. For a mouse, `mouseSnapping` does this.
 */
export const snapToItems: SnapToItems = ({ contentStyle }) => {
  const { paddingLeft, paddingHorizontal, padding } = StyleSheet.flatten(contentStyle) ?? {};
  const inset = paddingLeft ?? paddingHorizontal ?? padding;
  return {
    CellRendererComponent: SnapCell,
    ...mouseSnapping,
    style: { scrollSnapType: SNAPPING, scrollPaddingLeft: inset } as ViewStyle,
    contentContainerStyle: [contentStyle, snapAnywhere],
  };
};

/**
 * Lets the row jump to a part where no cells are rendered yet. Without it, the browser would stop at the last rendered
 * cell. Where cells are rendered, it still stops at their start.
 */
const snapAnywhere = { scrollSnapAlign: 'start' } as ViewStyle;
