/*
 * Describes an HbbTV device from its user agent, and takes the connection status from the browser.
 * Version and year are read from the text by pattern; the remaining fields are fixed.
 */
import { BrowserConnectionStatus } from '../browserAdapter';
import { hostUserAgent } from '../detectPlatform';
import type { PlatformInfo } from '../platformAdapter';

/**
 * The text is lowercased first, so a pattern must be in lower case. Its first group is the result.
 */
function findInUserAgent(pattern: RegExp): string {
  const found = pattern.exec((hostUserAgent() ?? '').toLowerCase())?.[1];
  if (found === undefined) throw new Error(`The user agent lacks ${pattern.source}`);
  return found;
}

/**
 * All three numbers are required: "HbbTV/1.5.1" gives "1.5.1", but "HbbTV/1.5" throws.
 */
const getHbbTvVersion = (): string => findInUserAgent(/hbbtv\/(\d+\.\d+\.\d+)/);

const getYearFromModel = (): string => findInUserAgent(/smarttv(\d{4})/);

/**
 * As the function is async, a missing version or year rejects the promise instead of throwing at
 * the call.
 */
export const HbbTvInfo = async (): Promise<PlatformInfo> => ({
  manufacturer: 'HbbTv',
  operatingSystem: `HbbTv ${getHbbTvVersion()}`,
  year: getYearFromModel(),
  model: 'HbbTv',
  firmwareVersion: 'HbbTv',
  UHD: 'uhd',
});

export const HbbTvConnectionStatus = BrowserConnectionStatus;

/** HbbTV devices give no information about their network. */
export const HbbTvNetworkEvents = (): void => {};
