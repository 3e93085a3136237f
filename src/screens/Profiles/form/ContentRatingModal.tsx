import { useEffect } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { DialogWindow } from 'src/components/dialogs/DialogWindow';
import { CheckIcon } from 'src/components/images/icons';
import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { StyledText } from 'src/components/text/StyledText';
import { commonStyles } from 'src/components/theme/commonStyles';
import { usePageStyleOfOwnScreen } from 'src/components/theme/pageStyle';
import type { ContentRating } from 'src/config/types';
import { option, useTestProps } from 'src/platform/accessibility';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { useTranslate } from 'src/services/locale/useTranslate';
import { KIDS_AGE_RATINGS } from 'src/services/profiles/ageRatings';
import { selectContentRatings } from 'src/store/config/selectors';
import { CloseButton } from './CloseButton';
import { kidsContentRatings } from './kidsContentRatings';
import { parentalModalStyles as styles } from './parentalModalStyles';

interface ContentRatingModalProps {
  isVisible: boolean;
  onClose: () => void;
  selectedContentRating?: ContentRating;
  onPressContentRating?: (rating: ContentRating | undefined) => void;
}

const testIds = APPIUM_KEYS.PROFILES.CONTENT_RATING;

/**
 * The list of age limits for a kids profile. Render it for every kids profile, even while it isn't visible: when it
 * mounts, it sets the lowest limit if the profile has none. No kids profile must be saved without a limit.
 */
export function ContentRatingModal({
  isVisible,
  onClose,
  selectedContentRating,
  onPressContentRating,
}: ContentRatingModalProps) {
  const { backgroundColor, bodyColor } = usePageStyleOfOwnScreen();
  const translate = useTranslate();
  const testProps = useTestProps();
  const insets = useSafeAreaInsets();
  const title = translate(PROFILE_TEXT_KEYS.PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE);
  const ratings = kidsContentRatings(useSelector(selectContentRatings));

  const chooseDefault = useStableCallback(() => {
    if (!selectedContentRating) onPressContentRating?.(ratings[0]);
  });
  useEffect(() => chooseDefault(), []);

  return (
    <DialogWindow
      aria-label={title}
      visible={isVisible}
      transparent={false}
      animationType="slide"
      onRequestClose={onClose}
    >
      <View style={[commonStyles.flex, { backgroundColor, paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <View style={styles.header}>
          <LocalizedText
            role="heading"
            textKey={PROFILE_TEXT_KEYS.PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE}
            {...testProps(testIds.TITLE)}
            style={styles.title}
          />
          <CloseButton onPress={onClose} color={bodyColor} testID={testIds.EXIT_BUTTON} isInline />
        </View>
        <ScrollView role="radiogroup" aria-label={title} contentContainerStyle={styles.list}>
          {ratings.map((rating, index) => {
            const texts = KIDS_AGE_RATINGS[rating.value];
            const isSelected = rating.value === selectedContentRating?.value;
            return (
              <Pressable
                // biome-ignore lint/suspicious/noArrayIndexKey: the configuration may list a limit twice
                key={index}
                {...option(isSelected)}
                {...testProps(`${testIds.LIST_ITEM}_${index}`)}
                onPress={() => {
                  onPressContentRating?.(rating);
                  onClose();
                }}
                style={styles.row}
              >
                <View style={styles.rowTexts}>
                  <StyledText style={styles.rowTitle}>{texts && <LocalizedText textKey={texts.text} />}</StyledText>
                  <StyledText style={styles.rowDescription}>
                    {texts && <LocalizedText textKey={texts.description} />}
                  </StyledText>
                </View>
                {isSelected && (
                  <View style={styles.tick}>
                    <CheckIcon fill={bodyColor} />
                  </View>
                )}
              </Pressable>
            );
          })}
        </ScrollView>
      </View>
    </DialogWindow>
  );
}
