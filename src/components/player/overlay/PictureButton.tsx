import { Pressable, StyleSheet } from 'react-native';
import { useIdentify, useScreenReader } from 'src/platform/assistance';
import { useTranslate } from 'src/services/locale/useTranslate';

/**
 * The picture for those who don't tap: it has a name, takes the keyboard's focus, and a press brings the controls back. It
 * lies below the surface for fingers and mice. Where a screen reader is known to run, the controls stay, and nobody needs it.
 */
export function PictureButton({ onPress }: { onPress: () => void }) {
  const identify = useIdentify();
  const translate = useTranslate();
  const hasScreenReader = useScreenReader();
  return (
    <Pressable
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
