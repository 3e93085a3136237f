import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { backgroundTransparent } from 'src/config/colors';
import type { PageStyling } from 'src/config/types';
import { linearGradient } from 'src/platform/gradient';
import { ProgressBar } from './ProgressBar';

interface OverlayProgressbarProps {
  live: boolean;
  startTime?: number;
  endTime?: number;
  pageStyle?: PageStyling;
  width: number;
  /** The watched share, 0 to 1. */
  bookmark?: number;
}

/** Shows how much of a live programme has been broadcast, or how much of any other item the user has watched. */
export const OverlayProgressbar = memo(function OverlayProgressbar({
  live,
  startTime,
  endTime,
  pageStyle,
  width,
  bookmark,
}: OverlayProgressbarProps) {
  const isLive = live && !!startTime && !!endTime;
  if (!isLive && !bookmark) return null;
  const progress = isLive ? { start: startTime, end: endTime } : { bookmark };
  return (
    <>
      <View style={styles.shade} />
      <ProgressBar {...progress} width={width} backgroundColor={pageStyle?.whiteColor} />
    </>
  );
});

const styles = StyleSheet.create({
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 40,
    pointerEvents: 'none',
    borderRadius: 4,
    opacity: 0.5,
    ...linearGradient(`0deg, ${backgroundTransparent(1)}, ${backgroundTransparent(0)}`),
  },
});
