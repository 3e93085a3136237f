export type DeviceType = 'Handset' | 'Tablet' | 'Tv' | 'Desktop' | 'unknown';

export interface DeviceInfo {
  brand: string;
  model: string;
  systemName: string;
  systemVersion: string;
  appVersion: string;
  buildNumber: string;
  /** The same for every run of the client on this device. */
  uniqueId: string;
  deviceType: DeviceType;
  /** Android's API level; null elsewhere. */
  apiLevel: number | null;
  isTablet(): boolean;
}
