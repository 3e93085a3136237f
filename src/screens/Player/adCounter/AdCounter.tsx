import { StyleSheet, View } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { blackTransparent, COLOR } from 'src/config/colors';
import { useTranslate } from 'src/services/locale/useTranslate';
import { type AdCounterProps, adCounterText } from './adCounterText';

/** Shows which ad of a break plays, and how long the break still lasts. */
export const AdCounter = ({ isAboveControls, ...props }: AdCounterProps & { isAboveControls: boolean }) => (
  <View style={[styles.box, isAboveControls && styles.aboveControls]}>
    <StyledText style={styles.text}>{adCounterText(props, useTranslate())}</StyledText>
  </View>
);

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    right: 48,
    bottom: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 4,
    backgroundColor: blackTransparent(0.5),
    pointerEvents: 'none',
  },
  // While the controls are visible, the counter stands above the slider and the title.
  aboveControls: { bottom: 128 },
  text: { color: COLOR.WHITE, fontFamily: Fonts.main.bold, fontSize: 16, textAlign: 'center' },
});
