/*
 * Maps the user agent to a `Device` by searching it for names, ignoring case.
 */
import { DEVICES, type Device } from './deviceConstants';

export const hostUserAgent = (): string | undefined => globalThis.navigator?.userAgent;

export function detectPlatform(userAgent = 'n/a'): Device {
  const agent = userAgent.toLowerCase();
  const names = (text: string) => agent.includes(text);
  if ((names('web0s') || names('webos')) && names('smarttv')) return DEVICES.WEBOS;
  // Has to come before Tizen, because "HbbTV/1.4.1 (Tizen)" contains both names.
  if (names('hbbtv')) return DEVICES.HBBTV;
  if (names('tizen')) return DEVICES.TIZEN;
  if (names('vidaa')) return DEVICES.VIDAA;
  return names('sagemcom') ? DEVICES.SAGEMCOM : DEVICES.BROWSER;
}
