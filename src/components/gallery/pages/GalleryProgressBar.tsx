import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { whiteTransparent } from 'src/config/colors';
import { screenWidth } from 'src/platform/screen/scaling';
import { getInitialProgress } from 'src/services/content/progress';
import { ticker$ } from 'src/services/time/ticker';

interface GalleryProgressBarProps {
  /** Seconds since the epoch. */
  start?: number;
  end?: number;
  width?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** How far a programme has come. */
export function GalleryProgressBar({
  start = 0,
  end = 0,
  width = screenWidth,
  color = 'white',
  style,
}: GalleryProgressBarProps) {
  const [share, setShare] = useState(0);
  useEffect(() => {
    const subscription = ticker$(1000).subscribe(() => setShare(getInitialProgress(start, end)));
    return () => subscription.unsubscribe();
  }, [start, end]);
  return (
    <View style={[styles.bar, { width }, style]}>
      <View style={[styles.filled, { width: width * share, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 4, backgroundColor: whiteTransparent(0.2) },
  filled: { height: 4 },
});
