import { ALLOWED_TRACKING_EVENTS } from '../events/eventNames';
import type { Track } from '../events/types';
import { trackingService } from '../service/sharedTrackingService';

/** All screens share this one function. It never changes, so it doesn't make effects run again. */
const trackAllowed: Track = (event, ...details) => {
  if (trackingService.isInitialized && ALLOWED_TRACKING_EVENTS.includes(event)) {
    trackingService.track(event, ...details);
  }
};

/** Returns a function that sends an event at once. The event is lost if the tracking systems haven't started. */
export const useTracking = (): Track => trackAllowed;
