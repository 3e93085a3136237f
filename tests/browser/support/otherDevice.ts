import type { ClientPage } from './client';

/** Returns a function that sends requests for the page's user, as the client on another device would do. */
export async function anotherDevice(page: ClientPage) {
  const isOwn = (url: string) => new URL(url).pathname.startsWith('/v1/user/');
  const signed = page.waitForRequest((request) => isOwn(request.url()) && !!request.headers().authorization);
  await returnLater(page);
  const headers = (await signed).headers();
  return async (method: string, path: string, data: object) => {
    const response = await page.request.fetch(new URL(path, page.url()).href, { method, headers, data });
    if (!response.ok()) throw new Error(`${method} ${path}: ${response.status()} ${await response.text()}`);
  };
}

/** The pages whose clock can be moved. Installing the clock a second time would set it back. */
const withClock = new WeakSet<ClientPage>();

/** Leaves the client for a while. After less than two minutes, it would not load anything again. */
export async function returnLater(page: ClientPage, after = '02:00') {
  const changeTo = (state: string) =>
    page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await changeTo('hidden');
  if (!withClock.has(page)) await page.clock.install();
  withClock.add(page);
  await page.clock.fastForward(after);
  await changeTo('visible');
}
