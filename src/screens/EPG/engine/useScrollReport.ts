import { type SharedValue, useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { DataRequester } from './DataRequester';

/**
 * Calls `onScroll` for each change of an offset. It also restarts the timer after which `requester` preloads more
 * programmes, so that nothing is preloaded while the user scrolls.
 */
export function useScrollReport(
  offset: SharedValue<number>,
  onScroll: ((offset: number) => void) | undefined,
  requester: DataRequester,
) {
  const report = useStableCallback((value: number) => {
    onScroll?.(value);
    requester.resetIdleTimer();
  });
  useAnimatedReaction(
    () => offset.value,
    (now, before) => {
      // At the first run, there is no earlier value. The guide may already have scrolled to the current time, so every
      // offset other than 0 is reported.
      if (now !== (before ?? 0)) scheduleOnRN(report, now);
    },
  );
}
