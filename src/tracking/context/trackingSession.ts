import { TimeUnit } from 'src/services/time/TimeUnit';
import { SWRVE_SESSION_END } from '../events/eventNames';
import { trackingService } from '../service/sharedTrackingService';

let sessionStartTime: number | null = null;

export function startTrackingSession(): void {
  sessionStartTime = Date.now();
}

/** Without an open session nothing is sent and `onEnded` is not called. Coming back to the client opens none. */
export function endTrackingSession(onEnded?: () => void): void {
  if (sessionStartTime === null) return;
  const duration = Math.round(TimeUnit.MILLISECONDS.toSeconds(Date.now() - sessionStartTime));
  sessionStartTime = null;
  trackingService.track(SWRVE_SESSION_END, { duration });
  onEnded?.();
}
