import type { SnapToItems } from './types';

export const snapToItems: SnapToItems = ({ offsets, contentStyle }) => ({
  snapToOffsets: offsets,
  snapToAlignment: 'start',
  decelerationRate: 'fast',
  contentContainerStyle: contentStyle,
});
