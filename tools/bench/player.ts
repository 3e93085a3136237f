/** Prints how long a viewer waits for a moving picture, and what many changes of channel leave behind. */

import type { CDPSession, Page } from 'playwright-core';
import { startDemo } from '../../demo/createDemo';
import { launchChromium } from '../chromium';

const PLAYS = 5;
const ZAPS = 20;
/** What these leave behind, all later ones use. */
const FIRST_ZAPS = 5;

const median = (figures: number[]) => figures.toSorted((left, right) => left - right)[figures.length >> 1] ?? 0;

/** Waits for the first picture that moves on, in another video than the one given, and gives that video's own mark. */
async function movingPicture(page: Page, last = ''): Promise<string> {
  const seen = await page.waitForFunction(
    (before) => {
      const video = document.querySelector('video');
      if (!video || video.paused || video.getVideoPlaybackQuality().totalVideoFrames < 2) return false;
      video.dataset.mark ??= String(Math.random());
      return video.dataset.mark !== before && video.dataset.mark;
    },
    last,
    { polling: 'raf' },
  );
  return String(await seen.jsonValue());
}

async function signIn(page: Page) {
  await page.getByTestId('welcome_screen_login_button').first().click();
  await page.frameLocator('iframe').getByText('solveig').first().click();
  await page.getByTestId('header_account_menu_icon').first().waitFor();
}

const follow = (page: Page, link: string) =>
  page.evaluate((url) => dispatchEvent(new CustomEvent('tavorin:link', { detail: { url } })), link);

async function heapMegabytes(session: CDPSession): Promise<number> {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = (await session.send('Runtime.getHeapUsage')) as { usedSize: number };
  return usedSize / 1_000_000;
}

async function printPlayTimes(page: Page) {
  const times: number[] = [];
  await follow(page, 'tavorin://detail/vod/asset/film001');
  const button = page.getByTestId('dp_watch_button').first();
  for (let play = 0; play < PLAYS; play++) {
    await button.waitFor();
    const pressed = performance.now();
    await button.click();
    await movingPicture(page);
    times.push(performance.now() - pressed);
    await page.keyboard.press('Escape');
    await page.locator('video').waitFor({ state: 'detached' });
  }
  const [first = 0, ...later] = times;
  console.log(`play to picture     ${Math.round(first)} ms at first, then ${Math.round(median(later))} ms`);
}

async function swipeToNextChannel(page: Page) {
  await page.mouse.move(300, 250);
  await page.mouse.down();
  await page.mouse.move(80, 250, { steps: 4 });
  await page.mouse.up();
}

async function printZaps(page: Page) {
  const profiler = await page.context().newCDPSession(page);
  const times: number[] = [];
  await follow(page, 'tavorin://play/live/101');
  let mark = await movingPicture(page);
  let before = 0;
  for (let zap = 1; zap <= FIRST_ZAPS + ZAPS; zap++) {
    const swiped = performance.now();
    await swipeToNextChannel(page);
    mark = await movingPicture(page, mark);
    times.push(performance.now() - swiped);
    if (zap === FIRST_ZAPS) before = await heapMegabytes(profiler);
  }
  const growth = (await heapMegabytes(profiler)) - before;
  console.log(`channel to picture  ${Math.round(median(times))} ms, the wait for another swipe included`);
  console.log(`${ZAPS} more channels    ${growth.toFixed(1)} MB of ${before.toFixed(1)} MB kept (aim: none)`);
}

async function main() {
  const demo = await startDemo({ port: 0, webRoot: 'dist' });
  const browser = await launchChromium('--autoplay-policy=no-user-gesture-required');
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(demo.url);
  await signIn(page);
  await printPlayTimes(page);
  await printZaps(page);
  await browser.close();
  await demo.stop();
}

void main();
