import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { carouselHeight, PICTURE_TOP, pictureWidth } from 'src/components/gallery/gallerySizes';
import { PULSE_MS, pulse } from 'src/components/loading/pulse';
import { pictureHeight, tileLayout } from 'src/components/tiles/content/tileLayout';
import { getModuleStyle } from 'src/config/cardGeometry';
import { COLOR } from 'src/config/colors';
import { heightPercentageToDP, isTablet, screenWidth, widthPercentageToDP } from 'src/platform/screen/scaling';
import { RIBBON_BOTTOM, RIBBON_TOP } from './ribbon/ribbonStyles';
import { HEADER_TOP, TITLE_LINE_HEIGHT } from './StripeHeader';

/**
 * Shown in place of a row while it loads. It is as high as the row, so that nothing below it moves when the tiles
 * appear.
 */
export const StripePlaceholder = memo(function StripePlaceholder({ type }: { type?: string }) {
  return (
    <Animated.View role="progressbar" style={[styles.row, pulsing]}>
      {type === 'GALLERY' ? <GalleryShapes /> : <RowShapes template={type} />}
    </Animated.View>
  );
});

function RowShapes({ template }: { template?: string }) {
  const card = getModuleStyle(template).stripe ?? {};
  const { hasTextTitle } = tileLayout({ templateName: template, isEditorial: false, isTablet });
  const { width = 0, aspectRatio, borderRadius, marginRight = 0 } = card;
  const picture = { width, height: pictureHeight(width, aspectRatio), borderRadius };
  const count = Math.ceil(screenWidth / (width + marginRight));
  return (
    <>
      <View style={styles.title} />
      <View style={[styles.tiles, { gap: marginRight }]}>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike.
          <View key={index}>
            <View style={[styles.shape, picture]} />
            <View style={[styles.texts, hasTextTitle && styles.twoLines]}>
              {hasTextTitle && <View style={[styles.caption, { width: width * 0.68 }]} />}
            </View>
          </View>
        ))}
      </View>
    </>
  );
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
/**
 * The height that a gallery takes up on its page. On tablets, this is less than the height of its picture, because the
 * next row covers the lower part.
 */
const galleryHeight = isTablet ? widthPercentageToDP(440) : carouselHeight + 24;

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
  texts: { height: 16, marginTop: 4 },
  twoLines: { height: 44 },
  caption: { ...shape, height: 12, borderRadius: 6, marginTop: 4 },
  gallery: { height: galleryHeight, alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
  galleryPicture: isTablet
    ? { alignSelf: 'stretch', flex: 1 }
    : { width: pictureWidth, flex: 1, marginTop: PICTURE_TOP, borderRadius: 8 },
  dots: { width: 80, height: 12, borderRadius: 6, marginBottom: isTablet ? heightPercentageToDP(24) : 0 },
});
