/*
 * Draws the offer itself: a close button, the subtitle of the next episode with a countdown, and
 * its cover. It has no timer, so the countdown moves only when the parent renders it again with a
 * new `timeLeft`. Pressing the cover accepts the offer and the close button declines it; both just
 * call the parent, which has to hide the panel. `isAtTop` changes the alignment and leaves the
 * contents as they are.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { SafeAreaView } from 'src/components/header/SafeAreaView';
import { placeHolderLandscape } from 'src/components/images/Images';
import { CloseIcon } from 'src/components/images/icons';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { BaseTileImage } from 'src/components/tiles/images/BaseTileImage';
import { useTestProps } from 'src/platform/accessibility';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import type { ContentMetadata } from 'src/services/content/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { formattingSubtitle } from 'src/services/playback/formattingSubtitle';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

const KEYS = LANGUAGE_KEYS.BINGE_WATCHING;

interface BingeWatchingViewProps {
  isAtTop: boolean;
  item?: ContentMetadata;
  /**
   * Colours the texts and the close icon alike, so that they stay readable together on the same
   * fade.
   */
  bodyColor?: string;
  /** The seconds until the next episode starts by itself. */
  timeLeft?: number;
  onClose: () => void;
  onPress: () => void;
}

export function BingeWatchingView({
  isAtTop,
  item,
  bodyColor,
  timeLeft = 0,
  onClose,
  onPress,
}: BingeWatchingViewProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  // Comes last in each style list, so it wins over a colour from the style sheet. If `bodyColor`
  // is undefined, the texts keep their default colour.
  const color = { color: bodyColor };
  // The unit is translated separately from the number: 5 takes the plural, while 1 and 0 take the
  // singular. Without a `timeLeft`, the countdown therefore shows 0 with the singular.
  const unit = translate(timeLeft > 1 ? KEYS.MODULE_BINGE_WATCHING_SECONDS : KEYS.MODULE_BINGE_WATCHING_SECOND);
  return (
    <SafeAreaView edges={['left', 'right']} mode="margin" style={[styles.panel, isAtTop && styles.topPanel]}>
      <SvgIconButton
        Svg={CloseIcon}
        fill={bodyColor}
        testID="binge_close"
        label="CLOSE_BUTTON"
        onPress={onClose}
        style={styles.close}
      />
      <View style={[styles.offer, isAtTop && styles.topOffer]}>
        <View style={styles.texts}>
          <LocalizedText textKey={KEYS.MODULE_BINGE_WATCHING_NEXT_LABEL} style={[styles.title, color]} />
          <Text numberOfLines={1} style={[styles.title, color]}>{`  ${formattingSubtitle(item)}`}</Text>
          <Text style={[styles.countdown, color]}>
            {`${translate(KEYS.MODULE_BINGE_WATCHING_NEXT).trim()} ${timeLeft} ${unit}`}
          </Text>
        </View>
        <Pressable role="button" {...testProps('binge_next', item?.episode_title ?? item?.title)} onPress={onPress}>
          <BaseTileImage
            source={item?.images?.cover_16_9}
            resizeMode="cover"
            placeHolder={placeHolderLandscape}
            style={styles.cover}
          />
        </Pressable>
      </View>
    </SafeAreaView>
  );
}

/**
 * `topPanel` and `topOffer` are added after the base styles and override just the alignment and
 * the upper padding, which grows from 24 to 64 because the close button starts at 16. The cover's
 * 216 to 122 is about 16:9, the shape of the `cover_16_9` image.
 */
const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', padding: 24 },
  /** Begins below the close button. */
  topPanel: { justifyContent: 'flex-start', paddingTop: 64 },
  close: { position: 'absolute', top: 16, right: 24 },
  offer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', justifyContent: 'flex-end', gap: 16 },
  topOffer: { alignItems: 'flex-start' },
  /**
   * Stays beside the cover, however long the texts or large the letters are. Only in a narrow window, the cover moves
   * below the texts.
   */
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 240, alignItems: 'flex-end' },
  title: { fontFamily: Fonts.main.extrabold, fontSize: 24 },
  countdown: { fontFamily: Fonts.main.regular, fontSize: 16, textAlign: 'right' },
  cover: { width: widthPercentageToDP(216), height: widthPercentageToDP(122), borderRadius: 4 },
});
