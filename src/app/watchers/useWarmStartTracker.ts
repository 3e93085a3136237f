import { useEffect } from 'react';
import { appState } from 'src/platform/appState';
import { getLaunchTime } from 'src/platform/launchTime';
import { prevStateRef } from 'src/services/navigation/navigation';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { recordStart } from './recordStart';

/** Measures each return from the background like a start. */
export function useWarmStartTracker() {
  useEffect(() => {
    let lastState = appState.current();
    const unsubscribe = appState.subscribe((state) => {
      if (state === lastState) return;
      const isWarmStart = lastState === 'background' && state === 'active';
      prevStateRef.current = lastState;
      lastState = state;
      // Drop the timings that began before this change, because they no longer count. This has to happen before
      // `recordStart`, whose new timing would otherwise be dropped, too.
      TimeTrackingService.resetTimerAfterBackground();
      if (isWarmStart) getLaunchTime('WarmStartTime', recordStart);
    });
    return () => {
      unsubscribe();
      TimeTrackingService.resetTimerAfterBackground();
    };
  }, []);
}
