import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { COLOR } from 'src/config/colors';
import { fadeIn, mobileGradient } from './gradientGeometry';

export function GradientForMob({ color = COLOR.BLACK }: { color?: string }) {
  return <LinearGradient {...mobileGradient} colors={fadeIn(color)} style={StyleSheet.absoluteFill} />;
}
