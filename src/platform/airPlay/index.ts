import { nativeModule } from '../nativeModule';
import { externalPlayback } from './externalPlayback';
import type { AirPlay } from './types';

interface RoutePicker {
  showRoutePicker(options: { prioritizesVideoDevices: boolean }): Promise<void>;
}

/**
 * The native module of `react-airplay`, which exists on iOS only. We call it directly, because the library's own
 * JavaScript fails to load without it.
 */
const routePicker = nativeModule<RoutePicker>('RARoutePickerContext');

export const airPlay: AirPlay = {
  isAvailable: routePicker !== null,
  isConnected: externalPlayback.isActive,
  subscribe: externalPlayback.subscribe,
  showRoutePicker() {
    // If the list of receivers doesn't open, the user can still choose one in the system's Control Center.
    routePicker?.showRoutePicker({ prioritizesVideoDevices: true }).catch(() => {});
  },
};
