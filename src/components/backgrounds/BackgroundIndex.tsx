import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { configuredImageUrl } from 'src/components/images/getUrlForImage';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { Image } from 'src/platform/image';
import { usePageWidth } from 'src/platform/pageWidth';
import { getScreenSize, isTablet } from 'src/platform/screen/scaling';
import { GradientForMob } from './GradientForMob';
import { GradientForTablet } from './GradientForTablet';

const Gradient = isTablet ? GradientForTablet : GradientForMob;

/**
 * The background picture of the page on top, which fades into the page's colour. It fills the whole screen on tablets,
 * and the upper part on phones.
 */
export function BackgroundIndex({ extraStyle }: { extraStyle?: StyleProp<ViewStyle> }) {
  const { backgroundImage, backgroundColor } = usePageStyleFromTitle();
  const width = usePageWidth();
  const height = getScreenSize('height');
  return (
    <View style={[{ width, height }, extraStyle]}>
      {backgroundImage ? (
        <>
          <Image
            source={configuredImageUrl(backgroundImage, width * (isTablet ? 1 : 2), height)}
            contentFit="cover"
            style={[styles.picture, { width, height: isTablet ? height : height * 0.3 }]}
          />
          <Gradient color={backgroundColor} />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ picture: { position: 'absolute', top: 0, left: 0 } });
