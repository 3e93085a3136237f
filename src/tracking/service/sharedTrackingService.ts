import { MixpanelTrackingSystem } from '../systems/MixpanelTrackingSystem';
import { SwrveTrackingSystem } from '../systems/SwrveTrackingSystem';
import { TrackingService } from './TrackingService';

/** The one service of this run. */
export const trackingService = new TrackingService([new SwrveTrackingSystem(), new MixpanelTrackingSystem()]);
