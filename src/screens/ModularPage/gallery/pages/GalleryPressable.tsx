import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react';
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import { COVERED_HEIGHT, SWIPE_START } from 'src/components/gallery/gallerySizes';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { pagesOf, turnActions } from 'src/components/turning/turnActions';
import { COLOR } from 'src/config/colors';
import { useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { isTablet } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';

interface GalleryPressableProps extends Pick<PressableProps, 'style'> {
  title?: string;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The place of a gallery page, and whether it is the visible one. Only the visible page can be reached by keyboard or
 * screen reader. If the keyboard focus is in the gallery, it moves to the next page when the gallery turns.
 */
export const PageContext = createContext<GalleryPlace>({ index: 0, isCurrent: true, hasKeyboard: false });

interface GalleryPlace {
  index: number;
  isCurrent: boolean;
  hasKeyboard: boolean;
  /** Turns the gallery. Undefined if there is only one page. */
  turn?: (pages: number) => void;
}

/**
 * The touchable area of a gallery page. Browsers end a swipe with a press on the element where it began, and that press
 * must not open anything.
 */
export function GalleryPressable({ title, style, onPress, children }: GalleryPressableProps) {
  const testProps = useTestProps();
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
      {...testProps(`${APPIUM_KEYS.STRIPE.CARD}${index}`, title)}
      tabIndex={isCurrent ? 0 : -1}
      aria-hidden={!isCurrent}
      accessibilityActions={turn && turnActions(translate)}
      onAccessibilityAction={(event) => turn?.(pagesOf(event))}
      style={style}
      onPressIn={({ nativeEvent }) => {
        startX.current = nativeEvent.pageX;
      }}
      onPress={keyboardFocus.trackPress(({ nativeEvent }) => {
        // A press by keyboard has no position, so the difference is NaN. That doesn't count as a swipe.
        const isSwipe = Math.abs(nativeEvent.pageX - startX.current) >= SWIPE_START;
        if (!isSwipe) onPress();
      })}
    >
      {children}
      {isReached && <View style={styles.reached} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // Replaces the browser's own focus frame, which is hidden behind the picture.
  reached: {
    ...StyleSheet.absoluteFill,
    bottom: isTablet ? COVERED_HEIGHT : 0,
    borderWidth: 2,
    borderRadius: isTablet ? 0 : 16,
    borderColor: COLOR.highContrast,
    pointerEvents: 'none',
  },
});
