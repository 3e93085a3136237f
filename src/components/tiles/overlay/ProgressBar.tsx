import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { whiteTransparent } from 'src/config/colors';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { calculateProgress, getInitialProgress } from 'src/services/content/progress';
import { useNavigationFocused } from 'src/services/navigation/useNavigationFocused';
import { ticker$ } from 'src/services/time/ticker';

interface ProgressBarProps {
  /** The tile's width. */
  width: number;
  /**
   * The start and the end of the broadcast, in seconds since the epoch. The bar shows how much of it is over, and moves
   * with the clock.
   */
  start?: number;
  end?: number;
  /**
   * The share that the user has watched, from 0 to 1. If it is set, the bar shows this share and ignores `start` and
   * `end`.
   */
  bookmark?: number;
  backgroundColor?: string;
  /** The time between two movements, in milliseconds. */
  frequency?: number;
}

/** A thin bar along a tile's lower edge. */
export function ProgressBar({ bookmark, ...bar }: ProgressBarProps) {
  return bookmark ? <Track {...bar} share={Math.min(bookmark, 1)} /> : <LiveBar {...bar} />;
}

function LiveBar({ start, end, frequency = 5000, ...bar }: Omit<ProgressBarProps, 'bookmark'>) {
  const [share, setShare] = useState(() => getInitialProgress(start, end));
  const isFocused = useNavigationFocused();
  useEffect(() => {
    if (!isFocused || !start || !end) return;
    const subscription = ticker$(frequency).subscribe(() => {
      const elapsed = calculateProgress(start, end);
      if (elapsed > 0 && elapsed <= 1) setShare(elapsed);
    });
    return () => subscription.unsubscribe();
  }, [isFocused, start, end, frequency]);
  return <Track {...bar} share={share} moveMs={0.8 * frequency} />;
}

interface TrackProps {
  width: number;
  backgroundColor?: string;
  share: number;
  moveMs?: number;
}

const Track = ({ width, backgroundColor, share, moveMs = 0 }: TrackProps) => (
  <View style={[styles.track, { width: width - 2 * inset }]}>
    <Animated.View
      style={{
        width: `${share * 100}%`,
        transitionProperty: 'width',
        transitionDuration: moveMs,
        transitionTimingFunction: 'linear',
      }}
    >
      {/* The colour is on an inner view because it comes from the configuration: an animated view throws if it can't
         parse a colour. */}
      <View style={[styles.filled, { backgroundColor }]} />
    </Animated.View>
  </View>
);

const inset = widthPercentageToDP(8);
const height = heightPercentageToDP(4);

const styles = StyleSheet.create({
  track: {
    position: 'absolute',
    left: inset,
    bottom: heightPercentageToDP(8),
    height,
    borderRadius: 2,
    pointerEvents: 'none',
    backgroundColor: whiteTransparent(0.2),
  },
  filled: { height, borderRadius: 2 },
});
