import { StyleSheet, View } from 'react-native';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { whiteTransparent } from 'src/config/colors';
import { useAnnouncement } from 'src/platform/accessibility';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { type PinFailure, pinTexts } from './pinTexts';

interface PinHeadingProps {
  /** Undefined before the first failed attempt. */
  failure?: PinFailure;
  isBlocked: boolean;
}

/**
 * Says what the PIN is for, or why the last attempt failed. Only the failure is announced to screen readers. The other
 * text needs no announcement: it is also the name of the input field, which gets the focus when the dialog opens, so
 * screen readers read it anyway.
 */
export function PinHeading({ failure, isBlocked }: PinHeadingProps) {
  const translate = useTranslate();
  const { title, body } = pinTexts(failure, isBlocked);
  const announcement = useAnnouncement(failure ? translate(body ?? title) : undefined);
  return (
    <View {...announcement} style={styles.texts}>
      <LocalizedText role="heading" textKey={title} style={styles.title} />
      {body && <LocalizedText textKey={body} style={styles.body} />}
    </View>
  );
}

/** Scales a font size with the screen's height or its width, whichever gives the smaller size. */
const fontSize = (size: number) => Math.min(heightPercentageToDP(size), widthPercentageToDP(size));

const styles = StyleSheet.create({
  texts: { alignItems: 'center', gap: 16 },
  title: {
    fontFamily: Fonts.main.extrabold,
    fontSize: fontSize(32),
    color: whiteTransparent(1),
    textAlign: 'center',
  },
  body: {
    maxWidth: widthPercentageToDP(328, 520),
    marginBottom: 16,
    fontFamily: Fonts.main.regular,
    fontSize: fontSize(14),
    color: whiteTransparent(0.7),
    textAlign: 'center',
  },
});
