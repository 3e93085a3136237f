import type { RefObject } from 'react';
import type { View } from 'react-native';

/**
 * In browsers, lets the viewer turn pages with a wheel, a trackpad or the arrow keys. On phones this does nothing,
 * because the view itself handles swipes. Calls `turn` with 1 for the next page and -1 for the previous one. Returns
 * whether one of the pages has the keyboard focus.
 */
export type UsePagingInput = (view: RefObject<View | null>, turn: (pages: number) => void) => boolean;
