import * as Application from 'expo-application';
import * as Device from 'expo-device';
import * as SecureStore from 'expo-secure-store';
import { warn } from '../logger';
import { isIos } from '../os';
import { randomUuid } from '../random';
import type { DeviceInfo, DeviceType } from './types';

export type { DeviceInfo, DeviceType } from './types';

const DEVICE_ID_KEY = 'ownDeviceId';
/** Earlier versions stored the id under this key, from which a backup copied it to other phones. */
const FORMER_DEVICE_ID_KEY = 'deviceId';

/**
 * Returns an id that we create ourselves and store in the keychain, where it even survives a new installation of the
 * app. We can't use iOS's own identifier: it can only be read asynchronously, and `deviceInfo` needs the id at once.
 */
function iosDeviceId(): string {
  const stored = SecureStore.getItem(DEVICE_ID_KEY);
  if (stored) return stored;
  const id = SecureStore.getItem(FORMER_DEVICE_ID_KEY) ?? randomUuid();
  // Needs a new key: if the key exists, `setItem` only changes the value, and the item could still leave this phone.
  SecureStore.setItem(DEVICE_ID_KEY, id, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });
  SecureStore.deleteItemAsync(FORMER_DEVICE_ID_KEY).catch((error) => warn('iosDeviceId', error));
  return id;
}

const DEVICE_TYPES: Partial<Record<Device.DeviceType, DeviceType>> = {
  [Device.DeviceType.PHONE]: 'Handset',
  [Device.DeviceType.TABLET]: 'Tablet',
  [Device.DeviceType.TV]: 'Tv',
  [Device.DeviceType.DESKTOP]: 'Desktop',
};
const deviceType = (Device.deviceType !== null && DEVICE_TYPES[Device.deviceType]) || 'unknown';

export const deviceInfo: DeviceInfo = {
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  // Android's name is fixed, because on many devices `Device.osName` is the fingerprint of the manufacturer's build
  // instead.
  systemName: isIos() ? (Device.osName ?? '') : 'Android',
  systemVersion: Device.osVersion ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  uniqueId: isIos() ? iosDeviceId() : Application.getAndroidId(),
  deviceType,
  apiLevel: Device.platformApiLevel,
  isTablet: () => deviceType === 'Tablet',
};
