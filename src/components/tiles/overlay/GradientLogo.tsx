import { memo } from 'react';
import { type StyleProp, StyleSheet, View } from 'react-native';
import { useImageAspectRatio } from 'src/components/images/useImageAspectRatio';
import { shadeAlphas } from 'src/components/theme/fades';
import { COLOR, hexColorToRGBA } from 'src/config/colors';
import { linearGradient } from 'src/platform/gradient';
import { Image, type ImageStyle } from 'src/platform/image';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';

interface GradientLogoProps {
  logoUrl: string;
  logoStyle?: StyleProp<ImageStyle>;
  /** The tile's corner radius. */
  borderForGradient?: number;
  gradientLocations?: readonly number[];
  gradientColor?: string;
  /** Degrees, as in CSS. */
  gradientAngle?: number;
  /** The tile's width. */
  gradientWidth?: number;
}

const evenLocations = shadeAlphas.map((_, stop) => (stop * 0.4171) / (shadeAlphas.length - 1));

/** A logo in the tile's upper right corner, on a shade that keeps it legible. */
export const GradientLogo = memo(function GradientLogo({
  logoUrl,
  logoStyle,
  borderForGradient,
  gradientLocations = evenLocations,
  gradientColor = COLOR.background,
  gradientAngle = 181.6,
  gradientWidth,
}: GradientLogoProps) {
  const aspectRatio = useImageAspectRatio(logoUrl);
  const stops = gradientLocations.map(
    (location, stop) => `${hexColorToRGBA(gradientColor, shadeAlphas[stop])} ${(location * 100).toFixed(2)}%`,
  );
  return (
    <View style={[styles.tile, { borderRadius: borderForGradient }]}>
      <View
        style={[styles.shade, { width: gradientWidth }, linearGradient(`${gradientAngle}deg, ${stops.join(', ')}`)]}
      />
      <Image
        source={logoUrl}
        contentFit="contain"
        contentPosition="right"
        style={[styles.logo, { width: Math.min(logoHeight * aspectRatio, logoMaxWidth) }, logoStyle]}
      />
    </View>
  );
});

const logoHeight = heightPercentageToDP(12);
const logoMaxWidth = widthPercentageToDP(64);

const styles = StyleSheet.create({
  tile: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  shade: {
    position: 'absolute',
    top: 0,
    right: 0,
    height: heightPercentageToDP(116),
    maxWidth: widthPercentageToDP(206),
    opacity: 0.5,
  },
  logo: { position: 'absolute', top: 8, right: 8, height: logoHeight },
});
