import { useEffect, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { convertTimeToOffset, hoursInMilliseconds } from '../model/timeOffsets';
import type { GridConfig } from './gridConfig';

/**
 * Returns the distance of the current time from the start of the grid, and whether the grid contains the current time.
 * The distance is updated whenever it has grown by one point.
 */
export function useNowOffset(startTime: number, { hourWidth, hoursCount }: GridConfig) {
  const xNowOffset = useSharedValue(0);
  const [showNowMarker, setShowNowMarker] = useState(false);
  useEffect(() => {
    const step = () => {
      const now = Date.now();
      xNowOffset.value = convertTimeToOffset(startTime, now, hourWidth);
      setShowNowMarker(startTime <= now && now < startTime + hoursInMilliseconds(hoursCount));
    };
    step();
    const interval = setInterval(step, hoursInMilliseconds() / hourWidth);
    return () => clearInterval(interval);
  }, [startTime, hourWidth, hoursCount, xNowOffset]);
  return { xNowOffset, showNowMarker };
}
