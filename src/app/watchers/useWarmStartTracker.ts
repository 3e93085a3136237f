import { useEffect } from 'react';
import { appState } from 'src/platform/appState';
import { getLaunchTime } from 'src/platform/launchTime';
import { prevStateRef } from 'src/services/navigation/navigation';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { recordStart } from './recordStart';

/** Times each return from the background like a start. */
export function useWarmStartTracker() {
  useEffect(() => {
    let lastState = appState.current();
    const unsubscribe = appState.subscribe((state) => {
      if (state === lastState) return;
      const isWarmStart = lastState === 'background' && state === 'active';
      prevStateRef.current = lastState;
      lastState = state;
      // Before the launch time arrives: it begins the only timing that counts from here on.
      TimeTrackingService.resetTimerAfterBackground();
      if (isWarmStart) getLaunchTime('WarmStartTime', recordStart);
    });
    return () => {
      unsubscribe();
      TimeTrackingService.resetTimerAfterBackground();
    };
  }, []);
}
