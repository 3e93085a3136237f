import { MixpanelTrackingSystem } from '../systems/MixpanelTrackingSystem';
import { SwrveTrackingSystem } from '../systems/SwrveTrackingSystem';
import { TrackingService } from './TrackingService';

/** The client's only tracking service. */
export const trackingService = new TrackingService([new SwrveTrackingSystem(), new MixpanelTrackingSystem()]);
