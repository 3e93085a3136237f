import { ImageBackground } from 'expo-image';
import type { StyleProp, ViewStyle } from 'react-native';
import { configuredImageUrl } from 'src/components/images/getUrlForImage';
import { usePageStyleFromTitle } from 'src/components/theme/pageStyle';
import { usePageWidth } from 'src/platform/pageWidth';
import { getScreenSize, isTablet } from 'src/platform/screen/scaling';
import { GradientForMob } from './GradientForMob';
import { GradientForTablet } from './GradientForTablet';

const Gradient = isTablet ? GradientForTablet : GradientForMob;

/** The shown page's background picture, faded into the page's colour. It fills tablets, and the top of phones. */
export function BackgroundIndex({ extraStyle }: { extraStyle?: StyleProp<ViewStyle> }) {
  const { backgroundImage, backgroundColor } = usePageStyleFromTitle();
  const width = usePageWidth();
  const height = getScreenSize('height');
  const shownHeight = isTablet ? height : height * 0.3;
  return (
    <ImageBackground
      source={backgroundImage ? { uri: configuredImageUrl(backgroundImage, width * (isTablet ? 1 : 2), height) } : null}
      contentFit="cover"
      style={[{ width, height }, extraStyle]}
      imageStyle={{ width, height: shownHeight }}
    >
      {backgroundImage ? <Gradient color={backgroundColor} /> : null}
    </ImageBackground>
  );
}
