import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';

/** Measures a start from the launch time that the platform has recorded. `launchTime` is empty if there is none. */
export function recordStart(launchTime: string) {
  if (launchTime) TimeTrackingService.startupTrackTime(Number.parseInt(launchTime, 10));
}
