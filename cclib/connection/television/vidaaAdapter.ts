/*
 * Describes a Vidaa television through the global `Hisense_` functions of the device. Two tables
 * translate its chipset into a year and its network type into a connection type.
 */
import { CONNECTION } from '../deviceConstants';
import type { ConnectionStatus, PlatformInfo } from '../platformAdapter';

interface VidaaGlobals {
  Hisense_GetBrand(): string;
  Hisense_GetOSVersion(): string;
  Hisense_GetChipSetName(): string;
  Hisense_GetModelName(): string;
  Hisense_GetFirmWareVersion(): string;
  Hisense_Get4KSupportState(): boolean;
  Hisense_GetDeviceID(): string;
  Hisense_GetNetType(): string;
}

/**
 * Only the global object is kept here. The functions are looked up at each call, so the module
 * also loads on hosts that lack them.
 */
const host = globalThis as unknown as VidaaGlobals;

const YEAR_BY_CHIPSET = new Map([
  ['MSD6886', 2020],
  ['NT72671', 2021],
  ['MT9602', 2021],
  ['MT9900', 2022],
  ['MT9618', 2023],
]);

/**
 * The name must match exactly: "MT9602" gives 2021. An unlisted chipset logs a warning and gives
 * 0, which stands for an unknown year.
 */
export function getYearByChipset(chipset: string): number {
  const year = YEAR_BY_CHIPSET.get(chipset);
  if (year === undefined) console.warn('Unknown VIDAA YEAR!!!');
  return year ?? 0;
}

/**
 * A missing device function rejects the promise, whereas `VidaaUuid` throws directly.
 */
export const VidaaInfo = async (): Promise<PlatformInfo> => ({
  manufacturer: host.Hisense_GetBrand(),
  operatingSystem: `Vidaa ${host.Hisense_GetOSVersion()}`,
  year: getYearByChipset(host.Hisense_GetChipSetName()),
  model: host.Hisense_GetModelName(),
  firmwareVersion: host.Hisense_GetFirmWareVersion(),
  UHD: host.Hisense_Get4KSupportState(),
});

export const VidaaUuid = (): string => host.Hisense_GetDeviceID();

/**
 * The keys are case-sensitive. A type that isn't listed becomes UNKNOWN, not DISCONNECTED.
 */
const CONNECTION_BY_NET_TYPE = new Map<string, string>([
  ['OFF', CONNECTION.DISCONNECTED],
  ['wireless', CONNECTION.WIFI],
  ['wired', CONNECTION.ETHERNET],
]);

export const VidaaConnectionStatus = async (): Promise<ConnectionStatus> => ({
  connectionType: CONNECTION_BY_NET_TYPE.get(host.Hisense_GetNetType()) ?? CONNECTION.UNKNOWN,
  ssid: '',
});

/** Vidaa devices give no information about their network. */
export const VidaaNetworkEvents = (): void => {};

/**
 * Both Wi-Fi values are constants, so 0 says nothing about the actual network.
 */
export const VidaaWifiFrequency = (): number => 0;
export const VidaaWifiSignalStrength = (): number => 0;
