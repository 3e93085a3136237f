import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHeaderHeight } from 'src/components/header/headerHeight';
import { catchupIcon } from 'src/components/images/icons';
import { useProviderLogo } from 'src/components/provider/useProviderLogo';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { preserveSpaces } from 'src/components/text/preserveSpaces';
import { StyledText } from 'src/components/text/StyledText';
import { Marker } from 'src/components/tiles/overlay/Marker';
import { getIcons, IconsLocation } from 'src/components/tiles/qualifiers/getIcons';
import { Qualifiers } from 'src/components/tiles/qualifiers/Qualifiers';
import type { PageStyling } from 'src/config/types';
import { useTestProps } from 'src/platform/accessibility';
import { fontScale, isTablet, screenWidth, widthPercentageToDP } from 'src/platform/screen/scaling';
import { isCatchup } from 'src/services/content/airTimes';
import { isEpisode, isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { ageRatingOf } from 'src/services/profiles/ageLimit';
import { DetailPageChannelLogo } from './buttons/DetailPageChannelLogo';
import { DescriptionMore } from './description/DescriptionMore';
import {
  FONT_CONSTANT,
  PHONE_TITLE_NUMBER_OF_LINES,
  TABLET_DESCRIPTION_NUMBER_OF_LINES,
  TABLET_TITLE_NUMBER_OF_LINES,
} from './detailLayout';
import { DetailPageTitle } from './header/DetailPageTitle';
import { RestrictionHint } from './RestrictionHint';

interface ItemAboutProps {
  item: ContentMetadata;
  /** Whether the page has an embedded player: above these texts on phones, beside them on tablets. */
  hasPlayer: boolean;
  description?: string;
  metadata: string;
  /** The time at which the rental ends, if the user has rented the item. */
  expiresAt?: string;
  pageStyle: PageStyling;
  onDescriptionPress: () => void;
  /** The text key that says why the user isn't allowed to watch the item. */
  restrictionHint?: string;
  /** The buttons, with the heart for favourites. */
  actions: ReactNode;
}

/**
 * Logo, title, facts, description and buttons of the page's item. On phones, they are below the item's picture. On
 * tablets, they lie on top of it.
 */
export function ItemAbout({
  item,
  hasPlayer,
  description,
  metadata,
  expiresAt,
  pageStyle,
  onDescriptionPress,
  restrictionHint,
  actions,
}: ItemAboutProps) {
  const testProps = useTestProps();
  const translate = useTranslate();
  const headerHeight = useHeaderHeight();
  const { logoUrl } = useProviderLogo(item);
  const { bodyColor } = pageStyle;
  const textStyle = { color: bodyColor };
  const gapToPlayer = isTablet && hasPlayer ? 16 : 0;
  const phoneLines = isEpisode(item) || isSeries(item) ? 2 : 3;

  const teaser = (
    <DescriptionMore
      description={oneParagraph(description)}
      charsPerLine={Math.floor((TEXT_WIDTH - gapToPlayer) / LETTER_WIDTH)}
      numberOfLines={isTablet ? TABLET_DESCRIPTION_NUMBER_OF_LINES : phoneLines}
      textStyle={textStyle}
      containerStyle={!isTablet && styles.phoneDescription}
      onPress={onDescriptionPress}
      testID={APPIUM_KEYS.DETAIL.DESCRIPTION}
    />
  );
  const hint = restrictionHint && <RestrictionHint textKey={restrictionHint} pageStyle={pageStyle} />;
  const marginTop = isTablet ? headerHeight : hasPlayer ? 16 : PHONE_PICTURE_HEIGHT;
  return (
    <View
      testID={`${APPIUM_KEYS.DETAIL.CHANNEL_ID}${item.contentProviderId || item.channel_id}`}
      style={[styles.about, { marginTop, paddingRight: gapToPlayer }]}
    >
      <DetailPageChannelLogo item={item} logo={logoUrl} textStyle={textStyle} />
      {item.title ? (
        <DetailPageTitle
          item={item}
          titleStyle={textStyle}
          numberOfLines={isTablet ? TABLET_TITLE_NUMBER_OF_LINES : PHONE_TITLE_NUMBER_OF_LINES}
        />
      ) : null}
      <View style={styles.marks}>
        {(item.air_time_start || expiresAt) && (
          <Marker
            startTime={item.air_time_start}
            endTime={item.air_time_end}
            expiresAt={expiresAt}
            isCatchup={isCatchup(item)}
            pageStyle={pageStyle}
            textStyle={textStyle}
            updateWhenPlayerVisisble
          />
        )}
        {getIcons(IconsLocation.DETAIL_PAGE, item).map((Icon, index) => (
          <Qualifiers
            // biome-ignore lint/suspicious/noArrayIndexKey: each icon has its place.
            key={index}
            Icon={Icon}
            bodyColor={bodyColor}
            label={
              Icon === catchupIcon
                ? translate('MODULE_MAIN_MENU_CATCHUP')
                : `${translate('PROFILE_AGE_RATING_LIMIT_BUTTON')} ${ageRatingOf(item)}`
            }
            testID={`${APPIUM_KEYS.DETAIL.PARENTAL}${item.parental_rating}`}
          />
        ))}
      </View>
      {metadata ? (
        <StyledText
          category="body2"
          numberOfLines={1}
          {...testProps(APPIUM_KEYS.DETAIL.METADATA)}
          style={[styles.metadata, textStyle]}
        >
          {preserveSpaces(metadata)}
        </StyledText>
      ) : null}
      {isTablet && teaser}
      {hint}
      {actions}
      {!isTablet && teaser}
    </View>
  );
}

const oneParagraph = (text = '') => text.trim().replace(/\r?\n/g, ' ');

const PHONE_PICTURE_HEIGHT = 200;
const TEXT_WIDTH = isTablet ? screenWidth * 0.42 : screenWidth - 2 * 16;
const LETTER_WIDTH = (16 * fontScale) / FONT_CONSTANT;

const styles = StyleSheet.create({
  about: isTablet
    ? { width: TEXT_WIDTH, minHeight: widthPercentageToDP(336), marginHorizontal: 44, justifyContent: 'flex-end' }
    : { marginHorizontal: 16 },
  marks: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: isTablet ? 'flex-start' : 'center',
    gap: 8,
    marginTop: 8,
  },
  metadata: { marginTop: 8, lineHeight: 20, opacity: 0.7, textAlign: isTablet ? 'left' : 'center' },
  phoneDescription: { width: widthPercentageToDP(328), alignSelf: 'center' },
});
