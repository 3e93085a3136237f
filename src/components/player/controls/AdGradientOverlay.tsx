import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { shadeAlphas } from 'src/components/theme/fades';
import { backgroundTransparent } from 'src/config/colors';

const colors = shadeAlphas.map(backgroundTransparent) as unknown as readonly [string, string];

/** Darkens the corner of the close button while an ad plays. */
export const AdGradientOverlay = () => (
  <LinearGradient
    start={{ x: 1, y: 0 }}
    end={{ x: 0.83, y: 0.58 }}
    colors={colors}
    style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}
  />
);
