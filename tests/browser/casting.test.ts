import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import type { Cast, CastMediaStatus } from '../../src/platform/cast/types';
import { type ClientPage, clientWithDemo, PHONE } from './support/client';
import { button, isPlaying, isPressed, play, withControls } from './support/player';
import { channelToStartOver } from './support/runningProgramme';
import { until } from './support/until';

declare const tavorinCast: Cast;

const client = clientWithDemo();

/** Opens the client for a signed-in user, with one or more cast receivers in the network. */
async function openWithReceiver(...others: string[]): Promise<ClientPage> {
  const devices = ['Living room', ...others].map((friendlyName, index) => ({
    deviceId: index ? `tv${index}` : 'tv',
    friendlyName,
  }));
  await client.context().addInitScript((tavorinCastDevices) => {
    Object.assign(globalThis, { tavorinCastDevices });
  }, devices);
  const page = await client.openSignedIn();
  // Closes the hint about the cast button, which appears only once.
  await page.getByRole('button', { name: 'Lukk' }).last().click();
  return page;
}

/** Waits until the receiver plays, and returns its status. */
const receiverStatus = (page: ClientPage): Promise<CastMediaStatus> =>
  until('the receiver to play', async () => {
    const status = await page.evaluate(() => tavorinCast.getCurrentSession()?.client.getMediaStatus());
    return status?.playerState === 'PLAYING' && status;
  });

/** Presses the player's cast button. The controls may hide just before the press, so this tries again. */
const openDialog = (page: ClientPage) =>
  until('the cast button to be pressed', async () => {
    await withControls(page, 'player_close');
    return isPressed(page.getByTestId('header_cast').locator('visible=true').last());
  });

test('a receiver continues a film at the same position, and so does the phone afterwards', async () => {
  const page = await openWithReceiver();
  await play(page, 'vod/asset/film001');
  await page.evaluate(() => {
    document.querySelector('video')!.currentTime = 900;
  });
  // The cast receiver starts at the position that the player has noted. The player notes it only once a second, so wait
  // until the video is a little further.
  await isPlaying(page, 902);

  await openDialog(page);
  await page.getByText('Living room').click();
  const { streamPosition, mediaInfo } = await receiverStatus(page);
  assert(streamPosition > 895 && streamPosition < 960, `The receiver starts at ${streamPosition}`);
  assert.equal(mediaInfo?.customData?.assetId, 'film001');
  assert.equal(await page.locator('video').count(), 0);

  await button(page, 'player_skip_fwd').click();
  await button(page, 'player_skip_fwd').click();
  // The receiver's status updates change the position that is shown.
  await page.waitForFunction(
    (before) => document.querySelector('[data-testid=player_start_time]')?.textContent !== before,
    await button(page, 'player_start_time').innerText(),
  );
  await openDialog(page);
  await page.getByText('Stopp castingen').click();
  await isPlaying(page, streamPosition + 15);
});

test('a receiver plays a channel, and a film that another phone casts opens here and keeps playing', async () => {
  const page = await openWithReceiver();
  const channel = channelToStartOver();
  await play(page, `live/${channel}`);
  // The position within a programme must be the same on the phone and on the receiver.
  const elapsed = async () => {
    const clock = page.getByTestId('player_start_time').filter({ hasText: ':' }).first();
    const parts = (await clock.innerText()).split(':');
    return parts.reduce((seconds, part) => seconds * 60 + Number(part), 0);
  };
  await withControls(page, 'player_start_time');
  const before = await elapsed();
  await openDialog(page);
  await page.getByText('Living room').click();
  const { mediaInfo } = await receiverStatus(page);
  await button(page, 'player_pause_button').waitFor();
  const later = (await elapsed()) - before;
  assert(later >= 0 && later < 30, `The clock has moved by ${later} seconds`);
  assert.equal(mediaInfo?.streamType, 'LIVE');
  assert.equal(mediaInfo?.customData?.channelId, channel);

  await page.evaluate(() =>
    tavorinCast.getCurrentSession()?.client.loadMedia({
      mediaInfo: {
        contentId: 'film002',
        customData: { deviceId: 'another phone', assetId: 'film002', contentType: 'VOD', itemType: 'other' },
      },
    }),
  );
  await page.waitForFunction(
    (channelTitle) => document.querySelector('[data-testid=player_title]')?.textContent !== channelTitle,
    await button(page, 'player_title').textContent(),
  );
  await openDialog(page);
  await page.getByText('Stopp castingen').click();
  await page.waitForFunction(() => !tavorinCast.getCurrentSession());
  await page.evaluate(() => tavorinCast.startSession('tv'));
  assert.equal((await receiverStatus(page)).mediaInfo?.customData?.deviceId, 'another phone');
});

test('the cast dialog fits the screen after the phone is turned', async () => {
  const page = await openWithReceiver(...Array.from({ length: 15 }, (_, index) => `Room ${index}`));
  await page.getByTestId('header_cast').locator('visible=true').last().click();
  const title = page.getByRole('dialog').getByRole('heading');
  await title.waitFor();
  await page.setViewportSize({ width: PHONE.height, height: PHONE.width });
  await page.waitForFunction(() => {
    const { top, bottom } = document
      .querySelector('[role=dialog] [role=heading], [role=dialog] h1')!
      .getBoundingClientRect();
    return innerWidth > innerHeight && top >= 0 && bottom < innerHeight;
  });
  await page.getByText('Room 14').scrollIntoViewIfNeeded();
  await page.getByText('Room 14').click({ trial: true });
});
