import { useRef } from 'react';
import { Dimensions, type GestureResponderEvent, type LayoutChangeEvent, type View } from 'react-native';
import type { Side } from './overlayMachine';

/** If the finger moves further than this, the press was a swipe. */
const STEADY_WITHIN = 12;

/**
 * Returns the press handlers for the picture. They report on which half of the picture the user has tapped. Because an
 * embedded player doesn't fill the window, they also measure its place. After a mouse click, a keyboard can press the
 * picture, too: such a press has no position.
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
      // For a key press, browsers pass the keyboard event, which has no position.
      if (nativeEvent?.pageX === undefined) return onKeyPress();
      const { pageX } = nativeEvent;
      if (Math.abs(pageX - startX.current) > STEADY_WITHIN) return;
      const { left, width } = place.current;
      onTap(pageX - left < width / 2 ? 'left' : 'right');
    },
  };
}
