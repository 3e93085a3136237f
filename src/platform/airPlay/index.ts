import { nativeModule } from '../nativeModule';
import { externalPlayback } from './externalPlayback';
import type { AirPlay } from './types';

interface RoutePicker {
  showRoutePicker(options: { prioritizesVideoDevices: boolean }): Promise<void>;
}

/** The native side of `react-airplay`, which only iOS has: without it, the library's own JavaScript fails to load. */
const routePicker = nativeModule<RoutePicker>('RARoutePickerContext');

export const airPlay: AirPlay = {
  isAvailable: routePicker !== null,
  isConnected: externalPlayback.isActive,
  subscribe: externalPlayback.subscribe,
  showRoutePicker() {
    // Where it doesn't open, the system's control centre still offers AirPlay.
    routePicker?.showRoutePicker({ prioritizesVideoDevices: true }).catch(() => {});
  },
};
