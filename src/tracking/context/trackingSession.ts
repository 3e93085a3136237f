import { TimeUnit } from 'src/services/time/TimeUnit';
import { SWRVE_SESSION_END } from '../events/eventNames';
import { trackingService } from '../service/sharedTrackingService';

let sessionStartTime: number | null = null;

export function startTrackingSession(): void {
  sessionStartTime = Date.now();
}

/**
 * Reports the end of the session, if one is running. The session already ends when the app goes to the background, and a
 * return to the app doesn't start a new one.
 */
export function endTrackingSession(): void {
  if (sessionStartTime === null) return;
  const duration = Math.round(TimeUnit.MILLISECONDS.toSeconds(Date.now() - sessionStartTime));
  sessionStartTime = null;
  trackingService.track(SWRVE_SESSION_END, { duration });
}
