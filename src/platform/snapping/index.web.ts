import { StyleSheet, type ViewStyle } from 'react-native';
import { SnapCell } from './SnapCell';
import type { SnapToItems } from './types';
import { SNAPPING, wheelSnapping } from './wheelSnapping';

/**
 * In browsers, lists ignore `snapToOffsets`. Instead, the browser itself stops at the cells, also after touches and
 * keys.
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
