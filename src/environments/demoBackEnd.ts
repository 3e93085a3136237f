/**
 * True if this build has no back end of its own. It then uses the addresses and keys of the demo. A build that names a
 * back end must also name all other services, so that it uses nothing of the demo. `tools/settings` checks this.
 */
const isDemo = !process.env.EXPO_PUBLIC_PROD_BACK_END_URL;

/**
 * In a browser, the demo back end has the address of the page, also with live reload. A phone uses the address in the
 * build's settings.
 */
const origin = isDemo
  ? globalThis.window?.location?.origin || process.env.EXPO_PUBLIC_DEMO_ORIGIN || 'http://localhost:8080'
  : '';

export const demoUrl = (path = ''): string => (isDemo ? origin + path : '');

export const demoKey = (name: string): string => (isDemo ? `demo-${name}` : '');
