import { useRef } from 'react';
import { Dimensions, type GestureResponderEvent, type LayoutChangeEvent, type View } from 'react-native';
import type { Side } from './overlayMachine';

/** In points. If the finger moves further than this, the press doesn't count as a tap. */
const MAX_TAP_MOVEMENT = 12;

/**
 * Returns the press handlers for the picture. `onTap` gets the half of the picture that the user has tapped. An
 * embedded player doesn't fill the window, so the handlers also measure the place of the picture. After a mouse click,
 * the keyboard can press the picture, too, which calls `onKeyPress`.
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
      if (Math.abs(pageX - startX.current) > MAX_TAP_MOVEMENT) return;
      const { left, width } = place.current;
      onTap(pageX - left < width / 2 ? 'left' : 'right');
    },
  };
}
