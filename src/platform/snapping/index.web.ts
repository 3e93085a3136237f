import { StyleSheet, type ViewStyle } from 'react-native';
import { SnapCell } from './SnapCell';
import type { SnapToItems } from './types';
import { SNAPPING, wheelSnapping } from './wheelSnapping';

/**
 * Uses CSS, because lists ignore `snapToOffsets` in browsers. After a touch or a key, the browser itself stops at the
 * start of a cell. For the mouse wheel, `wheelSnapping` does this.
 */
export const snapToItems: SnapToItems = ({ contentStyle }) => {
  const { paddingLeft, paddingHorizontal, padding } = StyleSheet.flatten(contentStyle) ?? {};
  const inset = paddingLeft ?? paddingHorizontal ?? padding;
  return {
    CellRendererComponent: SnapCell,
    ...wheelSnapping,
    style: { scrollSnapType: SNAPPING, scrollPaddingLeft: inset } as ViewStyle,
  };
};
