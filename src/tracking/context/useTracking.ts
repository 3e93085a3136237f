import { ALLOWED_TRACKING_EVENTS } from '../events/eventNames';
import type { Track } from '../events/types';
import { trackingService } from '../service/sharedTrackingService';

/** One function for all screens and all times, so that no effect runs again for its sake. */
const trackAllowed: Track = (event, ...details) => {
  if (trackingService.isInitialized && ALLOWED_TRACKING_EVENTS.includes(event)) {
    trackingService.track(event, ...details);
  }
};

/** Sends an event at once; it is lost while the tracking systems are not started. */
export const useTracking = (): Track => trackAllowed;
