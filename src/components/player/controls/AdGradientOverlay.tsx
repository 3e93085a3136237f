import { StyleSheet, useWindowDimensions } from 'react-native';
import { shadeAlphas } from 'src/components/theme/fades';
import { backgroundTransparent } from 'src/config/colors';
import { GradientView } from 'src/platform/gradient';

const colors = shadeAlphas.map(backgroundTransparent);

/** Darkens the corner of the close button while an ad plays. */
export function AdGradientOverlay() {
  const { width, height } = useWindowDimensions();
  return (
    <GradientView
      start={{ x: 1, y: 0 }}
      end={{ x: 0.83, y: 0.58 }}
      aspectRatio={width / height}
      colors={colors}
      style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}
    />
  );
}
