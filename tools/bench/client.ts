import type { BrowserContext, Page } from 'playwright-core';
import { startDemo } from '../../demo/createDemo';
import { launchChromium, launchProfile } from '../chromium';

export const WEB_ROOT = 'dist';

/** A phone is about four times slower than the machine that measures. */
const PHONE_SLOWDOWN = 4;

export const median = (figures: readonly number[]) => percentile(figures, 0.5);

export function percentile(figures: readonly number[], share: number): number {
  const sorted = figures.toSorted((left, right) => left - right);
  return sorted[Math.min(Math.floor(sorted.length * share), sorted.length - 1)] ?? 0;
}

export function print(name: string, figure: string) {
  console.log(`${name.padEnd(28)} ${figure}`);
}

export interface Client {
  url: string;
  context: BrowserContext;
}

const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true };

/** Runs a measurement on the web build, with a demo back end and a browser of its own. */
export async function withClient(measure: (client: Client) => Promise<void>) {
  const demo = await startDemo({ port: 0, webRoot: WEB_ROOT });
  const browser = await launchChromium('--autoplay-policy=no-user-gesture-required');
  const context = await browser.newContext(PHONE);
  try {
    await measure({ url: demo.url, context });
  } finally {
    await browser.close();
    await demo.stop();
  }
}

/**
 * Like `withClient`, but the browser caches the compiled code between visits. On a phone, the code is also compiled
 * only once, during the installation.
 */
export async function withKnownClient(measure: (client: Client) => Promise<void>) {
  const demo = await startDemo({ port: 0, webRoot: WEB_ROOT });
  const { context, close } = await launchProfile(PHONE);
  try {
    await measure({ url: demo.url, context });
  } finally {
    await close();
    await demo.stop();
  }
}

/** Signs in, and waits until the home page has loaded completely. The browser stays signed in after that. */
export async function signOn({ url, context }: Client): Promise<Page> {
  const page = await context.newPage();
  await page.goto(url);
  await page.getByTestId('welcome_screen_login_button').first().click();
  await page.frameLocator('iframe').getByText('solveig').first().click();
  await page.getByTestId('stripe_topTen').waitFor();
  await page.waitForLoadState('networkidle');
  return page;
}

/** Gives the demo's operator 400 channels, or its usual 40. */
export const setManyChannels = ({ url }: Client, manyChannels: boolean) =>
  fetch(`${url}/demo/switches`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ manyChannels }),
  });

/** Slows the page down to the speed of a phone. Returns a function that restores the full speed. */
export async function slowDown(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: PHONE_SLOWDOWN });
  return () => session.detach();
}

/** Returns the milliseconds between frames while `move` runs. */
export async function frameGaps(page: Page, move: () => Promise<void>): Promise<number[]> {
  // This code is a text, because the compiler adds calls to functions that don't exist in the page.
  await page.evaluate(`{
    const times = [];
    frameTimes = times;
    requestAnimationFrame(function note(time) {
      times.push(time);
      if (frameTimes === times) requestAnimationFrame(note);
    });
  }`);
  await move();
  const times = await page.evaluate<number[]>('frameTimes');
  return times.slice(1).map((time, index) => time - (times[index] ?? time));
}

/** After this time, the last rows of a page have loaded, and the controls of a player are hidden. */
const SETTLE_MS = 10_000;
const MINUTE_MS = 60_000;

/** Measures how much the page works in a minute in which nobody touches it. */
export async function idleMinute(page: Page): Promise<string> {
  await page.waitForTimeout(SETTLE_MS);
  const session = await page.context().newCDPSession(page);
  // With `threadTicks`, the browser counts the processor's time. Other programs on the machine hardly change it.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const read = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return (name: string) => metrics.find((metric) => metric.name === name)?.value ?? Number.NaN;
  };
  const before = await read();
  await page.waitForTimeout(MINUTE_MS);
  const after = await read();
  const [seconds, layouts] = ['TaskDuration', 'LayoutCount'].map((name) => after(name) - before(name));
  return `${seconds?.toFixed(1)} s of processor time (aim 2), ${layouts} layouts`;
}
