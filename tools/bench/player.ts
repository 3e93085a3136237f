/**
 * Prints how long a viewer waits until a video plays, how smooth seeking is, and how much memory many channel changes
 * leave in use.
 */

import type { CDPSession, Page } from 'playwright-core';
import {
  type Client,
  frameGaps,
  idleMinute,
  median,
  percentile,
  print,
  setManyChannels,
  signOn,
  slowDown,
  withClient,
} from './client';

const PLAYS = 5;
const LIVE_STARTS = 3;
/**
 * The measurement goes this many channels up, and then down again. Further up, some programmes are above the viewer's
 * age limit.
 */
const CHANNELS_AWAY = 10;

/** Waits until another video plays than the one with the mark `last`. Returns the mark of the new video. */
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

const followLink = (page: Page, link: string) =>
  page.evaluate((url) => dispatchEvent(new CustomEvent('tavorin:link', { detail: { url } })), link);

async function measurePlays(page: Page) {
  const waits: number[] = [];
  await followLink(page, 'tavorin://detail/vod/asset/film001');
  const button = page.getByTestId('dp_watch_button').first();
  for (let play = 0; play < PLAYS; play++) {
    await button.waitFor();
    const pressed = performance.now();
    await button.click();
    await movingPicture(page);
    waits.push(performance.now() - pressed);
    await page.keyboard.press('Escape');
    await page.locator('video').waitFor({ state: 'detached' });
  }
  const [first = 0, ...later] = waits;
  print('play to moving picture', `${Math.round(first)} ms at first, then ${Math.round(median(later))} ms`);
}

/** Compares the start of a large operator's last channel with that of its first one, as slow as on a phone. */
async function measureLastChannel(client: Client) {
  await setManyChannels(client, true);
  const page = await signOn(client);
  await slowDown(page);
  const waits = new Map<string, number[]>([
    ['101', []],
    ['500', []],
  ]);
  // The two take turns, so that other work on the machine slows both down.
  for (let start = 0; start < LIVE_STARTS; start++) {
    for (const [channel, times] of waits) {
      const begun = performance.now();
      await followLink(page, `tavorin://play/live/${channel}`);
      await movingPicture(page);
      times.push(performance.now() - begun);
      await page.keyboard.press('Escape');
      await page.locator('video').waitFor({ state: 'detached' });
    }
  }
  const [first = 0, last = 0] = [...waits.values()].map(median);
  print(
    'start of a channel',
    `${Math.round(first)} ms, the last of 400 takes ${(last / first).toFixed(1)} times that (aim 1.5)`,
  );
}

/**
 * Drags the slider from one end of a long film to the other and back, while the client shows preview pictures above the
 * slider.
 */
async function measureDrag(page: Page) {
  await followLink(page, 'tavorin://play/vod/asset/film001');
  await movingPicture(page);
  // Any key press shows the controls.
  await page.keyboard.press('c');
  // A press on controls that still fade in would hide them again.
  await page.waitForTimeout(500);
  const bar = await page.getByTestId('player_progress_bar').boundingBox();
  const thumb = await page.getByTestId('player_scrubber').boundingBox();
  if (!bar || !thumb) throw new Error('The film has no slider');
  const y = bar.y + bar.height / 2;
  const restore = await slowDown(page);
  await page.mouse.move(thumb.x + thumb.width / 2, y);
  await page.mouse.down();
  const gaps = await frameGaps(page, async () => {
    for (const end of [bar.x + bar.width, bar.x, bar.x + bar.width / 2]) await page.mouse.move(end, y, { steps: 200 });
  });
  const pictures = await page.getByTestId('player_seek_preview').count();
  await page.mouse.up();
  await restore();
  await page.keyboard.press('Escape');
  const [usual, slow] = [median(gaps), percentile(gaps, 0.95)].map((gap) => gap.toFixed(1));
  print('drag across a film', `${usual} ms a frame, 95 of 100 within ${slow} ms (aim 17), ${pictures} picture shown`);
}

async function swipe(page: Page, from: number, to: number) {
  await page.mouse.move(from, 250);
  await page.mouse.down();
  await page.mouse.move(to, 250, { steps: 4 });
  await page.mouse.up();
}

async function heapMegabytes(page: Page, session: CDPSession): Promise<number> {
  // The streaming library releases the last video step by step.
  await page.waitForTimeout(2000);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / 1_000_000;
}

async function measureZaps(page: Page) {
  const session = await page.context().newCDPSession(page);
  const waits: number[] = [];
  await followLink(page, 'tavorin://play/live/101');
  let mark = await movingPicture(page);
  const zap = async (from: number, to: number) => {
    const swiped = performance.now();
    await swipe(page, from, to);
    mark = await movingPicture(page, mark);
    waits.push(performance.now() - swiped);
  };
  const goAway = async () => {
    for (let count = 0; count < CHANNELS_AWAY; count++) await zap(300, 80);
  };
  await goAway();
  // The memory is first measured after these changes of channel. The mini guide renders its channels during them and
  // keeps them, which must not count as growth.
  const before = await heapMegabytes(page, session);
  for (let count = 0; count < CHANNELS_AWAY; count++) await zap(80, 300);
  await goAway();
  const growth = (await heapMegabytes(page, session)) - before;
  print('swipe to another channel', `${Math.round(median(waits))} ms, 600 of them the wait for another swipe`);
  print(`${2 * CHANNELS_AWAY} changes of channel`, `${growth.toFixed(1)} MB more than ${before.toFixed(1)} MB (aim 0)`);
}

async function measureIdleLive(page: Page) {
  await followLink(page, 'tavorin://play/live/101');
  await movingPicture(page);
  print('live, idle for a minute', await idleMinute(page));
  await page.keyboard.press('Escape');
}

async function main() {
  await withClient(measureLastChannel);
  await withClient(async (client) => {
    const page = await signOn(client);
    await measurePlays(page);
    await measureDrag(page);
    await measureIdleLive(page);
    await measureZaps(page);
  });
}

void main();
