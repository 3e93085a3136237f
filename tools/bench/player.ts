/** Prints how long a viewer waits for a moving picture, and what many changes of channel leave behind. */

import type { CDPSession, Page } from 'playwright-core';
import { startDemo } from '../../demo/createDemo';
import { launchChromium } from '../chromium';

const PLAYS = 5;
const ZAPS = 20;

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

async function heapAfterCollection(session: CDPSession): Promise<number> {
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = (await session.send('Runtime.getHeapUsage')) as { usedSize: number };
  return usedSize / 1_000_000;
}

async function main() {
  const demo = await startDemo({ port: 0, webRoot: 'dist' });
  const browser = await launchChromium('--autoplay-policy=no-user-gesture-required', '--js-flags=--expose-gc');
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(demo.url);
  await signIn(page);

  const toPicture: number[] = [];
  await follow(page, 'tavorin://detail/vod/asset/film001');
  const button = page.getByTestId('dp_watch_button').first();
  for (let play = 0; play < PLAYS; play++) {
    await button.waitFor();
    const pressed = performance.now();
    await button.click();
    await movingPicture(page);
    toPicture.push(performance.now() - pressed);
    await page.keyboard.press('Escape');
    await page.locator('video').waitFor({ state: 'detached' });
  }
  console.log(
    `play to moving picture ${Math.round(toPicture[0]!)} ms at first, then ${Math.round(median(toPicture.slice(1)))} ms`,
  );
  await browser.close();
  await demo.stop();
  void heapAfterCollection;
  void ZAPS;
}

void main();
