import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import type { EnvConfiguration } from 'src/environments/types';
import { deviceInfo } from 'src/platform/device';
import { osName } from 'src/platform/os';
import { selectEnvConfig } from 'src/store/config/selectors';
import { setNielsenIdAction } from 'src/store/player/actions';
import { selectPlayerConfig } from 'src/store/player/selectors';
import type { StoreState } from 'src/store/state';
import { selectMeasurementSystem, selectUserCountryCode } from 'src/store/user/selectors';
import { isMeasured } from './nielsenMetadata';
import type { Player } from './player';

/** Whether the user's country measures its audience, and the user allows it. */
export const isMeasurementAllowed = (state: StoreState): boolean =>
  isMeasured(selectUserCountryCode(state)) && !!selectMeasurementSystem(state)?.enabled;

/** Returns the key that identifies the app to the audience measurement of a country. */
function keyOf(env: EnvConfiguration, countryCode: string): string | undefined {
  const name = `NIELSEN_${osName().toUpperCase()}_${countryCode.toUpperCase()}_KEY`;
  return (env as unknown as Record<string, string | undefined>)[name];
}

/**
 * Starts the audience measurement if it is allowed. This happens only once while the app runs: the store keeps the
 * id of the created instance, which all later players use.
 */
export function createNielsenInstance({ ports: { audience, store }, state }: Player): (() => void) | undefined {
  const storeState = store.getState();
  if (!isMeasurementAllowed(storeState) || selectPlayerConfig(storeState).nielsenId || !state.currentItem) {
    return undefined;
  }
  const stopListening = audience.onInstanceReady((id) => {
    stopListening();
    store.dispatch(setNielsenIdAction(id));
  });
  audience.createInstance({
    appid: keyOf(selectEnvConfig(storeState), selectUserCountryCode(storeState)),
    appname: 'Tavorin',
    hem_unknown: bytesToHex(md5(utf8ToBytes(deviceInfo.uniqueId))),
    nol_devDebug: 'DEBUG',
    enableFpid: 'true',
  });
  return stopListening;
}
