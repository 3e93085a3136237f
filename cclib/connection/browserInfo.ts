/*
 * Works out a browser's family from its user agent and from global variables that only certain
 * engines define. The result becomes the `model` of the platform information, whose other fields
 * are constants.
 */
import { hostUserAgent } from './detectPlatform';
import type { PlatformInfo } from './platformAdapter';

interface BrowserGlobals {
  readonly CSS?: unknown;
  readonly HTMLElement?: unknown;
  readonly InstallTrigger?: unknown;
  readonly MSStream?: unknown;
  readonly chrome?: { readonly webstore?: unknown; readonly runtime?: unknown };
  readonly opera?: unknown;
  readonly opr?: { readonly addons?: unknown };
  readonly safari?: { readonly pushNotification?: unknown };
}

function browserFamily(agent: string, host: BrowserGlobals): string {
  const isChrome = Boolean(host.chrome?.webstore || host.chrome?.runtime);
  const isOpera = Boolean(host.opr?.addons || host.opera) || agent.includes(' OPR/');
  const isWebKit = agent.includes('WebKit') && !agent.includes('Edge') && !host.MSStream;
  // A missing global becomes the text "undefined", which matches neither of these tests.
  const isSafari =
    /constructor/i.test(String(host.HTMLElement)) ||
    String(host.safari?.pushNotification) === '[object SafariRemoteNotification]';

  // The order matters, because the user agent of several browsers also contains the names of others. The first match
  // counts.
  const families: [isFamily: boolean, name: string][] = [
    [isOpera && isChrome && Boolean(host.CSS), 'BLINK'],
    [agent.includes('Edg'), 'EDGE-CHROMIUM'],
    [isSafari, 'SAFARI'],
    [Boolean(host.InstallTrigger), 'FIREFOX'],
    [isOpera, 'OPERA'],
    [isChrome, 'CHROME'],
    [isWebKit, 'WEBKIT'],
  ];
  // For example, an agent with " OPR/" gives "BLINK" if `chrome.runtime` and `CSS` exist, but
  // "OPERA" if `chrome` is missing. If nothing matches, the family is "N/A".
  return families.find(([isFamily]) => isFamily)?.[1] ?? 'N/A';
}

export async function BrowserInfo(): Promise<PlatformInfo> {
  const agent = hostUserAgent();
  // Since the function is async, callers get a rejected promise. An empty user agent passes this
  // check.
  if (agent === undefined) throw new Error('The browser names no user agent');
  return {
    manufacturer: 'N/A',
    operatingSystem: 'N/A',
    year: 0,
    model: browserFamily(agent, globalThis as BrowserGlobals),
    firmwareVersion: 'N/A',
    UHD: true,
  };
}
