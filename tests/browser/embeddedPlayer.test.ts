import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { type ClientPage, clientWithDemo, followLink, isInTabs, PHONE, signIn } from './support/client';
import { isPlaying, isPressed, pinControls, pressControl, withControls } from './support/player';
import { channelToStartOver } from './support/runningProgramme';
import { until } from './support/until';

const client = clientWithDemo();

/** Plays a channel, then opens the detail page of the current programme, where it keeps playing. */
async function playOnPage(page: ClientPage, channelId = channelToStartOver()) {
  await followLink(page, `tavorin://play/live/${channelId}`);
  await pinControls(page);
  await pressControl(page, 'player_info_button');
  await page.getByTestId('dp_title').waitFor();
  await isPlaying(page);
}

const hasHeight = (page: ClientPage, min: number, max: number) =>
  page.waitForFunction(
    ([from, to]) => {
      const height = document.querySelector('video')?.getBoundingClientRect().height ?? 0;
      return height >= from && height <= to;
    },
    [min, max] as const,
  );

test('the player on a page switches to full screen and back without interrupting the video', async () => {
  const page = await client.openSignedIn();
  await playOnPage(page);
  await page.evaluate(() => Object.assign(document.querySelector('video')!, { isTheSame: true }));

  const fullScreen = page.getByText('[ ]');
  // The controls may hide before the button is pressed. A tap shows them again.
  await until('the button to be pressed', async () => {
    if (!(await fullScreen.isVisible())) await page.mouse.click(60, 80);
    return isPressed(fullScreen);
  });
  await hasHeight(page, 844, 844);
  await isPlaying(page);

  await withControls(page, 'player_title');
  await pressControl(page, 'player_close');
  await fullScreen.waitFor({ state: 'attached' });
  await hasHeight(page, 100, 300);
  await isPlaying(page);
  assert(await page.evaluate(() => 'isTheSame' in document.querySelector('video')!));
});

test('details of a programme are visible even if the phone is still in landscape orientation', async () => {
  const page = await client.openSignedIn();
  await page.setViewportSize({ width: PHONE.height, height: PHONE.width });
  await playOnPage(page);
  // This press fails if the player covers the screen.
  await page.getByTestId('dp_title').click({ trial: true });
});

test('the player on a page keeps its controls visible while the keyboard focus moves between them', async () => {
  const page = await client.openSignedIn();
  await playOnPage(page);
  const pause = page.getByRole('button', { name: 'Pause' });
  await pause.waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Bilde', exact: true }).press('Enter');
  await pause.waitFor();
  for (let step = 0; step < 3; step++) {
    await page.keyboard.press('Tab');
    await page.waitForTimeout(1800);
  }
  assert(await pause.isVisible());
  await page.getByRole('button', { name: 'Åpne', exact: true }).press('Enter');
  await hasHeight(page, 844, 844);
});

/** Mocks a channel's guide with three programmes. A child may see only the first and the last one. */
async function stageGuide(page: ClientPage, channelId: string, firstEndsMs: number, secondLastsMs: number) {
  await page.route(/epg-list/, async (route) => {
    const response = await route.fetch();
    const { items } = await response.json();
    const ends = [firstEndsMs, firstEndsMs + secondLastsMs, firstEndsMs + 3_600_000];
    const staged = ends.map((endTimeMillis, index) => ({
      ...items[0],
      channelId,
      id: `staged${index}`,
      airingId: `staged${index}`,
      title: ['Barnetime', 'Grøss', 'Sangstund'][index],
      startTimeMillis: ends[index - 1] ?? firstEndsMs - 3_600_000,
      endTimeMillis,
      parentalRating: index === 1 ? 11 : 0,
    }));
    await route.fulfill({ response, json: { items: staged, resultCount: staged.length } });
  });
}

test('the player on a page hides a programme that a child may not see, and shows the next one', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await page.getByText('Smulan').first().click();
  await isInTabs(page);
  // The player must be open before the mocked programme ends. If that takes too long on a busy machine, the test tries
  // again with another children's channel and more time.
  for (const [channel, timeoutMs] of [
    ['108', 20_000],
    ['118', 60_000],
    ['136', 180_000],
  ] as const) {
    const endsMs = Date.now() + timeoutMs;
    await page.unrouteAll();
    await stageGuide(page, channel, endsMs, 15_000);
    await playOnPage(page, channel);
    if (Date.now() < endsMs) break;
  }
  const video = page.locator('video');
  const reason = page.getByRole('alert').filter({ hasText: 'åldersgräns' });
  await reason.waitFor({ timeout: 200_000 });
  assert.equal(await video.count(), 0);
  await isPlaying(page);
  assert.equal(await reason.count(), 0);
});

test('the player on a page never shows a negative remaining time of live television (ios)', async () => {
  const page = await client.openSignedIn({ query: 'platform=ios' });
  await playOnPage(page);
  await page.waitForTimeout(3000);
  assert.match((await page.getByTestId('player_end_time').first().textContent()) ?? '', /^0:0\d$/);
});

test('the player on a page returns to live after the device was asleep', async () => {
  await client.context().clock.install();
  const page = await client.openSignedIn();
  await playOnPage(page);
  // The picture can move a moment before the player has finished loading. A sleep in that moment would stop the loading.
  await page.getByTestId('player_picture').getByRole('progressbar').waitFor({ state: 'detached' });
  await page.evaluate(() => Object.assign(document.querySelector('video')!, { isOld: true }));
  await page.clock.fastForward('03:00:00');
  await page.waitForFunction(() => {
    const video = document.querySelector('video');
    return video && !('isOld' in video);
  });
  await isPlaying(page);
});
