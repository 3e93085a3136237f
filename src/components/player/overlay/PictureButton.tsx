import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { useScreenReader, useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { useTranslate } from 'src/services/locale/useTranslate';

interface PictureButtonProps {
  onPress: () => void;
  /** True while a menu is open over the player. */
  isCovered: boolean;
}

/**
 * Makes the picture a button for users who can't tap it, for example because they use a keyboard. A press shows the
 * controls. Taps don't reach this button, because the surface that handles them lies above it. While a screen reader
 * runs, the controls are always visible, so this button is switched off.
 */
export function PictureButton({ onPress, isCovered }: PictureButtonProps) {
  const picture = useRef<View>(null);
  useEffect(() => {
    // This cleanup runs when the menu closes. The controls then disappear, and with them the button that had the focus.
    // So the focus moves to the picture.
    if (isCovered) return () => keyboardFocus.moveTo(picture.current);
  }, [isCovered]);
  const testProps = useTestProps();
  const translate = useTranslate();
  const hasScreenReader = useScreenReader();
  return (
    <Pressable
      ref={picture}
      role="button"
      accessible={!hasScreenReader}
      tabIndex={hasScreenReader ? -1 : 0}
      {...testProps(undefined, translate('SCREEN_PLAYER_VIDEO_OPTION_TITLE'))}
      onPress={onPress}
      style={styles.picture}
    />
  );
}

const styles = StyleSheet.create({ picture: { position: 'absolute', inset: 4 } });
