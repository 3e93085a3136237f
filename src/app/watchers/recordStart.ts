import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';

/** Times a start from the moment that the platform noted; an empty text when it noted none. */
export function recordStart(launchTime: string) {
  if (launchTime) TimeTrackingService.startupTrackTime(Number.parseInt(launchTime, 10));
}
