/**
 * The addresses and keys for a build without a back end of its own. If a build names a back end, it must name all other
 * services, too (`tools/settings` checks this), so that it contains nothing of the demo.
 */
const isDemo = !process.env.EXPO_PUBLIC_PROD_BACK_END_URL;

/**
 * In a browser, the demo back end also serves the page, so its address is that of the page. A phone uses the address in
 * the build's settings.
 */
const origin = isDemo
  ? process.env.EXPO_PUBLIC_DEMO_ORIGIN || globalThis.window?.location?.origin || 'http://localhost:8080'
  : '';

export const demoUrl = (path = ''): string => (isDemo ? origin + path : '');

export const demoKey = (name: string): string => (isDemo ? `demo-${name}` : '');
