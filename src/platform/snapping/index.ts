import type { SnapToItems } from './types';

export const snapToItems: SnapToItems = ({ offsets }) => ({
  snapToOffsets: offsets,
  snapToAlignment: 'start',
  decelerationRate: 'fast',
});
