import { deviceInfo } from 'src/platform/device';
import { isAndroid } from 'src/platform/os';

const ANDROID_15_API_LEVEL = 35;

export function isAndroid15OrAbove(): boolean {
  return isAndroid() && (deviceInfo.apiLevel ?? 0) >= ANDROID_15_API_LEVEL;
}
