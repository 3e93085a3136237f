import { nativeModule } from '../nativeModule';
import { externalPlayback } from './externalPlayback';
import type { AirPlay } from './types';

interface RoutePicker {
  showRoutePicker(options: { prioritizesVideoDevices: boolean }): Promise<void>;
}

/**
 * The native module of `react-airplay`. Only iOS has it. The library's own JavaScript needs the module to load, so
 * importing it would fail on Android. That is why we call the module directly.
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
