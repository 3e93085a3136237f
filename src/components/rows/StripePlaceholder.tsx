import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { carouselHeight, PICTURE_TOP, pictureWidth, tabletGalleryHeight } from 'src/components/gallery/gallerySizes';
import { PULSE_MS, pulse } from 'src/components/loading/pulse';
import { BANNER_LINE_HEIGHT, BANNER_TEXTS_TOP } from 'src/components/tiles/content/BannerMetadata';
import { pictureHeight, tileLayout } from 'src/components/tiles/content/tileLayout';
import { getModuleStyle } from 'src/config/cardGeometry';
import { COLOR } from 'src/config/colors';
import { heightPercentageToDP, isTablet, screenWidth, widthPercentageToDP } from 'src/platform/screen/scaling';
import { CHANNEL_BOTTOM } from './channels/ChannelRibbon';
import { RIBBON_BOTTOM, RIBBON_TOP } from './ribbon/ribbonStyles';
import { HEADER_TOP, TITLE_LINE_HEIGHT } from './StripeHeader';

interface StripePlaceholderProps {
  /** The template of the row's module. */
  type?: string;
  /** Whether the row shows the logos of channels. */
  isChannels?: boolean;
  /** Whether some of the row's tiles come from the configuration. They have more texts than others. */
  hasEditorials?: boolean;
}

/**
 * Shown in place of a row while it loads. It is as high as the row, so that nothing below it moves when the tiles
 * appear.
 */
export const StripePlaceholder = memo(function StripePlaceholder({ type, ...row }: StripePlaceholderProps) {
  return (
    <Animated.View role="progressbar" style={[styles.row, pulsing]}>
      {type === 'GALLERY' ? <GalleryShapes /> : <RowShapes type={type} {...row} />}
    </Animated.View>
  );
});

function RowShapes({ type, isChannels = false, hasEditorials = false }: StripePlaceholderProps) {
  const card = getModuleStyle(type).stripe ?? {};
  const layout = tileLayout({ templateName: type, isEditorial: hasEditorials, isTablet });
  const { width = 0, aspectRatio, borderRadius, marginRight = 0 } = card;
  const height = isChannels ? card.height : pictureHeight(width, aspectRatio);
  const count = Math.ceil(screenWidth / (width + marginRight));
  return (
    <>
      <View style={styles.title} />
      <View style={[styles.tiles, isChannels && styles.channels, { gap: marginRight }]}>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike.
          <View key={index}>
            <View style={[styles.shape, { width, height, borderRadius }]} />
            {!isChannels && (
              <View style={[styles.texts, { height: textsHeight(layout, hasEditorials) }]}>
                {(layout.hasTextTitle || layout.isPhoneXlBanner) && (
                  <View style={[styles.caption, { width: width * 0.68 }]} />
                )}
              </View>
            )}
          </View>
        ))}
      </View>
    </>
  );
}

/** Returns the height of the texts below a tile's picture. */
function textsHeight(layout: ReturnType<typeof tileLayout>, hasEditorials: boolean): number {
  if (layout.hasTextTitle) return 44;
  if (layout.hasOverlayMetadata) return 0;
  // Only tiles from the configuration have a second line.
  if (layout.isPhoneXlBanner) return BANNER_TEXTS_TOP + BANNER_LINE_HEIGHT * (hasEditorials ? 2 : 1);
  return 16;
}

/** The placeholder of a gallery: its picture and its dots. */
function GalleryShapes() {
  return (
    <View style={styles.gallery}>
      <View style={[styles.shape, styles.galleryPicture]} />
      <View style={[styles.shape, styles.dots]} />
    </View>
  );
}

const pulsing = { animationName: pulse, animationDuration: PULSE_MS, animationIterationCount: 'infinite' } as const;

const shape = { backgroundColor: COLOR.CYAN_BLUE };
/** The height that a gallery takes up on its page. On phones, its dots are below the picture. */
const galleryHeight = isTablet ? tabletGalleryHeight : carouselHeight + 24;

const styles = StyleSheet.create({
  row: { overflow: 'hidden', pointerEvents: 'none' },
  shape,
  title: {
    ...shape,
    width: 120,
    height: 16,
    borderRadius: 8,
    marginTop: HEADER_TOP + (TITLE_LINE_HEIGHT - 16) / 2,
    marginBottom: (TITLE_LINE_HEIGHT - 16) / 2,
    marginLeft: widthPercentageToDP(16, 32),
  },
  tiles: {
    flexDirection: 'row',
    paddingTop: RIBBON_TOP,
    paddingBottom: RIBBON_BOTTOM,
    paddingLeft: widthPercentageToDP(16, 32),
  },
  channels: { paddingBottom: CHANNEL_BOTTOM },
  texts: { marginTop: 4 },
  caption: { ...shape, height: 12, borderRadius: 6, marginTop: 4 },
  gallery: { height: galleryHeight, alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
  galleryPicture: isTablet
    ? { alignSelf: 'stretch', flex: 1 }
    : { width: pictureWidth, flex: 1, marginTop: PICTURE_TOP, borderRadius: 8 },
  dots: { width: 80, height: 12, borderRadius: 6, marginBottom: isTablet ? heightPercentageToDP(24) : 0 },
});
