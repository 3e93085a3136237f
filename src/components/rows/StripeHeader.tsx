import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BackIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { roomForDescenders } from 'src/components/text/roomForDescenders';
import { StyledText } from 'src/components/text/StyledText';
import { useScreenReader, useTestProps } from 'src/platform/accessibility';
import { keyboardFocus } from 'src/platform/keyboardFocus';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { translateTitle } from 'src/services/locale/translationSetup';
import { useTranslate } from 'src/services/locale/useTranslate';

interface StripeHeaderProps {
  /** A text key. */
  title?: string;
  /** Whether a press on the title opens the whole collection, of which the row shows the beginning. */
  needsCollection?: boolean;
  goToCollection?: () => void;
  numberOfLines?: number;
  /** The row's place on its page. */
  index?: number;
  bodyColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Replaces the title's test ID, but not the label by which automated tests on phones find it. */
  testId?: string;
}

const { TITLE, HEADER_BUTTON } = APPIUM_KEYS.STRIPE;

/**
 * The title above a row. If the row belongs to a collection, a press on the title opens it. The arrow beside the text
 * is a separate view, so it stays visible when the text is cut.
 */
export function StripeHeader({
  title,
  needsCollection = false,
  goToCollection,
  numberOfLines = 2,
  index,
  bodyColor,
  style,
  testId,
}: StripeHeaderProps) {
  const translate = useTranslate();
  const hasScreenReader = useScreenReader();
  const testProps = useTestProps();
  if (!title) return <View style={[styles.header, style]} />;
  return (
    <Pressable
      // Without a collection, the text itself is the heading. With one, a screen reader would only find a button, and
      // couldn't jump from row to row.
      accessible={needsCollection}
      tabIndex={needsCollection ? 0 : -1}
      role={needsCollection ? (hasScreenReader ? 'heading' : 'button') : undefined}
      disabled={!needsCollection}
      accessibilityHint={needsCollection ? translate('MODULE_COLLECTION_ALL') : undefined}
      onPress={keyboardFocus.trackPress(goToCollection)}
      testID={needsCollection ? `${HEADER_BUTTON}${index}` : ''}
      style={({ pressed }) => [styles.header, style, pressed && styles.pressed]}
    >
      <StyledText
        role="heading"
        numberOfLines={numberOfLines}
        {...testProps(`${TITLE}${index}`)}
        {...(testId && { testID: testId })}
        style={[styles.title, { color: bodyColor }]}
      >
        {translateTitle(title)}
      </StyledText>
      {needsCollection && <BackIcon width={20} height={20} fill={bodyColor} style={styles.forward} />}
    </Pressable>
  );
}

export const TITLE_LINE_HEIGHT = 27;
export const HEADER_TOP = 20;
const descenders = roomForDescenders(4);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    alignSelf: 'flex-start',
    marginTop: HEADER_TOP,
    marginLeft: widthPercentageToDP(16, 32),
    marginRight: widthPercentageToDP(16, 32),
  },
  pressed: { opacity: 0.5 },
  title: {
    flexShrink: 1,
    // Reserves the height of a line while the translations are still loading, so that the row doesn't move when the
    // text appears.
    minHeight: TITLE_LINE_HEIGHT + descenders.paddingBottom,
    fontFamily: Fonts.main.bold,
    fontSize: 20,
    lineHeight: TITLE_LINE_HEIGHT,
    ...descenders,
  },
  forward: { marginLeft: 4, marginBottom: 4, transform: [{ rotate: '180deg' }] },
});
