import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { useTranslate } from 'src/services/locale/useTranslate';

interface PictureButtonProps {
  /** Called when a key of a computer's keyboard presses the picture. */
  onKeyPress: () => void;
  /** Called for a press with a switch, by voice or with the cursor of a screen reader. */
  onAssistedPress: () => void;
  /**
   * Whether the menu of audio and subtitles is open, and the controls will disappear together with it. If the user has
   * made the controls stay, this is false.
   */
  isCovered: boolean;
}

/**
 * Makes the picture a button for users who can't tap it, for example because they use a keyboard. Taps don't reach this
 * button, because the surface that handles them lies above it.
 */
export function PictureButton({ onKeyPress, onAssistedPress, isCovered }: PictureButtonProps) {
  const picture = useRef<View>(null);
  useEffect(() => {
    // This cleanup runs when the menu closes. The controls then disappear, and with them the button that had the focus.
    // So the focus moves to the picture.
    if (isCovered) return () => keyboardFocus.moveTo(picture.current);
  }, [isCovered]);
  const testProps = useTestProps();
  const translate = useTranslate();
  return (
    <Pressable
      ref={picture}
      role="button"
      {...testProps(undefined, translate('SCREEN_PLAYER_VIDEO_OPTION_TITLE'))}
      // For a key press, browsers pass the keyboard event.
      onPress={({ nativeEvent }) => ('key' in nativeEvent ? onKeyPress() : onAssistedPress())}
      // Without this, iOS touches the middle of the picture, where the pause button is.
      onAccessibilityTap={onAssistedPress}
      style={styles.picture}
    />
  );
}

const styles = StyleSheet.create({ picture: { position: 'absolute', inset: 4 } });
