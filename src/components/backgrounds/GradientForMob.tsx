import { StyleSheet } from 'react-native';
import { COLOR } from 'src/config/colors';
import { GradientView } from 'src/platform/gradient';
import { fadeIn, mobileGradient } from './gradientGeometry';

export function GradientForMob({ color = COLOR.BLACK }: { color?: string }) {
  return <GradientView {...mobileGradient} colors={fadeIn(color)} style={StyleSheet.absoluteFill} />;
}
