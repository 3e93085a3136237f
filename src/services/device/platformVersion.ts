import { deviceInfo } from 'src/platform/device';
import { isAndroid, isBrowser, isIos } from 'src/platform/os';

export { isAndroid, isIos as isiOS };

const ANDROID_15_API_LEVEL = 35;

export function isAndroid15OrAbove(): boolean {
  return isAndroid() && !isBrowser() && Number(deviceInfo.apiLevel) >= ANDROID_15_API_LEVEL;
}
