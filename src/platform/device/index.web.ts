import { expo } from '../../../app.json';
import { isIos } from '../os';
import { randomUuid } from '../random';
import type { DeviceInfo } from './types';

export type { DeviceInfo, DeviceType } from './types';

const DEVICE_ID_KEY = 'deviceId';

/**
 * Returns the id that is stored in the browser. If the browser denies access to its storage, or has no space left, each
 * visit gets a new id.
 */
function browserId(): string {
  const created = randomUuid();
  try {
    const stored = localStorage.getItem(DEVICE_ID_KEY);
    if (stored) return stored;
    localStorage.setItem(DEVICE_ID_KEY, created);
  } catch {}
  return created;
}

/**
 * A window counts as a tablet if both its sides have at least this length, in pixels. Real tablets have at least 600.
 * The limit is lower because a small laptop must count as a tablet, too, and the browser's toolbars leave less height
 * for the page.
 */
const TABLET_SHORT_SIDE = 500;

const { innerWidth = 0, innerHeight = 0 } = globalThis;
const deviceType = Math.min(innerWidth, innerHeight) >= TABLET_SHORT_SIDE ? 'Tablet' : 'Handset';

const [, browser = 'Browser', browserVersion = ''] =
  globalThis.navigator?.userAgent?.match(/(Firefox|Edg|Chrome|Version)\/([\d.]+)/) ?? [];

export const deviceInfo: DeviceInfo = {
  brand: 'Browser',
  model: browser === 'Version' ? 'Safari' : browser,
  systemName: isIos() ? 'iOS' : 'Android',
  systemVersion: browserVersion,
  appVersion: expo.version,
  buildNumber: isIos() ? expo.ios.buildNumber : String(expo.android.versionCode),
  uniqueId: browserId(),
  deviceType,
  apiLevel: null,
  isTablet: () => deviceType === 'Tablet',
};
