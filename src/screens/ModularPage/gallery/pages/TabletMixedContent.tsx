import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { LOGO_MAX_WIDTH } from 'src/components/gallery/gallerySizes';
import { getUrlForImage } from 'src/components/images/getUrlForImage';
import { useImageAspectRatio } from 'src/components/images/useImageAspectRatio';
import { Fonts } from 'src/components/text/fonts';
import { StyledText } from 'src/components/text/StyledText';
import { getModuleStyle } from 'src/config/cardGeometry';
import { EXTRA_IMAGE_SIZE_NAMES } from 'src/environments/builtInPages';
import { Image } from 'src/platform/image';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { isProgramMetadata } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { useTranslate } from 'src/services/locale/useTranslate';
import { selectLayoutConfig } from 'src/store/config/selectors';
import { selectContentProvidersById } from 'src/store/stripe/selectors';
import { formattingGallerySeriesTitle } from './formattingGallerySeriesTitle';
import type { GalleryContentProps } from './GalleryPageProps';
import { GalleryProgressBar } from './GalleryProgressBar';
import { TabletPicture } from './TabletPicture';
import { tabletTextBlock } from './tabletTextBlock';
import { useGalleryLogo } from './useGalleryLogo';
import { useContentPress } from './useGalleryPress';

/** A gallery page on a tablet, for a film, series, programme or channel. */
export function TabletMixedContent({ item, pageStyle, onLoadEnd, ...place }: GalleryContentProps<ContentMetadata>) {
  // Renders the component again when the language changes, because an episode's title contains translated words.
  useTranslate();
  const press = useContentPress({ item, ...place });
  const { sizedImage, gallery_16_9 } = item.images ?? {};
  const size = getModuleStyle(EXTRA_IMAGE_SIZE_NAMES.GALLERY_LANDSCAPE);
  const { air_time_start: start, air_time_end: end } = item;
  const { primary } = useSelector(selectLayoutConfig);
  const color = { color: pageStyle.bodyColor };
  const title = item.season_no && item.episode_no ? formattingGallerySeriesTitle(item) : item.title;
  return (
    <>
      <TabletPicture
        picture={getUrlForImage(sizedImage ?? gallery_16_9, size) ?? gallery_16_9}
        title={title}
        backgroundColor={pageStyle.backgroundColor}
        onPress={press}
        onLoadEnd={onLoadEnd}
      />
      <View style={tabletTextBlock}>
        <LogoOrName item={item} color={color} />
        {/* Hidden from screen readers, which already read the title as the name of the picture's button. */}
        <StyledText aria-hidden numberOfLines={2} style={[styles.title, color]}>
          {title}
        </StyledText>
        {isProgramMetadata(item) && !!start && !!end && (
          <GalleryProgressBar
            start={start}
            end={end}
            width={widthPercentageToDP(320)}
            color={primary}
            style={styles.progress}
          />
        )}
      </View>
    </>
  );
}

/**
 * The logo of the item's channel or content provider. Without a logo, and until the logo's size is known, the name of
 * the channel or provider is shown.
 */
function LogoOrName({ item, color }: { item: ContentMetadata; color: object }) {
  const logo = useGalleryLogo(item);
  const provider = useSelector(selectContentProvidersById(item.contentProviderId));
  const width = Math.min(logoHeight * useImageAspectRatio(logo), LOGO_MAX_WIDTH);
  if (logo && width) return <Image source={logo} contentFit="contain" style={{ width, height: logoHeight }} />;
  const name = provider?.name || (item.channel as { title?: string } | undefined)?.title;
  return name ? <StyledText style={[styles.name, color]}>{name}</StyledText> : null;
}

const logoHeight = heightPercentageToDP(24);

const styles = StyleSheet.create({
  name: { fontFamily: Fonts.main.bold, fontSize: 24 },
  title: { marginTop: heightPercentageToDP(4), maxWidth: 400, fontFamily: Fonts.main.bold, fontSize: 32 },
  progress: { marginTop: heightPercentageToDP(11) },
});
