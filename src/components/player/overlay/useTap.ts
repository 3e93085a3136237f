import { useRef } from 'react';
import { Dimensions, type GestureResponderEvent, type LayoutChangeEvent, type View } from 'react-native';
import type { Side } from './overlayMachine';

/** A press that has moved on by more was a swipe. */
const STEADY_WITHIN = 12;

/**
 * For the picture: tells taps with the half they fell on. The player may be a small one beside something else. Once it was
 * clicked, a keyboard presses it too, and nowhere.
 */
export function useTap(onTap: (side: Side) => void, onKeyPress: () => void) {
  const ref = useRef<View>(null);
  const place = useRef({ left: 0, width: Dimensions.get('window').width });
  const startX = useRef(0);
  return {
    ref,
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      place.current.width = nativeEvent.layout.width;
      ref.current?.measureInWindow((left) => {
        place.current.left = left;
      });
    },
    onPressIn({ nativeEvent }: GestureResponderEvent) {
      startX.current = nativeEvent.pageX;
    },
    onPress({ nativeEvent }: GestureResponderEvent | { nativeEvent?: undefined }) {
      // Browsers hand over a key's own event, which has no place.
      if (nativeEvent?.pageX === undefined) return onKeyPress();
      const { pageX } = nativeEvent;
      if (Math.abs(pageX - startX.current) > STEADY_WITHIN) return;
      const { left, width } = place.current;
      onTap(pageX - left < width / 2 ? 'left' : 'right');
    },
  };
}
