import type { RefObject } from 'react';
import type { View } from 'react-native';

export type ScrollKey = 'left' | 'right' | 'up' | 'down' | 'pageUp' | 'pageDown' | 'start' | 'end';

interface ScrollInputHandlers {
  /** Points to move by, to the right and down. */
  onWheel: (x: number, y: number) => void;
  onKey: (key: ScrollKey) => void;
}

/**
 * What a view that scrolls by gestures misses where there are wheels and keyboards. It also keeps the end of a drag by
 * mouse from counting as a click. Phones have none of these.
 */
export type UseScrollInput = (view: RefObject<View | null>, handlers: ScrollInputHandlers) => void;
