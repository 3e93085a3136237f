/*
 * Shows the beginning of a description, or all of it if it is short. The text and the translated
 * label go to truncateDescription, whose result decides the rest: a teaser is drawn with the label
 * after it and reacts to presses, while undefined leaves the full description as plain text.
 * Showing the whole text after a press is up to the parent.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { COLOR, lightGrey } from 'src/config/colors';
import { useTestProps } from 'src/platform/accessibility';
import { isTablet } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { FadeInView } from './FadeInView';
import { truncateDescription } from './truncateDescription';

/**
 * One key serves both the label given to truncateDescription and the label drawn, so the two can't
 * differ in wording.
 */
const MORE = 'SCREEN_DETAIL_MORE_LABEL';

interface DescriptionMoreProps {
  description?: string;
  /** Called when the user presses a truncated description. */
  onPress: () => void;
  /** About how many characters fit on a line. */
  charsPerLine: number;
  /**
   * Limits the teaser and also the text element, which cuts off any lines beyond it if the
   * estimate from charsPerLine is too generous.
   */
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
  const testProps = useTestProps();
  const label = useTranslate()(MORE);
  // This return must stay below the hooks, or their number would change when a description
  // arrives.
  if (!description) return null;
  const teaser = truncateDescription(description, label, { charsPerLine, numberOfLines });
  // Comparing with undefined matches the ?? below: even an empty teaser would count as truncated
  // and replace the description.
  const isTruncated = teaser !== undefined;
  return (
    <View style={[styles.container, containerStyle]}>
      <FadeInView>
        <StyledText
          category="body1"
          role={isTruncated ? 'button' : undefined}
          numberOfLines={numberOfLines}
          onPress={isTruncated ? onPress : undefined}
          {...testProps(testID)}
          style={[styles.text, textStyle]}
        >
          {teaser ?? description}
          {isTruncated && <LocalizedText textKey={MORE} style={[styles.more, textStyle]} />}
        </StyledText>
      </FadeInView>
    </View>
  );
}

/**
 * The label has the same line height as the text, so it doesn't make the last line taller.
 */
const styles = StyleSheet.create({
  container: { marginTop: 24 },
  text: { lineHeight: 24, color: lightGrey(), textAlign: isTablet ? 'left' : 'center' },
  more: { fontFamily: Fonts.main.bold, fontSize: 16, lineHeight: 24, color: COLOR.WHITE, textTransform: 'uppercase' },
});
