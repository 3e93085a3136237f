import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HeartIcon, HeartSolidIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { StyledText } from 'src/components/text/StyledText';
import { lightGrey } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { useTestProps } from 'src/platform/accessibility';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { ContentMetadata } from 'src/services/content/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { useFavoriteToggle } from './useFavoriteToggle';

interface DetailFavoriteProps {
  item: ContentMetadata;
  pageStyle: PageStyling;
  containerStyle?: StyleProp<ViewStyle>;
  /** Where the user has chosen the item, for analytics. */
  prevScreen?: string;
  stripeTitle?: string;
  /** Whether to show a text below the heart that says what a press does. On phones only. */
  displayText?: boolean;
  /** Shown instead of the solid heart, while the item is a favourite. */
  favorited?: ReactNode;
  /** Shown instead of the heart's outline, while the item is not a favourite. */
  unfavorited?: ReactNode;
}

/** The heart button. It adds an item, or its whole series, to the favourites or removes it. */
export function DetailFavorite({
  item,
  pageStyle,
  containerStyle,
  prevScreen,
  stripeTitle,
  displayText = true,
  favorited = <HeartSolidIcon fill={pageStyle.bodyColor} />,
  unfavorited = <HeartIcon fill={pageStyle.bodyColor} />,
}: DetailFavoriteProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  const { isFavorite, toggle } = useFavoriteToggle({ item, pageStyle, prevScreen, stripeTitle });
  const label = translate(
    isFavorite
      ? UI_TEXT_KEYS.SCREEN_DETAIL_REMOVEFROM_FAVORITES_BUTTON
      : UI_TEXT_KEYS.SCREEN_DETAIL_ADDTO_FAVORITES_BUTTON,
  );
  const { ADD_TO_FAVORITE_BUTTON, REMOVE_FROM_FAVORITE_BUTTON } = APPIUM_KEYS.DETAIL;
  return (
    <Pressable
      role="button"
      {...testProps(isFavorite ? REMOVE_FROM_FAVORITE_BUTTON : ADD_TO_FAVORITE_BUTTON, label)}
      onPress={toggle}
      style={[isTablet && displayText ? styles.box : styles.column, containerStyle]}
    >
      <View style={isTablet && styles.iconBox}>{isFavorite ? favorited : unfavorited}</View>
      {displayText && !isTablet && (
        <StyledText category="caption1" center style={[styles.label, { color: pageStyle.bodyColor }]}>
          {label}
        </StyledText>
      )}
    </Pressable>
  );
}

const MARGIN_TOP = heightPercentageToDP(24);

const styles = StyleSheet.create({
  box: {
    width: 40,
    height: 40,
    marginTop: MARGIN_TOP,
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: lightGrey(0.7),
    alignItems: 'center',
    justifyContent: 'center',
  },
  column: { minWidth: widthPercentageToDP(96), minHeight: 48, marginTop: MARGIN_TOP, alignItems: 'center' },
  iconBox: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  label: { marginTop: 8 },
});
