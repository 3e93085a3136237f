import { deviceInfo } from 'src/platform/device';
import { isIos, osName } from 'src/platform/os';
import { deviceLanguage, deviceRegion } from 'src/services/locale/localeConstants';

/** The version without the suffix of the build, as the back end expects it: "4.2.0" for "4.2.0-rc1". */
export const correctVersion = deviceInfo.appVersion.split('-')[0] ?? '';

export const CLIENT_VERSION = `${correctVersion} (${deviceInfo.buildNumber})`;

const deviceKinds: Readonly<Record<string, string>> = {
  Handset: 'mobile',
  Tablet: 'tablet',
  Tv: 'tv',
  Desktop: 'desktop',
};

export function useDeviceInfo() {
  return {
    isiOS: isIos,
    os: osName(),
    osName: deviceInfo.systemName,
    osVersion: deviceInfo.systemVersion,
    clientVersion: CLIENT_VERSION,
    deviceType: deviceKinds[deviceInfo.deviceType] ?? 'unknown',
    deviceId: deviceInfo.uniqueId,
    deviceBrand: deviceInfo.brand,
    deviceModel: deviceInfo.model,
    deviceLanguage,
    deviceRegion,
  };
}
