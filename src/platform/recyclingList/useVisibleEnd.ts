import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/**
 * Lets a list load more items only while it is visible. On a hidden page, such as the one under the player, all sizes
 * are 0, so the list would always seem to be at its end, and load its whole content. `length` is the side along which
 * the list scrolls.
 */
export function useVisibleEnd<OnEnd>(length: 'width' | 'height', onEndReached: OnEnd) {
  const [isVisible, setIsVisible] = useState(false);
  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setIsVisible(nativeEvent.layout[length] > 0),
    onEndReached: isVisible ? onEndReached : undefined,
  };
}
