import { StyleSheet, View } from 'react-native';
import { LOGO_MAX_WIDTH } from 'src/components/gallery/gallerySizes';
import { useImageAspectRatio } from 'src/components/images/useImageAspectRatio';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import type { EditorialItem } from 'src/config/types';
import { Image } from 'src/platform/image';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { translateTitle } from 'src/services/locale/translationSetup';
import { useTranslate } from 'src/services/locale/useTranslate';
import type { GalleryContentProps } from './GalleryPageProps';
import { TabletPicture } from './TabletPicture';
import { tabletTextBlock } from './tabletTextBlock';
import { useEditorialPress } from './useGalleryPress';

/** A gallery page on a tablet, for an item that the operator has configured. */
export function TabletEditorialContent({ item, pageStyle, onLoadEnd, ...place }: GalleryContentProps<EditorialItem>) {
  useTranslate();
  const press = useEditorialPress({ item, ...place });
  const { title, subtitle, description, style } = item;
  const logoWidth = Math.min(logoHeight * useImageAspectRatio(style.logo), LOGO_MAX_WIDTH);
  const color = { color: pageStyle.bodyColor };
  return (
    <>
      <TabletPicture
        picture={style.background_image ?? undefined}
        title={translateTitle(title)}
        backgroundColor={pageStyle.backgroundColor}
        onPress={press}
        onLoadEnd={onLoadEnd}
      />
      <View style={[tabletTextBlock, styles.texts]}>
        {!!style.logo && (
          <Image source={style.logo} contentFit="contain" style={{ width: logoWidth, height: logoHeight }} />
        )}
        {/* Hidden from screen readers, which already read the title as the name of the picture's button. */}
        {!!title && (
          <LocalizedText isTitle aria-hidden textKey={title} numberOfLines={2} style={[styles.title, color]} />
        )}
        {!!subtitle && <LocalizedText isTitle textKey={subtitle} numberOfLines={1} style={[styles.subtitle, color]} />}
        {!!description && (
          <LocalizedText isTitle textKey={description} numberOfLines={2} style={[styles.description, color]} />
        )}
      </View>
    </>
  );
}

const logoHeight = heightPercentageToDP(32);

const styles = StyleSheet.create({
  texts: { width: widthPercentageToDP(400), gap: 8 },
  title: { fontFamily: Fonts.main.extrabold, fontSize: 32, lineHeight: 40 },
  subtitle: { fontFamily: Fonts.main.regular, fontSize: 20, lineHeight: 24 },
  description: { fontFamily: Fonts.main.regular, fontSize: 16, lineHeight: 24 },
});
