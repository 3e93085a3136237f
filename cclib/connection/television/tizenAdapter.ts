/*
 * Describes a Samsung television through the global `webapis` object. `TizenInfo` loads the script
 * that provides it if product info or network is missing, then waits for the product info.
 * `TizenConnectionStatus` and `TizenUuid` neither load nor wait, so they need those APIs to be
 * present already. The functions for the Wi-Fi values and the device level return a fallback
 * instead of failing.
 */
import { hostUserAgent } from '../detectPlatform';
import { CONNECTION, SYSTEM_EVENTS } from '../deviceConstants';
import { dispatchNetworkEvent } from '../networkEvents';
import type { ConnectionStatus, PlatformInfo } from '../platformAdapter';
import { type DeviceLevel, deviceLevels } from './deviceLevels';
import { checkApi, loadTizenScript, tizenWebApis } from './tizenWebApis';

/**
 * The minor version is optional: "Tizen 6.5" gives "6.5" and "Tizen 4" gives "4". Without a match
 * it throws, which makes `TizenInfo` reject.
 */
function getTizenVersion(): string {
  const version = /tizen\s(\s*\d+(?:\.\d+)?)/i.exec(hostUserAgent() ?? '')?.[1];
  if (version === undefined) throw new Error('The user agent lacks the version of Tizen');
  return version;
}

/**
 * Returns the year of a television. Its model code starts with the last two digits of the year. If the code starts with
 * a letter instead, the result is 20, which is not a year.
 */
function getYearFromModel(modelCode: string): number {
  console.log('Tizen.getYearFromModel()', modelCode);
  return Number.parseInt(`20${modelCode.slice(0, 2)}`, 10);
}

/** Switches the player to 4K if the panel supports it, and returns true if that has worked. */
function enableUhd(): boolean | undefined {
  try {
    const apis = tizenWebApis();
    // Undefined means that there is no product info or no UHD panel. It differs from false, which
    // means that a call threw an error.
    if (!apis?.productinfo?.isUdPanelSupported()) return undefined;
    apis.avplay?.setStreamingProperty('SET_MODE_4K', 'TRUE');
    return true;
  } catch {
    return false;
  }
}

export async function TizenInfo(): Promise<PlatformInfo> {
  const apis = tizenWebApis();
  // A script that fails to load rejects here, before any product info is read.
  if (!apis?.productinfo || !apis.network) await loadTizenScript();
  const productInfo = await checkApi('productinfo');
  return {
    UHD: enableUhd(),
    manufacturer: 'Samsung',
    operatingSystem: `Tizen ${getTizenVersion()}`,
    year: getYearFromModel(productInfo.getModelCode()),
    model: productInfo.getRealModel(),
    firmwareVersion: productInfo.getFirmware(),
  };
}

export async function TizenConnectionStatus(): Promise<ConnectionStatus> {
  const network = tizenWebApis()!.network!;
  // The device supplies the constants, so the active type is compared with them and not with fixed
  // numbers.
  const { DISCONNECTED, WIFI } = network.NetworkActiveConnectionType;
  const active = network.getActiveConnectionType();
  if (active === WIFI) return { connectionType: CONNECTION.WIFI, ssid: network.getWiFiSsid() };
  // Every active type other than WIFI and DISCONNECTED counts as ETHERNET.
  return { connectionType: active === DISCONNECTED ? CONNECTION.DISCONNECTED : CONNECTION.ETHERNET, ssid: '' };
}

export const TizenUuid = async (): Promise<string> => tizenWebApis()!.productinfo!.getDuid();

export function TizenNetworkEvents(): void {
  // Waits for the API in the background, so the caller returns at once. If it never appears, the
  // only effect is a warning. Each state other than GATEWAY_DISCONNECTED is sent as a connect
  // event.
  checkApi('network').then(
    (network) =>
      network.addNetworkStateChangeListener?.((state) =>
        dispatchNetworkEvent(
          state === network.NetworkState.GATEWAY_DISCONNECTED ? SYSTEM_EVENTS.DISCONNECT : SYSTEM_EVENTS.CONNECT,
        ),
      ),
    () => console.warn('[Tizen] No network events'),
  );
}

export const TizenWifiFrequency = (): Promise<number | null> =>
  new Promise((resolve) => {
    try {
      const network = tizenWebApis()?.network;
      if (network?.getWifiFrequency) {
        // Null stands for an unknown frequency. A missing function, an error callback and an
        // exception all end in it, so callers need no rejection handler for these cases.
        network.getWifiFrequency(resolve, () => resolve(null));
      } else {
        resolve(null);
      }
    } catch {
      resolve(null);
    }
  });

export async function TizenWifiSignalStrength(): Promise<number> {
  try {
    // A missing API gives undefined, which `Number` turns into `NaN`, and so into level 1.
    const level = Number(tizenWebApis()?.network?.getWiFiSignalStrengthLevel?.());
    // Keeps the level within 1 to 5: 0 becomes 1, and 7 becomes 5.
    return Number.isNaN(level) ? 1 : Math.min(5, Math.max(1, level));
  } catch {
    return 1;
  }
}

/**
 * Model codes with neither word count as HIGH. So does a missing API: the property access throws,
 * and the catch returns HIGH.
 */
export function getTizenDeviceLevel(): DeviceLevel {
  try {
    const modelCode = tizenWebApis()!.productinfo!.getModelCode().toLowerCase();
    if (modelCode.includes('basic')) return deviceLevels.LOW;
    return modelCode.includes('standard') ? deviceLevels.MID : deviceLevels.HIGH;
  } catch {
    return deviceLevels.HIGH;
  }
}
