import { externalPlayback } from './externalPlayback';
import type { AirPlay } from './types';

/** No client of the route picker is part of the build: the system's control centre still offers AirPlay. */
export const airPlay: AirPlay = {
  isAvailable: false,
  isConnected: externalPlayback.isActive,
  subscribe: externalPlayback.subscribe,
  showRoutePicker: () => {},
};
