import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { whiteTransparent } from 'src/config/colors';
import { screenWidth } from 'src/platform/screen/scaling';
import { useAiredProgress } from 'src/services/content/useAiredProgress';

interface GalleryProgressBarProps {
  /** Seconds since the epoch. */
  start?: number;
  end?: number;
  width?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Shows how much of a programme has been broadcast. */
export function GalleryProgressBar({
  start,
  end,
  width = screenWidth,
  color = 'white',
  style,
}: GalleryProgressBarProps) {
  const progress = useAiredProgress(start, end, 1000);
  return (
    <View style={[styles.bar, { width }, style]}>
      <View style={[styles.filled, { width: width * progress, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 4, backgroundColor: whiteTransparent(0.2) },
  filled: { height: 4 },
});
