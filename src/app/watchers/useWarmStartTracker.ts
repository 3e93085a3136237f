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
      // Drops all running timings, because they would include the time in the background. This must happen before
      // `recordStart`, or its new timing would be dropped, too.
      TimeTrackingService.resetTimerAfterBackground();
      if (isWarmStart) getLaunchTime('WarmStartTime', recordStart);
    });
    return () => {
      unsubscribe();
      TimeTrackingService.resetTimerAfterBackground();
    };
  }, []);
}
