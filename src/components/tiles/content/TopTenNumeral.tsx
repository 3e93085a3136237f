import { StyleSheet } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR } from 'src/config/colors';

/** An item's rank, half hidden behind its picture. */
export const TopTenNumeral = ({ index, hasTextTitle }: { index: number; hasTextTitle: boolean }) => (
  <StyledText
    numberOfLines={1}
    // The space beside the picture doesn't grow with the device's letters.
    maxFontSizeMultiplier={1}
    style={[styles.numeral, { transform: [{ translateY: hasTextTitle ? -16 : 7 }] }]}
  >
    {index + 1}
  </StyledText>
);

const styles = StyleSheet.create({
  numeral: {
    alignSelf: 'flex-end',
    // Browsers would cut off a "10", which is wider than its space, instead of letting it overflow.
    flexShrink: 0,
    marginRight: -6,
    paddingLeft: 8,
    fontFamily: Fonts.main.bold,
    fontSize: 112,
    color: COLOR.CYAN_BLUE,
    textShadowColor: 'white',
    textShadowRadius: 2,
  },
});
