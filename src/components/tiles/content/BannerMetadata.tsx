import { StyleSheet, View } from 'react-native';
import { useImageAspectRatio } from 'src/components/images/useImageAspectRatio';
import { Fonts } from 'src/components/text/fonts';
import { LocalizedText } from 'src/components/text/LocalizedText';
import { hexColorToRGBA } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { linearGradient } from 'src/platform/gradient';
import { Image } from 'src/platform/image';
import { heightPercentageToDP, isTablet, widthPercentageToDP } from 'src/platform/screen/scaling';
import { getOverlayStyle } from './bannerStyles';
import { type TileItem, tileFields } from './tileItem';

interface BannerMetadataProps {
  item: TileItem;
  /** The picture's width and corner radius. */
  width?: number;
  borderRadius?: number;
  templateName?: string;
  logoUrl?: string;
  pageStyle: PageStyling;
  /** Shows the texts on the picture instead of below it. */
  overlayMetadata: boolean;
}

/** The texts of a large banner. */
export const BannerMetadata = ({ overlayMetadata, ...banner }: BannerMetadataProps) =>
  overlayMetadata ? <OnPicture {...banner} /> : <BelowPicture {...banner} />;

type FormProps = Omit<BannerMetadataProps, 'overlayMetadata'>;

function OnPicture({ item, width = TEXTS_WIDTH, borderRadius, templateName, logoUrl, pageStyle }: FormProps) {
  const { title, subtitle } = tileFields(item);
  const { bodyColor, backgroundColor } = pageStyle;
  const aspectRatio = useImageAspectRatio(logoUrl);
  const style = getOverlayStyle(templateName);
  if (!title && !subtitle && !logoUrl) return null;

  const shade = linearGradient(
    `${isTablet ? 90 : 0}deg, ${hexColorToRGBA(backgroundColor, 1)}, ${hexColorToRGBA(backgroundColor, 0)}`,
  );
  // In grids, banners are narrower than the texts, so the texts are scaled down.
  const scale = Math.min(width / TEXTS_WIDTH, 1);
  return (
    <View style={[styles.picture, { borderRadius }]}>
      <View style={[styles.shade, shade]} />
      <View style={[styles.texts, style?.box, { transform: [{ scale }] }]}>
        {!!logoUrl && (
          <Image
            source={logoUrl}
            contentFit="contain"
            style={{ height: LOGO_HEIGHT, width: LOGO_HEIGHT * aspectRatio }}
          />
        )}
        {!!title && (
          <LocalizedText isTitle textKey={title} numberOfLines={2} style={[style?.title, { color: bodyColor }]} />
        )}
        {!!subtitle && (
          <LocalizedText
            isTitle
            textKey={subtitle}
            numberOfLines={2}
            style={[style?.subtitle, { color: hexColorToRGBA(bodyColor, 0.7) }]}
          />
        )}
      </View>
    </View>
  );
}

function BelowPicture({ item, pageStyle: { bodyColor } }: FormProps) {
  const { title, subtitle } = tileFields(item);
  return (
    <View style={styles.below}>
      {!!title && (
        <LocalizedText isTitle textKey={title} numberOfLines={1} style={[styles.title, { color: bodyColor }]} />
      )}
      {!!subtitle && (
        <LocalizedText
          isTitle
          textKey={subtitle}
          numberOfLines={2}
          style={[styles.subtitle, { color: hexColorToRGBA(bodyColor, 0.7) }]}
        />
      )}
    </View>
  );
}

/** The space above the texts below a banner, and the height of each line. */
export const BANNER_TEXTS_TOP = 4;
export const BANNER_LINE_HEIGHT = 15.6;
const LOGO_HEIGHT = 32;
const TEXTS_WIDTH = widthPercentageToDP(280, 400);

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: isTablet ? '100%' : heightPercentageToDP(280),
    opacity: 0.7,
  },
  texts: { position: 'absolute', left: 0, bottom: 0, width: TEXTS_WIDTH, transformOrigin: 'left bottom' },
  below: { marginTop: BANNER_TEXTS_TOP },
  title: { fontFamily: Fonts.main.bold, fontSize: 12, lineHeight: BANNER_LINE_HEIGHT },
  subtitle: { fontFamily: Fonts.main.regular, fontSize: 12, lineHeight: BANNER_LINE_HEIGHT },
});
