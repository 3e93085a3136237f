import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { channels } from '../../demo/catalogue/channels';
import { AD_PARTS, CLIP_SECONDS, PART_SECONDS, partsFolder, sheet } from '../../demo/streams/clip';
import { type ClientPage, clientWithDemo, followLink, isInTabs, PHONE, TABLET } from './support/client';
import { button, isPlaying, opacityOf, pinControls, play, pressControl, withControls } from './support/player';
import { channelToStartOver } from './support/runningProgramme';
import { until } from './support/until';

const client = clientWithDemo();

async function grabThumb(page: ClientPage) {
  await pinControls(page);
  await withControls(page, 'player_progress_bar');
  const thumb = await button(page, 'player_scrubber').boundingBox();
  assert(thumb);
  const [x, y] = [thumb.x + thumb.width / 2, thumb.y + thumb.height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  return { x, y };
}

async function dragTo(page: ClientPage, share: number) {
  const { y } = await grabThumb(page);
  const bar = await button(page, 'player_progress_bar').boundingBox();
  assert(bar);
  await page.mouse.move(bar.x + bar.width * share, y, { steps: 30 });
  await page.mouse.up();
}

test('a film continues where the user stopped', async () => {
  const page = await client.openSignedIn();
  await play(page, 'vod/asset/film001');
  await dragTo(page, 0.5);
  const middle = await isPlaying(page, 600);
  await pressControl(page, 'player_skip_fwd');
  await pressControl(page, 'player_skip_fwd');
  const skipped = await isPlaying(page, middle + 15);
  const skippedAtMs = Date.now();

  // The new position must be used even before the back end has saved it.
  await client.control('POST', 'faults', { path: '/v1/stream/bookmark', delayMs: 3000 });
  await pressControl(page, 'player_close');
  await isInTabs(page);
  assert.equal(await page.locator('video').count(), 0);
  await play(page, 'vod/asset/film001');
  await isPlaying(page, skipped - 2, skipped + 2 + (Date.now() - skippedAtMs) / 1000);
});

/**
 * Waits until the subtitles are above the controls. Both are hidden at times, so they are compared at a moment when
 * both are visible.
 */
const subtitlesStandAbove = (page: ClientPage, edge = Number.POSITIVE_INFINITY) =>
  until('subtitles above the controls', async () => {
    await withControls(page, 'player_title');
    return page.evaluate(
      (lowest) => {
        const texts = [...document.querySelectorAll('.shaka-text-container *')];
        const line = texts.find((text) => !text.childElementCount && text.textContent?.trim())?.getBoundingClientRect();
        const title = document.querySelector('[data-testid=player_title]')?.getBoundingClientRect();
        return !!line?.height && !!title?.height && line.bottom <= Math.min(title.top, lowest ?? title.top);
      },
      Number.isFinite(edge) ? edge : null,
    );
  });

test('dragging the slider shows a preview picture in place of the title, until the film continues there', async () => {
  const page = await client.openSignedIn();
  const requestedPaths: string[] = [];
  page.on('request', (request) => requestedPaths.push(new URL(request.url()).pathname));
  const countManifestRequests = () => requestedPaths.filter((path) => path.endsWith('/manifest.mpd')).length;
  await play(page, 'vod/asset/film001');
  // The video engine has requested the manifest once. The client requests it again for the preview pictures, but only
  // when the user seeks.
  assert.equal(countManifestRequests(), 1);

  const { y } = await grabThumb(page);
  const bar = await button(page, 'player_progress_bar').boundingBox();
  assert(bar);
  const preview = page.getByTestId('player_seek_preview');
  for (const share of [0.1, 0.95, 0.4]) {
    await page.mouse.move(bar.x + bar.width * share, y, { steps: 10 });
    await preview.locator('img').waitFor();
    assert.equal(await opacityOf(page, 'player_title'), 0);
    const [hours = 0, minutes = 0, seconds = 0] = `0:${await preview.innerText()}`.split(':').slice(-3).map(Number);
    const positionSeconds = (hours * 60 + minutes) * 60 + seconds;
    const [sheetBox, box] = [await preview.locator('img').boundingBox(), await preview.boundingBox()];
    assert(sheetBox && box);
    assert(box.x >= bar.x && box.x + box.width <= bar.x + bar.width);
    const tile = { column: (box.x - sheetBox.x) / box.width, row: (box.y - sheetBox.y) / box.height };
    const expected = Math.floor((positionSeconds % CLIP_SECONDS) / sheet.tileSeconds);
    assert.deepEqual(
      [
        await preview.locator('img').getAttribute('src'),
        Math.round(tile.row) * sheet.columns + Math.round(tile.column),
      ],
      [
        `${new URL(page.url()).origin}${partsFolder}/sheet-${Math.floor(positionSeconds / CLIP_SECONDS) + 1}.jpg`,
        expected,
      ],
    );
  }
  assert.equal(countManifestRequests(), 2);
  await page.mouse.up();
  await preview.waitFor({ state: 'detached' });
  await isPlaying(page, 3000, 3400);
});

test('subtitles are on the picture and above the controls, until they are turned off', async () => {
  const page = await client.openSignedIn();
  await play(page, 'vod/asset/film001');
  // In portrait orientation, the subtitles must also be above the lower edge of the picture, which is far above the
  // bottom of the window.
  await subtitlesStandAbove(page, (PHONE.height + (PHONE.width * 9) / 16) / 2);
  await page.setViewportSize({ width: PHONE.height, height: PHONE.width });
  await subtitlesStandAbove(page);

  await pressControl(page, 'player_aud_sub_button');
  await page.getByText('Av', { exact: true }).click();
  // No other subtitles must appear instead.
  await page.locator('.shaka-text-container').waitFor({ state: 'detached' });
});

/** Returns the brightness of the brightest pixel in a part of the page, from 0 to 255. */
async function brightnessOf(page: ClientPage, clip: { x: number; y: number; width: number; height: number }) {
  const picture = (await page.screenshot({ clip })).toString('base64');
  return page.evaluate(async (data) => {
    const bitmap = await createImageBitmap(await (await fetch(`data:image/png;base64,${data}`)).blob());
    const context = new OffscreenCanvas(bitmap.width, bitmap.height).getContext('2d')!;
    context.drawImage(bitmap, 0, 0);
    const { data: pixels } = context.getImageData(0, 0, bitmap.width, bitmap.height);
    return pixels.reduce((most, value, index) => (index % 4 === 0 ? Math.max(most, value) : most), 0);
  }, picture);
}

for (const [platform, viewport] of [
  ['ios', { width: PHONE.height, height: PHONE.width }],
  ['android', TABLET],
] as const) {
  test(`subtitles can be read beside the offer of the next episode (${platform})`, async () => {
    const page = await client.openSignedIn({ query: `platform=${platform}`, viewport });
    await play(page, 'vod/series/series01/1/1');
    // The subtitles are switched on a moment after the start, and the offer then makes room for them.
    await page.locator('.shaka-text-container').waitFor({ state: 'attached' });
    await page.evaluate(() => {
      const video = document.querySelector('video')!;
      video.currentTime = video.duration - 20;
    });
    const nextEpisode = button(page, 'binge_next');
    await nextEpisode.waitFor();
    const place = await nextEpisode.boundingBox();
    const largeLetters = await page.addStyleTag({ content: '[dir="auto"] { font-size: 70px !important; }' });
    assert.deepEqual(await nextEpisode.boundingBox(), place);
    await largeLetters.evaluate((style) => style.parentNode?.removeChild(style));
    await until('white subtitles below the offer', async () => {
      const offer = await nextEpisode.boundingBox();
      // Between two lines, there are no subtitles.
      const text = page.locator('.shaka-text-container span').last();
      const line = await text.boundingBox({ timeout: 1000 }).catch(() => null);
      // The offer's shade makes the letters darker if it covers them.
      return !!offer && !!line && line.y > offer.y + offer.height && (await brightnessOf(page, line)) > 230;
    });
  });
}

test('a live programme can be started over, and the user can return to live', async () => {
  const page = await client.openSignedIn();
  await play(page, `live/${channelToStartOver()}`);
  const live = await isPlaying(page);
  await pressControl(page, 'player_startover_button');
  await isPlaying(page, 0, live - 30);
  await pressControl(page, 'player_jump_live_button');
  await isPlaying(page, live);
});

for (const platform of ['android', 'ios']) {
  test(`a programme that started before the channel’s live window starts over from its start (${platform})`, async () => {
    const page = await client.openSignedIn({ query: `platform=${platform}` });
    await play(page, `live/${channelToStartOver(5)}`);
    await pressControl(page, 'player_startover_button');
    await page.waitForFunction(() =>
      /^0?0:0/.test(document.querySelector('[data-testid=player_start_time]')?.textContent ?? ''),
    );
    await isPlaying(page, 0, 20);
  });
}

test('a quick drag of the slider changes the position, not the channel', async () => {
  const page = await client.openSignedIn();
  await play(page, `live/${channelToStartOver()}`);
  const live = await isPlaying(page);
  const { x, y } = await grabThumb(page);
  // This first move is so long that the player could mistake it for a swipe to another channel.
  await page.mouse.move(x - 60, y);
  await page.mouse.move(x - 100, y, { steps: 10 });
  await page.mouse.up();
  await isPlaying(page, live - 3600, live - 30);
});

test('on a channel whose ads may not be skipped, the user can skip only outside of the ads', async () => {
  const page = await client.openSignedIn();
  await play(page, `live/${channels.find(({ antiFFW }) => antiFFW)?.id}`);
  const skip = page.getByTestId('player_skip_bwd');
  // The first parts of the clip are ads, and the clip repeats about every minute.
  const secondsIntoClip = async () => (await isPlaying(page)) % CLIP_SECONDS;
  const adSeconds = AD_PARTS * PART_SECONDS;
  await skip.waitFor({ state: 'detached', timeout: 2000 * CLIP_SECONDS });
  assert((await secondsIntoClip()) < adSeconds + 2);
  await skip.waitFor({ state: 'attached' });
  assert((await secondsIntoClip()) >= adSeconds);
  await pressControl(page, 'player_skip_bwd');
});

test('a lost connection is reported, and the film continues when it is back', async () => {
  const page = await client.openSignedIn();
  await play(page, 'vod/asset/film001');
  await client.context().setOffline(true);
  await page.getByText('PN11').waitFor();
  assert.equal(await page.evaluate(() => document.querySelector('video')?.paused), true);
  // There is still no connection, so the error must stay when the user tries again.
  await page.getByText('Prøv igjen', { exact: true }).click();
  await page.getByText('PN11').waitFor();
  await client.context().setOffline(false);
  await isPlaying(page);
  await page.getByText('PN11').waitFor({ state: 'detached' });
});

test('the play button knows what the pause and play keys of a keyboard have done', async () => {
  const page = await client.openSignedIn();
  await play(page, 'vod/asset/film001');
  // The browser carries out these keys by itself.
  await page.evaluate(() => document.querySelector('video')!.pause());
  await withControls(page, 'player_play_button');
  await page.evaluate(() => document.querySelector('video')!.play());
  await withControls(page, 'player_pause_button');
  await page.evaluate(() => document.querySelector('video')!.pause());
  await pressControl(page, 'player_play_button');
  await isPlaying(page);
});

test('a film that the browser pauses in a hidden tab only counts as paused if it still is after the return', async () => {
  const page = await client.openSignedIn();
  await play(page, 'vod/asset/film001');
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
    document.querySelector('video')!.pause();
  });
  await page.waitForTimeout(500);
  await withControls(page, 'player_pause_button');
  await page.evaluate(() => {
    Reflect.deleteProperty(document, 'visibilityState');
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await withControls(page, 'player_play_button');
});

test('live television shows a spinner while it loads no data, and then continues', async () => {
  const page = await client.openSignedIn();
  await play(page, `live/${channelToStartOver()}`);
  const parts = /\/streams\/parts\//;
  await page.route(parts, (route) => route.abort());
  const spinner = page.getByTestId('player_picture').getByRole('progressbar');
  await spinner.waitFor();
  // The live window grows even while the video is stopped. If the player mistook this for playback, the spinner would
  // disappear during these three seconds.
  await page.waitForTimeout(3000);
  assert(await spinner.isVisible());
  await page.unroute(parts);
  await isPlaying(page);
  await spinner.waitFor({ state: 'hidden' });
});

test('a stream that fails to load shows an error with a link to help, and the user can go back', async () => {
  await client.control('POST', 'faults', { path: '/demo/streams/vod/*', status: 500 });
  const page = await client.openSignedIn();
  await followLink(page, 'tavorin://play/vod/asset/film001');
  await page.getByText('PN01').waitFor();
  const help = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'lenken' }).click();
  assert.match((await help).url(), /\/help\//);
  await button(page, 'player_close').waitFor();
  await button(page, 'player_close').waitFor({ state: 'hidden' });
  await pressControl(page, 'player_close');
  await isInTabs(page);
});

test('a user with too many streams sees an error instead of the video, and can go back', async () => {
  const limit = { status: 403, body: { errorCode: 1301, httpCode: 403, message: 'Too many streams' } };
  await client.control('POST', 'faults', { path: '/v1/stream/session/*/streaming', ...limit });
  const page = await client.openSignedIn();
  await followLink(page, 'tavorin://play/vod/asset/film001');
  await page.getByText('AP01 (403- 1301)').waitFor();
  assert.equal(await page.locator('video').count(), 0);
  await page.getByRole('button', { name: 'Lukk' }).click();
  await isInTabs(page);
});

test('the next episode starts after the user drags the slider to the end', async () => {
  const page = await client.openSignedIn();
  await play(page, 'vod/series/series01/1/1');
  const title = button(page, 'player_title');
  assert.match(await title.innerText(), /E1 /);
  await button(page, 'next_episode_button').waitFor({ state: 'attached' });
  await dragTo(page, 1.2);
  await page.waitForFunction(() => /E2 /.test(document.querySelector('[data-testid=player_title]')?.textContent ?? ''));
  await isPlaying(page, 0, 60);
});

for (const [fact, isListed] of [
  ['leads back to its series', true],
  ['opens a page of its own if the series doesn’t list it', false],
] as const) {
  test(`the info button of an episode that has started by itself ${fact}`, async () => {
    const page = await client.openSignedIn();
    if (!isListed) {
      await page.route(/\/v1\/series\/series01\?/, async (route) => {
        const response = await route.fetch();
        const { seasons, ...series } = await response.json();
        const firstOnly = [{ number: 1, episodes: seasons[0].episodes.slice(0, 1) }];
        await route.fulfill({ response, json: { ...series, seasons: firstOnly } });
      });
    }
    await followLink(page, 'tavorin://detail/vod/series/series01/1/1');
    await button(page, 'dp_watch_button').click();
    await isPlaying(page);
    await button(page, 'next_episode_button').waitFor({ state: 'attached' });
    await dragTo(page, 1.2);
    await page.waitForFunction(() =>
      /E2 /.test(document.querySelector('[data-testid=player_title]')?.textContent ?? ''),
    );
    await isPlaying(page, 0, 60);
    await pressControl(page, 'player_info_button');
    await page.getByTestId('dp_watch_button').last().getByText(/E2$/).waitFor();
    assert.equal(await page.getByTestId('dp_title').count(), isListed ? 1 : 2);
  });
}

test('a free episode is not followed by one that has to be rented first', async () => {
  await client.context().route('**/v1/series/*/play-next*', async (route) => {
    const response = await route.fetch();
    const { item } = await response.json();
    await route.fulfill({ response, json: { item: { ...item, vodType: 'TVOD' } } });
  });
  const page = await client.openSignedIn();
  const nextEpisodeResponse = page.waitForResponse(/play-next/);
  await play(page, 'vod/series/series01/1/1');
  await nextEpisodeResponse;
  await dragTo(page, 1.2);
  await isInTabs(page);
  assert.equal(await page.locator('video').count(), 0);
});

test('the back key closes the list of episodes before the player', async () => {
  const page = await client.openSignedIn();
  await play(page, 'vod/series/series01/1/1');
  await pressControl(page, 'episode_list_button');
  const closeList = page.getByTestId('close_button');
  await closeList.waitFor();
  await page.keyboard.press('Escape');
  await closeList.waitFor({ state: 'detached' });
  await isPlaying(page);
  await page.keyboard.press('Escape');
  await isInTabs(page);
});
