import { StyleSheet } from 'react-native';
import { Gradient } from 'src/components/hero/Gradient';
import { placeHolderLandscape } from 'src/components/images/Images';
import { commonStyles } from 'src/components/theme/commonStyles';
import { BaseTileImage } from 'src/components/tiles/images/BaseTileImage';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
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
      <Gradient backgroundColor={backgroundColor} />
    </GalleryPressable>
  );
}

const styles = StyleSheet.create({
  placeholderLogo: { width: heightPercentageToDP(514), height: widthPercentageToDP(103) },
});
