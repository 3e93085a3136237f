import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { COLOR, whiteTransparent } from 'src/config/colors';
import { useTestProps } from 'src/platform/accessibility';
import { heightPercentageToDP, isTablet } from 'src/platform/screen/scaling';

interface TitleSectionProps {
  /** `title` and `description` are text keys. */
  title: string;
  description: string;
  titleTestId?: string;
  subtitleTestId?: string;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
}

export function TitleSection({
  title,
  description,
  titleTestId,
  subtitleTestId,
  titleStyle,
  descriptionStyle,
}: TitleSectionProps) {
  const testProps = useTestProps();
  return (
    <View style={styles.section}>
      <LocalizedText role="heading" textKey={title} {...testProps(titleTestId)} style={[styles.title, titleStyle]} />
      <LocalizedText
        textKey={description}
        {...testProps(subtitleTestId)}
        style={[styles.description, descriptionStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignItems: 'center' },
  title: {
    marginTop: heightPercentageToDP(40, 0),
    minHeight: heightPercentageToDP(32, 40),
    fontFamily: Fonts.main.bold,
    fontSize: isTablet ? 32 : 24,
    color: COLOR.WHITE,
    textAlign: 'center',
  },
  description: {
    minHeight: heightPercentageToDP(32, 24),
    fontFamily: Fonts.main.regular,
    fontSize: isTablet ? 16 : 14,
    color: whiteTransparent(0.7),
    textAlign: 'center',
  },
});
