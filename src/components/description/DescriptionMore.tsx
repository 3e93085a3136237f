import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR, lightGrey } from 'src/config/colors';
import { useIdentify } from 'src/platform/assistance';
import { isTablet } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { cutDescription } from './cutDescription';
import { FadeInView } from './FadeInView';

const MORE = 'SCREEN_DETAIL_MORE_LABEL';

interface DescriptionMoreProps {
  description?: string;
  /** Called when the user presses a description that is cut. */
  onPress: () => void;
  /** About how many characters fit on a line. */
  charsPerLine: number;
  numberOfLines?: number;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The first lines of a description. If it is longer, a label follows, and a press shows the whole text. */
export function DescriptionMore({
  description,
  onPress,
  charsPerLine,
  numberOfLines = 3,
  textStyle,
  containerStyle,
  testID,
}: DescriptionMoreProps) {
  const identify = useIdentify();
  const label = useTranslate()(MORE);
  if (!description) return null;
  const teaser = cutDescription(description, label, { charsPerLine, numberOfLines });
  const isCut = teaser !== undefined;
  return (
    <View style={[styles.container, containerStyle]}>
      <FadeInView>
        <StyledText
          category="body1"
          role={isCut ? 'button' : undefined}
          numberOfLines={numberOfLines}
          onPress={isCut ? onPress : undefined}
          {...identify(testID)}
          style={[styles.text, textStyle]}
        >
          {teaser ?? description}
          {isCut && <LocalizedText textKey={MORE} style={[styles.more, textStyle]} />}
        </StyledText>
      </FadeInView>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginTop: 24 },
  text: { lineHeight: 24, color: lightGrey(), textAlign: isTablet ? 'left' : 'center' },
  more: { fontFamily: Fonts.main.bold, fontSize: 16, lineHeight: 24, color: COLOR.WHITE, textTransform: 'uppercase' },
});
