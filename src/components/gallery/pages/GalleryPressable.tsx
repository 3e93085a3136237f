import { createContext, useContext, useRef } from 'react';
import { Pressable, type PressableProps } from 'react-native';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { SWIPE_START } from '../gallerySizes';

interface GalleryPressableProps extends Omit<PressableProps, 'onPress'> {
  onPress: () => void;
}

/** A page's place, and whether it is the one that is seen: keys and screen readers only find that one. */
export const PageContext = createContext({ index: 0, isCurrent: true });

/** In a browser a swipe ends in a press on what it began on: that one does not count. */
export function GalleryPressable({ onPress, ...pressable }: GalleryPressableProps) {
  const startX = useRef(0);
  const { index, isCurrent } = useContext(PageContext);
  return (
    <Pressable
      role="button"
      testID={`${APPIUM_KEYS.STRIPE.CARD}${index}`}
      tabIndex={isCurrent ? 0 : -1}
      aria-hidden={!isCurrent}
      {...pressable}
      onPressIn={({ nativeEvent }) => {
        startX.current = nativeEvent.pageX;
      }}
      onPress={({ nativeEvent }) => {
        // Keys have no place on the screen: their difference is no number, and no swipe.
        const isSwipe = Math.abs(nativeEvent.pageX - startX.current) >= SWIPE_START;
        if (!isSwipe) onPress();
      }}
    />
  );
}
