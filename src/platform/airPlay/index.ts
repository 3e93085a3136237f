import { nativeModule } from '../nativeModule';
import { externalPlayback } from './externalPlayback';
import type { AirPlay } from './types';

interface RoutePicker {
  showRoutePicker(options: { prioritizesVideoDevices: boolean }): Promise<void>;
}

/**
 * The native module of `react-airplay`, or null on Android. We call it directly instead of importing the library,
 * because the library's JavaScript fails to load without this module.
 */
const routePicker = nativeModule<RoutePicker>('RARoutePickerContext');

export const airPlay: AirPlay = {
  isAvailable: routePicker !== null,
  isConnected: externalPlayback.isActive,
  subscribe: externalPlayback.subscribe,
  showRoutePicker() {
    // The error is ignored: if the list of receivers doesn't open, the user can still choose one in the system's
    // Control Center.
    routePicker?.showRoutePicker({ prioritizesVideoDevices: true }).catch(() => {});
  },
};
