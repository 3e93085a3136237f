import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { CardGeometry, PageStyling } from 'src/config/types';
import { isTablet } from 'src/platform/screen/scaling';
import { COVER } from 'src/services/content/enumerations';
import type { ProgramMetadata } from 'src/services/content/types';
import { clockText } from 'src/services/time/formatDate';
import { selectChannelLogoById } from 'src/store/stripe/selectors';
import { LOGO_GRADIENT_ANGLE } from '../content/CoreContentRibbon';
import { titleLine } from '../content/RibbonTitle';
import { BaseTileImage } from '../images/BaseTileImage';
import { ProgramOverlay } from '../overlay/ProgramOverlay';
import { getIcons, IconsLocation } from '../qualifiers/getIcons';
import type { ShownPrograms } from './getCurrentPrograms';

interface ProgramNowNextRibbonProps {
  channelId?: string;
  shown: ShownPrograms;
  pageStyle: PageStyling;
  moduleStyle?: Partial<CardGeometry>;
  templateName?: string;
  isCollection?: boolean;
  needsLogo?: boolean;
  hideContentMarker?: boolean;
  onLoadEnd?: () => void;
}

/** The tile of a channel, with its current and its next programme. */
export const ProgramNowNextRibbon = memo(function ProgramNowNextRibbon({
  channelId,
  shown,
  pageStyle,
  moduleStyle: card = {},
  templateName = '',
  isCollection = false,
  needsLogo = true,
  hideContentMarker = false,
  onLoadEnd,
}: ProgramNowNextRibbonProps) {
  const { current, next } = shown;
  const logo = useSelector(selectChannelLogoById(needsLogo ? channelId : ''));
  const { width = 0, aspectRatio = 0, borderRadius = 4 } = card;
  const { images, air_time_start, air_time_end } = current ?? {};
  const picture = getUrlForImage(images?.sizedImage ?? images?.[COVER.LANDSCAPE], getModuleStyle(templateName).stripe);
  const [failedPicture, setFailedPicture] = useState<string>();
  const height = width && aspectRatio ? Math.round(width / aspectRatio) : undefined;
  const color = pageStyle.bodyColor;
  const hasLowTexts = !isTablet && (templateName === 'BANNER_XL' || templateName === 'BANNER_XXL');

  return (
    <View style={[{ width }, isCollection && styles.inGrid]}>
      <View style={[styles.picture, { borderRadius }]}>
        <BaseTileImage
          // After the picture has failed, `BaseTileImage` gets no address and shows the product's logo.
          source={picture === failedPicture ? undefined : picture}
          onError={() => setFailedPicture(picture)}
          resizeMode="cover"
          onLoadEnd={onLoadEnd}
          style={{ width, borderRadius, ...(height ? { height } : { aspectRatio }) }}
        />
        {aspectRatio !== 1 && (
          <ProgramOverlay
            startTime={air_time_start}
            endTime={air_time_end}
            pageStyle={pageStyle}
            width={width}
            logo={logo}
            icons={getIcons(IconsLocation.STRIPE_COLLECTION, current)}
            hideContentMarker={hideContentMarker}
            logoGradientAngle={LOGO_GRADIENT_ANGLE}
          />
        )}
      </View>
      <View style={[styles.texts, hasLowTexts && styles.lowTexts]}>
        <View>
          <TwoLines first={clock(current)} second={clock(next)} color={color} />
        </View>
        <View style={styles.titles}>
          <TwoLines first={current?.title} second={next?.air_time_start && next.title} color={color} />
        </View>
      </View>
    </View>
  );
});

const clock = (program?: ProgramMetadata) => (program?.air_time_start ? clockText(program.air_time_start * 1000) : '');

interface TwoLinesProps {
  first?: string;
  second?: string | 0;
  color?: string;
}

const TwoLines = ({ first, second, color }: TwoLinesProps) => (
  <>
    <StyledText numberOfLines={1} style={[styles.current, { color }]}>
      {first}
    </StyledText>
    {!!second && (
      <StyledText numberOfLines={1} style={[styles.next, { color }]}>
        {second}
      </StyledText>
    )}
  </>
);

const styles = StyleSheet.create({
  inGrid: { marginBottom: 20 },
  picture: { overflow: 'hidden' },
  texts: { flexDirection: 'row', gap: 4 },
  lowTexts: { minHeight: 52 },
  titles: { flex: 1 },
  current: { ...titleLine, marginTop: 4 },
  next: { fontFamily: Fonts.main.regular, fontSize: 12, lineHeight: 16 },
});
