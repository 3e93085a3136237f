import { prevStateRef } from 'src/services/navigation/navigation';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from './TimeTrackingService';
import type { TimingContext } from './timings';

/** Ends the timing of the app's start. Call this when the first picture of a page is visible. */
export function endStartUpTiming(extraData?: TimingContext): void {
  const isWarmStart = prevStateRef.current === 'background';
  TimeTrackingService.stopTrackTime(
    EventName.APP_STARTUP,
    extraData,
    isWarmStart ? NewRelicKPIKeys.APP_STARTUP_WARM_START : NewRelicKPIKeys.APP_STARTUP_COLDSTART_LOGGED_IN,
  );
}
