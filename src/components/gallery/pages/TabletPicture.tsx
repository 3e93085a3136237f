import { StyleSheet, View } from 'react-native';
import { placeHolderLandscape } from 'src/components/images/Images';
import { commonStyles } from 'src/components/theme/commonStyles';
import { hexColorToRGBA } from 'src/config/colors';
import { linearGradient } from 'src/platform/gradient';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { BaseTileImage } from '../../tiles/images/BaseTileImage';
import { GalleryPressable } from './GalleryPressable';

interface TabletPictureProps {
  picture?: string;
  title?: string;
  backgroundColor?: string;
  onPress: () => void;
  onLoadEnd: () => void;
}

/**
 * A picture as wide as the screen. It fades into the page's colour on the left, where the texts are, and at the bottom,
 * where the rows begin.
 */
export function TabletPicture({ picture, title, backgroundColor, onPress, onLoadEnd }: TabletPictureProps) {
  const page = hexColorToRGBA(backgroundColor, 1);
  const clear = hexColorToRGBA(backgroundColor, 0);
  return (
    <GalleryPressable title={title} onPress={onPress} style={StyleSheet.absoluteFill}>
      <BaseTileImage
        source={picture}
        placeHolder={placeHolderLandscape}
        placeholderLogoStyle={styles.placeholderLogo}
        placeholderLogoContainerStyle={commonStyles.placeholderLogoContainerStyleTablet}
        blurredBackgroundImage={placeHolderLandscape}
        forceBlurredBackgroundImage
        resizeMode="cover"
        onLoadEnd={onLoadEnd}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.fade, linearGradient(`90deg, ${page}, ${clear} 60%`)]} />
      <View style={[styles.fade, linearGradient(`0deg, ${page} 5%, ${clear} 45%`)]} />
    </GalleryPressable>
  );
}

const styles = StyleSheet.create({
  placeholderLogo: { width: heightPercentageToDP(514), height: widthPercentageToDP(103) },
  fade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
