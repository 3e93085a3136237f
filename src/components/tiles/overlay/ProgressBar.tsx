import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { whiteTransparent } from 'src/config/colors';
import { heightPercentageToDP, widthPercentageToDP } from 'src/platform/screen/scaling';
import { getInitialProgress } from 'src/services/content/progress';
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
  return bookmark ? <Track {...bar} progress={Math.min(bookmark, 1)} /> : <LiveBar {...bar} />;
}

/**
 * Moves by whole points, and without an animation. A bar moves so slowly that nobody would see the difference, but for
 * each frame of an animation, a phone renders the whole screen again.
 */
function LiveBar({ start, end, frequency = 5000, ...bar }: Omit<ProgressBarProps, 'bookmark'>) {
  const points = bar.width - 2 * inset;
  const [filled, setFilled] = useState(() => Math.round(points * getInitialProgress(start, end)));
  const isFocused = useNavigationFocused();
  useEffect(() => {
    if (!isFocused || !start || !end) return;
    const subscription = ticker$(frequency).subscribe(() =>
      setFilled(Math.round(points * getInitialProgress(start, end))),
    );
    return () => subscription.unsubscribe();
  }, [isFocused, start, end, frequency, points]);
  return <Track {...bar} progress={filled / points} />;
}

interface TrackProps {
  width: number;
  backgroundColor?: string;
  progress: number;
}

const Track = ({ width, backgroundColor, progress }: TrackProps) => (
  <View style={[styles.track, { width: width - 2 * inset }]}>
    <View style={[styles.filled, { width: `${progress * 100}%`, backgroundColor }]} />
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
