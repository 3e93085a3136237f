import type { RefObject } from 'react';
import type { View } from 'react-native';

export type ScrollKey = 'left' | 'right' | 'up' | 'down' | 'pageUp' | 'pageDown' | 'start' | 'end';

interface ScrollInputHandlers {
  /** The distance to scroll to the right and down, in points. */
  onWheel: (x: number, y: number) => void;
  onKey: (key: ScrollKey) => void;
}

/**
 * In browsers, lets a wheel and a keyboard scroll a view that otherwise only reacts to gestures. A drag gives the focus
 * to the view, and its end doesn't count as a click. On phones this does nothing.
 */
export type UseScrollInput = (view: RefObject<View | null>, handlers: ScrollInputHandlers) => void;
