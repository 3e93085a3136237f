import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { placeHolderLandscape } from 'src/components/images/Images';
import { commonStyles } from 'src/components/theme/commonStyles';
import { BaseTileImage } from 'src/components/tiles/images/BaseTileImage';
import { EXTRA_IMAGE_SIZE_NAMES } from 'src/environments/builtInPages';
import { isTablet, landscapeAspectRatio, widthPercentageToDP } from 'src/platform/screen/scaling';
import type { ContentMetadata } from 'src/services/content/types';
import { chooseHeroImage } from './chooseHeroImage';
import { DetailImageGradient } from './DetailImageGradient';

interface DetailPageImageProps {
  item: ContentMetadata | undefined;
  /** Called when the picture has loaded or failed. */
  onLoadEnd?: () => void;
  /** The name of a size in `getModuleStyle`. */
  moduleStyle?: string;
  /** Replaces the default style, which puts the picture at the top of its parent. */
  rootStyle?: StyleProp<ViewStyle>;
  hasGradient?: boolean;
}

/** The wide picture at the top of a detail page, which fades into the page's colour. */
export function DetailPageImage({
  item,
  onLoadEnd,
  moduleStyle = EXTRA_IMAGE_SIZE_NAMES.GALLERY_LANDSCAPE,
  rootStyle = styles.root,
  hasGradient = true,
}: DetailPageImageProps) {
  const { source, resizeMode } = chooseHeroImage(item?.images, moduleStyle);
  return (
    <View style={rootStyle}>
      <BaseTileImage
        source={source}
        resizeMode={resizeMode}
        placeHolder={placeHolderLandscape}
        placeholderLogoStyle={styles.logo}
        placeholderLogoContainerStyle={isTablet ? commonStyles.placeholderLogoContainerStyleTablet : undefined}
        onLoadEnd={onLoadEnd}
        style={styles.image}
      />
      {hasGradient && <DetailImageGradient />}
    </View>
  );
}

const styles = StyleSheet.create({
  root: { position: 'absolute', top: 0, left: 0, right: 0 },
  image: { width: '100%', aspectRatio: landscapeAspectRatio },
  logo: isTablet
    ? { width: '100%', height: '100%' }
    : { width: widthPercentageToDP(237), height: widthPercentageToDP(47) },
});
