import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { RadialGradient, Rect, Stop } from 'react-native-svg';
import { COLOR } from 'src/config/colors';
import { GradientView } from 'src/platform/gradient';
import { screenHeight, screenWidth } from 'src/platform/screen/scaling';
import { fadeIn, mobileGradient, tabletGradient, tabletGradientColors } from './gradientGeometry';

/**
 * Blends the background picture into the page's colour: in the corner with the texts, and at the bottom, where the page
 * continues.
 */
export function GradientForTablet({ color = COLOR.BLACK }: { color?: string }) {
  const gradientId = useId();
  return (
    <View style={StyleSheet.absoluteFill}>
      <GradientView
        {...tabletGradient}
        aspectRatio={screenWidth / screenHeight}
        colors={tabletGradientColors(color)}
        style={styles.softLayer}
      />
      <Svg style={[styles.softLayer]} width="100%" height="100%">
        <RadialGradient id={gradientId} gradientUnits="userSpaceOnUse" cx="0" cy="0" r={screenWidth}>
          <Stop offset="0" stopColor={color} stopOpacity="1" />
          <Stop offset="1" stopColor={color} stopOpacity="0" />
        </RadialGradient>
        <Rect width="100%" height="100%" fill={`url(#${gradientId})`} />
      </Svg>
      <GradientView {...mobileGradient} locations={[0.8, 1]} colors={fadeIn(color)} style={StyleSheet.absoluteFill} />
      <View style={styles.tint} />
    </View>
  );
}

const styles = StyleSheet.create({
  softLayer: { position: 'absolute', inset: 0, opacity: 0.7 },
  tint: { position: 'absolute', inset: 0, backgroundColor: COLOR.CYAN_BLUE, opacity: 0.2 },
});
