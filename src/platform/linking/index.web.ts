import { pageParameter } from '../browser/pageParameter';
import { isSafeToOpen } from './isSafeToOpen';
import { openOnce } from './openOnce';
import type { LinkingService } from './types';

const APP_SCHEME = 'tavorin://';

/** Dispatch this event with `{detail: {url}}` to simulate a link that arrives while the client runs. */
const LINK_EVENT = 'tavorin:link';

export const { getInitialUrl, onUrl, openUrl }: LinkingService = {
  // In a browser, the parameter `?link=tavorin://…` simulates the link that launched the client. The page's own address
  // doesn't count as a link.
  async getInitialUrl() {
    const link = pageParameter('link');
    return link?.startsWith(APP_SCHEME) ? link : null;
  },

  onUrl(listener) {
    const onEvent = (event: Event) => {
      const url = (event as CustomEvent<{ url?: unknown } | null>).detail?.url;
      if (typeof url === 'string') listener(url);
    };
    globalThis.addEventListener?.(LINK_EVENT, onEvent);
    return () => globalThis.removeEventListener?.(LINK_EVENT, onEvent);
  },

  openUrl: openOnce(async (url) => {
    // Only web addresses are allowed. If the address is for an app, the browser doesn't report whether an app has
    // opened it. If it is an Android application id, the browser takes it for a path on the client's own site.
    if (!isSafeToOpen(url) || !/^\s*https?:\/\//i.test(url)) throw new Error('The browser opens web addresses only');
    globalThis.open(url, '_blank', 'noopener,noreferrer');
  }),
};
