import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * What a view that turns its pages by swipes misses where there are wheels and keyboards. `turn` is told by how many pages:
 * 1 for the next, -1 for the one before. The result is whether the keyboard has come to one of the pages.
 */
export type UsePageTurning = (view: RefObject<View | null>, turn: (pages: number) => void) => boolean;
