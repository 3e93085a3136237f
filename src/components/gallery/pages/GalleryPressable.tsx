import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react';
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { COLOR } from 'src/config/colors';
import { useIdentify } from 'src/platform/assistance';
import { isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { SWIPE_START } from '../gallerySizes';

interface GalleryPressableProps extends Pick<PressableProps, 'style'> {
  title?: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * A page's place, and whether it is the one that is seen: keys and screen readers only find that one. The keyboard goes
 * from page to page with the gallery.
 */
export const PageContext = createContext<GalleryPlace>({ index: 0, isCurrent: true, hasKeyboard: false });

interface GalleryPlace {
  index: number;
  isCurrent: boolean;
  hasKeyboard: boolean;
  /** Turns the gallery; missing where there is one page. */
  turn?: (pages: number) => void;
}

/** In a browser a swipe ends in a press on what it began on: that one does not count. */
export function GalleryPressable({ title, style, onPress, children }: GalleryPressableProps) {
  const identify = useIdentify();
  const startX = useRef(0);
  const { index, isCurrent, hasKeyboard, turn } = useContext(PageContext);
  const translate = useTranslate();
  const button = useRef<View>(null);
  const isReached = isCurrent && hasKeyboard;
  useEffect(() => {
    if (isReached) button.current?.focus();
  }, [isReached]);
  return (
    <Pressable
      ref={button}
      role="button"
      {...identify(`${APPIUM_KEYS.STRIPE.CARD}${index}`, title)}
      tabIndex={isCurrent ? 0 : -1}
      aria-hidden={!isCurrent}
      // A screen reader keeps swipes to itself.
      accessibilityActions={turn && turns.map(({ name, textKey }) => ({ name, label: translate(textKey) }))}
      onAccessibilityAction={({ nativeEvent }) => {
        const chosen = turns.find(({ name }) => name === nativeEvent.actionName);
        if (chosen) turn?.(chosen.pages);
      }}
      style={style}
      onPressIn={({ nativeEvent }) => {
        startX.current = nativeEvent.pageX;
      }}
      onPress={({ nativeEvent }) => {
        // Keys have no place on the screen: their difference is no number, and no swipe.
        const isSwipe = Math.abs(nativeEvent.pageX - startX.current) >= SWIPE_START;
        if (!isSwipe) onPress();
      }}
    >
      {children}
      {isReached && <View style={styles.reached} />}
    </Pressable>
  );
}

const turns = [
  { name: 'next', pages: 1, textKey: 'CONTENT_MARKER_NEXT' },
  { name: 'previous', pages: -1, textKey: 'SCREEN_HINTS_PREVIOUS_BUTTON' },
] as const;

const styles = StyleSheet.create({
  // The browser's own frame lies below the picture.
  reached: {
    ...StyleSheet.absoluteFill,
    // The next row covers the rest of a tablet's page.
    bottom: isTablet ? widthPercentageToDP(100) : 0,
    borderWidth: 2,
    borderRadius: isTablet ? 0 : 16,
    borderColor: COLOR.highContrast,
    pointerEvents: 'none',
  },
});
