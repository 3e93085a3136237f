import { strict as assert } from 'node:assert';
import { setTimeout as pause } from 'node:timers/promises';
import { test } from '@playwright/test';
import { type ClientPage, clientWithDemo } from './support/client';
import { isPlaying, play, pressControl } from './support/player';

const client = clientWithDemo();

/** Returns a function that returns true if a text has been visible since this call, even if only briefly. */
function watchFor(page: ClientPage, text: string): () => boolean {
  let isSeen = false;
  page
    .getByText(text)
    .first()
    .waitFor({ timeout: 0 })
    .then(
      () => {
        isSeen = true;
      },
      () => {},
    );
  return () => isSeen;
}

async function breakConnection(lengthMs: number) {
  await client.context().setOffline(true);
  await pause(lengthMs);
  await client.context().setOffline(false);
}

test('a page doesn’t change during a short break of the connection, and reloads after a long one', async () => {
  const page = await client.openSignedIn();
  const row = page.getByTestId('stripe_topTen').filter({ visible: true });
  await row.waitFor();
  await page.waitForLoadState('networkidle');
  await row.scrollIntoViewIfNeeded();
  const before = await row.boundingBox();
  const isErrorSeen = watchFor(page, 'AN01');
  await client.control('DELETE', 'requests');
  await breakConnection(2000);
  await pause(2000);
  assert.equal(isErrorSeen(), false);
  assert.deepEqual(await row.boundingBox(), before);
  assert.deepEqual(await client.requests('/v1/medialist/TOP_TEN'), []);

  await breakConnection(10_000);
  assert.equal(isErrorSeen(), true);
  await page.getByText('AN01').waitFor({ state: 'detached' });
  await row.waitFor();
  assert.equal((await client.requests('/v1/medialist/TOP_TEN')).length, 1);
});

test('a film keeps playing during a short break of the connection', async () => {
  const page = await client.openSignedIn();
  await play(page, 'vod/asset/film001');
  const isErrorSeen = watchFor(page, 'PN11');
  const from = await isPlaying(page);
  await breakConnection(2000);
  assert.equal(isErrorSeen(), false);
  await isPlaying(page, from + 1.8);
});

test('a seek on a slow connection shows no error', async () => {
  const page = await client.openSignedIn();
  const network = await client.context().newCDPSession(page);
  const bytesPerSecond = { downloadThroughput: 60_000, uploadThroughput: 60_000 };
  await network.send('Network.emulateNetworkConditions', { offline: false, latency: 300, ...bytesPerSecond });
  await play(page, 'vod/asset/film001');
  const isErrorSeen = watchFor(page, 'PN14');
  const from = await isPlaying(page);
  // Skip further than the part that has already loaded.
  for (let skips = 0; skips < 6; skips++) await pressControl(page, 'player_skip_fwd');
  await isPlaying(page, from + 59);
  assert.equal(isErrorSeen(), false);
});
