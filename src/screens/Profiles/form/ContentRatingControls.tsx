import { Pressable, StyleSheet, View } from 'react-native';
import { ForwardIcon } from 'src/components/images/icons';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import { COLOR, whiteTransparent } from 'src/config/colors';
import type { ContentRating } from 'src/config/types';
import { useTestProps } from 'src/platform/accessibility';
import { widthPercentageToDP } from 'src/platform/screen/scaling';
import { useTranslate } from 'src/services/locale/useTranslate';
import { KIDS_AGE_RATINGS } from 'src/services/profiles/ageRatings';
import { ProfileSwitch } from './ProfileSwitch';

interface ContentRatingControlsProps {
  /** Whether the profile is a kids profile. The button for the age limit is shown only in that case. */
  showContentRatingSection: boolean;
  setShowContentRatingSection: (isKids: boolean) => void;
  selectedContentRating?: ContentRating;
  setSelectedContentRating: (rating: ContentRating | undefined) => void;
  openContentRatingModal: () => void;
  /**
   * Called when the user has switched kids mode, after `setShowContentRatingSection` and `setSelectedContentRating`.
   */
  handleChangeProfileType?: (isKids: boolean) => void;
  /** The text key of a hint that is shown instead of the current age limit. */
  infoText?: string;
  toggleTestId: string;
  textTestId: string;
}

/**
 * The switch for kids mode and, in kids mode, the button that opens the age limits. The form that renders this holds
 * the state.
 */
export function ContentRatingControls(props: ContentRatingControlsProps) {
  const testProps = useTestProps();
  const isKids = props.showContentRatingSection;
  const { primaryColor, bodyColor } = usePageStyleOfOwnScreen();

  const changeProfileType = (nowKids: boolean) => {
    props.setShowContentRatingSection(nowKids);
    if (!nowKids) props.setSelectedContentRating(undefined);
    props.handleChangeProfileType?.(nowKids);
  };

  return (
    <View style={styles.controls}>
      <View style={styles.panel}>
        <LocalizedText
          textKey={PROFILE_TEXT_KEYS.PROFILE_KIDS_MODE_TOGGLE}
          {...testProps(props.textTestId)}
          style={styles.label}
        />
        <ProfileSwitch
          value={isKids}
          onValueChange={changeProfileType}
          primaryColor={primaryColor}
          testID={props.toggleTestId}
          label={PROFILE_TEXT_KEYS.PROFILE_KIDS_MODE_TOGGLE}
        />
      </View>
      {isKids && (
        <Pressable
          role="button"
          onPress={props.openContentRatingModal}
          {...testProps(APPIUM_KEYS.PROFILES.CONTENT_RATING.AGE_RATING_BUTTON)}
          style={styles.panel}
        >
          <LocalizedText textKey={PROFILE_TEXT_KEYS.PROFILE_AGE_RATING_LIMIT_BUTTON} style={styles.label} />
          <ForwardIcon fill={bodyColor} />
        </Pressable>
      )}
      {props.infoText ? (
        <LocalizedText textKey={props.infoText} style={[styles.text, styles.warning]} />
      ) : (
        isKids && <CurrentLimit rating={props.selectedContentRating} />
      )}
    </View>
  );
}

function CurrentLimit({ rating }: { rating?: ContentRating }) {
  const translate = useTranslate();
  const limitKey = rating && KIDS_AGE_RATINGS[rating.value]?.text;
  return (
    <LocalizedText
      textKey={PROFILE_TEXT_KEYS.PROFILE_AGE_RATING_LIMIT_SELECTION_TEXT}
      replaceValues={{ age_rating_limit: limitKey ? translate(limitKey) : String(rating?.value ?? '') }}
      style={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  controls: { width: widthPercentageToDP(266, 266), gap: 12 },
  panel: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: COLOR.CYAN_BLUE,
  },
  label: { flexShrink: 1, fontFamily: Fonts.main.regular, fontSize: 16, color: COLOR.WHITE },
  text: {
    width: widthPercentageToDP(266, 266),
    fontFamily: Fonts.main.regular,
    fontSize: 14,
    color: whiteTransparent(0.7),
    textAlign: 'left',
  },
  warning: { color: COLOR.PROFILE_WARNING },
});
