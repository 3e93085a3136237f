import { prevStateRef } from 'src/services/navigation/navigation';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from './TimeTrackingService';
import type { TimingContext } from './timings';

/** The first picture of a page ends what the user waited for since the launch. */
export function endStartUpTiming(extraData?: TimingContext): void {
  const isWarmStart = prevStateRef.current === 'background';
  TimeTrackingService.stopTrackTime(
    EventName.APP_STARTUP,
    extraData,
    isWarmStart ? NewRelicKPIKeys.APP_STARTUP_WARM_START : NewRelicKPIKeys.APP_STARTUP_COLDSTART_LOGGED_IN,
  );
}
