import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { useIdentify, useScreenReader } from 'src/platform/assistance';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { useTranslate } from 'src/services/locale/useTranslate';

interface PictureButtonProps {
  onPress: () => void;
  /** A menu is open over the player. */
  isCovered: boolean;
}

/**
 * The picture for those who don't tap: it has a name, takes the keyboard's focus, and a press brings the controls back. It
 * lies below the surface for fingers and mice. Where a screen reader is known to run, the controls stay, and nobody needs it.
 */
export function PictureButton({ onPress, isCovered }: PictureButtonProps) {
  const picture = useRef<View>(null);
  useEffect(() => {
    // The menu's own button goes with the controls as the menu closes.
    if (isCovered) return () => keyboardFocus.goOnAt(picture.current);
  }, [isCovered]);
  const identify = useIdentify();
  const translate = useTranslate();
  const hasScreenReader = useScreenReader();
  return (
    <Pressable
      ref={picture}
      role="button"
      accessible={!hasScreenReader}
      tabIndex={hasScreenReader ? -1 : 0}
      {...identify(undefined, translate('SCREEN_PLAYER_VIDEO_OPTION_TITLE'))}
      onPress={onPress}
      style={styles.picture}
    />
  );
}

const styles = StyleSheet.create({ picture: { position: 'absolute', inset: 4 } });
