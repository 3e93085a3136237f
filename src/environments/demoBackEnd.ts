/**
 * What stands in for the addresses and keys of a build without a back end of its own. Whoever names a back end must name
 * the rest, too (`tools/settings`): such a build carries nothing of the demo.
 */
const isDemo = !process.env.EXPO_PUBLIC_PROD_BACK_END_URL;

/** In a browser the demo back end serves the page itself; a phone reaches it at the address the build names. */
const origin = isDemo
  ? process.env.EXPO_PUBLIC_DEMO_ORIGIN || globalThis.window?.location?.origin || 'http://localhost:8080'
  : '';

export const demoUrl = (path = ''): string => (isDemo ? origin + path : '');

export const demoKey = (name: string): string => (isDemo ? `demo-${name}` : '');
