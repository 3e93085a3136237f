import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import type { DataRequester } from './DataRequester';

/**
 * Calls `onScroll` for each change of an offset. It also restarts the idle timer, so that nothing is preloaded while
 * the user scrolls.
 */
export function useScrollReport(
  offset: SharedValue<number>,
  onScroll: ((offset: number) => void) | undefined,
  requester: DataRequester,
) {
  const report = useLatestFunction((value: number) => {
    onScroll?.(value);
    requester.resetIdleTimer();
  });
  useAnimatedReaction(
    () => offset.value,
    (now, before) => {
      // The guide may have scrolled to the present before this runs for the first time.
      if (now !== (before ?? 0)) scheduleOnRN(report, now);
    },
  );
}
