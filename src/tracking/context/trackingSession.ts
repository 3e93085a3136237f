import { TimeUnit } from 'src/services/time/TimeUnit';
import { SWRVE_SESSION_END } from '../events/eventNames';
import { trackingService } from '../service/sharedTrackingService';

let sessionStartTime: number | null = null;

export function startTrackingSession(): void {
  sessionStartTime = Date.now();
}

/**
 * Reports the end of the session. Without a running session, it sends nothing and doesn't call `onEnded`. A return to
 * the app doesn't start a new session.
 */
export function endTrackingSession(onEnded?: () => void): void {
  if (sessionStartTime === null) return;
  const duration = Math.round(TimeUnit.MILLISECONDS.toSeconds(Date.now() - sessionStartTime));
  sessionStartTime = null;
  trackingService.track(SWRVE_SESSION_END, { duration });
  onEnded?.();
}
