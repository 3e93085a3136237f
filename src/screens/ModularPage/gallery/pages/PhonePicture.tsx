import { StyleSheet, View } from 'react-native';
import { LOGO_HEIGHT, PICTURE_TOP, pictureHeight, pictureWidth } from 'src/components/gallery/gallerySizes';
import { galleryBlur, placeHolderPortrait } from 'src/components/images/Images';
import { useImageAspectRatio } from 'src/components/images/useImageAspectRatio';
import { BaseTileImage } from 'src/components/tiles/images/BaseTileImage';
import { hexColorToRGBA, lightGrey } from 'src/config/colors';
import { linearGradient } from 'src/platform/gradient';
import { Image } from 'src/platform/image';
import {
  heightPercentageToDP,
  portraitAspectRatio,
  screenWidth,
  widthPercentageToDP,
} from 'src/platform/screen/scaling';
import { GalleryPressable } from './GalleryPressable';

interface PhonePictureProps {
  picture?: string;
  logo?: string;
  title?: string;
  backgroundColor?: string;
  onPress: () => void;
  onPictureLoadEnd?: () => void;
  onBlurLoadEnd?: () => void;
}

/** A poster with a glow around it. Its logo is in the upper right corner, which is darkened. */
export function PhonePicture({
  picture,
  logo,
  title,
  backgroundColor,
  onPress,
  onPictureLoadEnd,
  onBlurLoadEnd,
}: PhonePictureProps) {
  const logoAspectRatio = useImageAspectRatio(logo);
  const corner = linearGradient(
    `225deg, ${hexColorToRGBA(backgroundColor, 1)}, ${hexColorToRGBA(backgroundColor, 0)} 40%`,
  );
  return (
    <GalleryPressable title={title} onPress={onPress} style={styles.frame}>
      <View style={styles.glow}>
        <Image source={galleryBlur} contentFit="fill" onLoadEnd={onBlurLoadEnd} style={StyleSheet.absoluteFill} />
        <View style={[StyleSheet.absoluteFill, fadeOut('90deg', backgroundColor)]} />
        <View style={[StyleSheet.absoluteFill, fadeOut('0deg', backgroundColor)]} />
      </View>
      <BaseTileImage
        source={picture}
        prio="high"
        placeHolder={placeHolderPortrait}
        placeholderLogoStyle={styles.placeholderLogo}
        forceBlurredBackgroundImage
        changeResizeModeIfNeeded
        onLoadEnd={onPictureLoadEnd}
        style={styles.picture}
      />
      <View style={[styles.corner, corner]} />
      {!!logo && (
        <Image source={logo} contentFit="contain" style={[styles.logo, { width: LOGO_HEIGHT * logoAspectRatio }]} />
      )}
    </GalleryPressable>
  );
}

/**
 * Returns a gradient that covers two opposite edges of the glow with the page's colour, so that no edge is visible
 * between two pages.
 */
function fadeOut(angle: string, backgroundColor: string | undefined) {
  const [page, clear] = [hexColorToRGBA(backgroundColor, 1), hexColorToRGBA(backgroundColor, 0)];
  return linearGradient(`${angle}, ${page} 5%, ${clear} 20%, ${clear} 80%, ${page} 95%`);
}

const RADIUS = 16;
const blurWidth = screenWidth + 40;

const styles = StyleSheet.create({
  frame: { marginTop: PICTURE_TOP, alignSelf: 'center', width: pictureWidth, height: pictureHeight },
  glow: {
    position: 'absolute',
    top: -16,
    left: (pictureWidth - blurWidth) / 2,
    width: blurWidth,
    height: (screenWidth - 30) / portraitAspectRatio,
    pointerEvents: 'none',
  },
  picture: {
    width: pictureWidth,
    height: pictureHeight,
    borderRadius: RADIUS,
    borderWidth: 1,
    borderColor: lightGrey(0.16),
  },
  placeholderLogo: { width: widthPercentageToDP(237), height: heightPercentageToDP(47) },
  corner: {
    position: 'absolute',
    top: -1,
    right: -1.5,
    width: pictureWidth,
    height: pictureHeight,
    borderRadius: RADIUS,
    pointerEvents: 'none',
  },
  logo: { position: 'absolute', top: 16, right: 16, height: LOGO_HEIGHT },
});
