/*
 * Describes an LG television through Luna service requests, and takes later network changes from
 * `webOSDev`. Failures are handled in two ways: system properties fall back to empty values, while
 * the connection status and the device ID log the error and reject.
 */
import { CONNECTION, SYSTEM_EVENTS } from '../deviceConstants';
import { dispatchNetworkEvent } from '../networkEvents';
import type { ConnectionStatus, PlatformInfo } from '../platformAdapter';
import { getYearFromModel } from './webOsModel';
import { requestLunaService, type WebOsError, webOsPlatform } from './webOsPlatformLibrary';

interface SystemProperties {
  readonly modelName: string;
  readonly firmwareVersion: string;
  readonly sdkVersion: string;
  /**
   * The service may send this flag as a text, so `WebOSInfo` converts it to a boolean.
   */
  readonly UHD?: boolean | string;
}

interface NetworkResponse {
  readonly isInternetConnectionAvailable: boolean;
  readonly wifi?: { readonly state?: string; readonly ssid?: string };
}

interface DeveloperServices {
  readonly webOSDev?: {
    readonly connection: {
      getStatus(options: {
        subscribe: boolean;
        onSuccess: (response: NetworkResponse) => void;
        onFailure: (error: unknown) => void;
      }): void;
    };
  };
}

// Installs the global `webOS` object as soon as this module loads, because other scripts on the television use it.
webOsPlatform();

async function loadSystemProperties(): Promise<SystemProperties> {
  try {
    return await requestLunaService<SystemProperties>('com.webos.service.tv.systemproperty', 'getSystemInfo', {
      keys: ['modelName', 'firmwareVersion', 'sdkVersion', 'UHD'],
    });
  } catch (error) {
    const { errorCode, errorText } = error as WebOsError;
    console.error(`Failed to get system properties [${errorCode}]: ${errorText}`);
    // With these values `WebOSInfo` still resolves: the empty model name leads to a warning and
    // the year 0.
    return { modelName: '', firmwareVersion: '', sdkVersion: '', UHD: false };
  }
}

export async function WebOSInfo(): Promise<PlatformInfo> {
  // The year comes from the model name alone. In "43UP75003LF", the second letter after the screen
  // size is P, which gives 2021.
  const { modelName, firmwareVersion, sdkVersion, UHD } = await loadSystemProperties();
  return {
    manufacturer: 'LG',
    operatingSystem: `WebOs ${sdkVersion}`,
    year: getYearFromModel(modelName),
    model: modelName,
    firmwareVersion,
    UHD: UHD === undefined ? undefined : UHD === true || UHD === 'true',
  };
}

export async function WebOSConnectionStatus(): Promise<ConnectionStatus> {
  try {
    const response = await requestLunaService<NetworkResponse>('com.palm.connectionmanager', 'getStatus');
    // This test comes first, so a device without internet access is DISCONNECTED even while its
    // Wi-Fi is connected.
    if (!response.isInternetConnectionAvailable) return { connectionType: CONNECTION.DISCONNECTED, ssid: '' };
    return response.wifi?.state === 'connected'
      ? { connectionType: CONNECTION.WIFI, ssid: response.wifi.ssid ?? '' }
      : { connectionType: CONNECTION.ETHERNET, ssid: '' };
  } catch (error) {
    const { errorCode, errorText } = error as WebOsError;
    console.error('Failed to get network state', `[ ${errorCode} ]: ${errorText}`);
    // Rethrowing keeps a failed request apart from a real DISCONNECTED answer.
    throw error;
  }
}

export async function WebOSUuid(): Promise<string> {
  try {
    const { idList } = await requestLunaService<{ idList: [{ idValue: string }] }>(
      'com.webos.service.sm',
      'deviceid/getIDs',
      { idType: ['LGUDID'] },
    );
    // An empty list also ends in the catch below, because reading `idValue` of undefined throws.
    // The code and text in the log are then undefined.
    return idList[0].idValue;
  } catch (error) {
    const { errorCode, errorText } = error as WebOsError;
    console.error('Failed to get system ID information', `[${errorCode}]: ${errorText}`);
    throw error;
  }
}

/**
 * Does nothing where `webOSDev` is absent. With `subscribe` set, the success callback also runs
 * for later status changes.
 */
export const WebOSNetworkEvents = (): void =>
  (globalThis as DeveloperServices).webOSDev?.connection.getStatus({
    subscribe: true,
    // Only an explicit false counts as a disconnect, so an answer without the field is sent as a
    // connect event.
    onSuccess: ({ isInternetConnectionAvailable }) =>
      dispatchNetworkEvent(isInternetConnectionAvailable === false ? SYSTEM_EVENTS.DISCONNECT : SYSTEM_EVENTS.CONNECT),
    onFailure: (error) => console.error(`[WebOSDev] Failed to get network state: ${JSON.stringify(error)}`),
  });

/**
 * Both Wi-Fi values are fixed at 0 and no request is made for them.
 */
export const WebOSWifiFrequency = (): number => 0;
export const WebOSWifiSignalStrength = (): number => 0;
