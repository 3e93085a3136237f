/*
 * Draws a filled button with up to two translucent dark layers under its label, one for the share
 * of a broadcast that is over and one for the share that has been watched. Both start at the left
 * edge, so the button is darkest where they overlap. The first share comes from a hook that
 * receives the air times, the second directly from the caller.
 */
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { blackTransparent, COLOR } from 'src/config/colors';
import { useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import type { ContentMetadata } from 'src/services/content/types';
import { useAiredProgress } from 'src/services/content/useAiredProgress';

interface ProgressActionButtonProps {
  /** A text key, or a text that is already translated. */
  textKey: string;
  /** The current broadcast. The button shows how much of it is over. */
  liveItem?: Pick<ContentMetadata, 'air_time_start' | 'air_time_end'>;
  /** How much has been watched, 0 to 1. */
  bookmark?: number;
  minWidth: number;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  testID?: string;
}

/**
 * In 30 s, a half-hour programme advances by 30 / 1800, or about 1.7% of the button's width.
 */
const TICK_MS = 30_000;

export function ProgressActionButton({
  textKey,
  liveItem,
  bookmark = 0,
  minWidth,
  textStyle,
  onPress,
  testID,
}: ProgressActionButtonProps) {
  const testProps = useTestProps();
  const { primaryColor } = usePageStyleOfOwnScreen();
  // The hook is also called without a live item, with undefined times, because hooks can't be
  // conditional.
  const aired = useAiredProgress(liveItem?.air_time_start, liveItem?.air_time_end, TICK_MS);
  // The layers precede the label in the tree, so the label is painted over them. A share of 0.25
  // becomes a width of 25%, and a share of 0 adds no view.
  return (
    <Pressable
      role="button"
      {...testProps(testID)}
      onPress={keyboardFocus.trackPress(onPress)}
      style={({ pressed }) => [styles.button, { minWidth, backgroundColor: primaryColor }, pressed && styles.pressed]}
    >
      {[aired, bookmark].map((share, layer) =>
        // biome-ignore lint/suspicious/noArrayIndexKey: there are always these two.
        share > 0 ? <View key={layer} style={[styles.share, { width: `${share * 100}%` }]} /> : null,
      )}
      <LocalizedText textKey={textKey} style={[styles.label, textStyle]} />
    </Pressable>
  );
}

/**
 * Hiding the overflow clips the square layers to the rounded corners.
 */
const styles = StyleSheet.create({
  button: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 4,
    overflow: 'hidden',
  },
  pressed: { opacity: 0.5 },
  share: { position: 'absolute', left: 0, top: 0, bottom: 0, backgroundColor: blackTransparent(0.4) },
  label: { fontFamily: Fonts.main.bold, fontSize: 16, color: COLOR.highContrast },
});
