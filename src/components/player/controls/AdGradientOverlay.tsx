import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { backgroundTransparent } from 'src/config/colors';

/** An even fade looks striped on large screens: these steps ease in and out. */
const fade = [
  [0, 0.7],
  [0.07, 0.6939],
  [0.13, 0.6751],
  [0.2, 0.6428],
  [0.27, 0.5968],
  [0.33, 0.5378],
  [0.4, 0.4677],
  [0.47, 0.3901],
  [0.53, 0.3099],
  [0.6, 0.2323],
  [0.67, 0.1622],
  [0.73, 0.1032],
  [0.8, 0.0572],
  [0.87, 0.0249],
  [0.93, 0.0061],
  [1, 0],
] as const;
const locations = fade.map(([location]) => location);
const colors = fade.map(([, alpha]) => backgroundTransparent(alpha));

/** Darkens the corner of the close button while an ad plays. */
export const AdGradientOverlay = () => (
  <LinearGradient
    start={{ x: 1, y: 0 }}
    end={{ x: 0.83, y: 0.58 }}
    locations={locations as [number, number, ...number[]]}
    colors={colors as [string, string, ...string[]]}
    style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}
  />
);
