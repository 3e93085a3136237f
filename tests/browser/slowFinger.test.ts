import { strict as assert } from 'node:assert';
import { type Locator, test } from '@playwright/test';
import { type ClientPage, clientWithDemo, followLink } from './support/client';
import { button, isPlaying, play, withControls } from './support/player';
import { card } from './support/rows';
import { channelToStartOver } from './support/runningProgramme';

const client = clientWithDemo();
test.use({ hasTouch: true });

interface Press {
  restMs: number;
  /** Where the finger touches the element and where it lifts, as shares of its width. */
  from?: number;
  to?: number;
}

async function press(page: ClientPage, element: Locator, { restMs, from = 0.5, to = from }: Press) {
  const box = await element.boundingBox();
  assert.ok(box);
  const at = (share: number) => [{ x: box.x + box.width * share, y: box.y + box.height / 2 }];
  const screen = await page.context().newCDPSession(page);
  await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: at(from) });
  for (let step = 1; from !== to && step <= 10; step++) {
    const touchPoints = at(from + ((to - from) * step) / 10);
    await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
  }
  await page.waitForTimeout(restMs);
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

test('a long press opens a film, and whoever types slowly can finish a word', async () => {
  const page = await client.openSignedIn();
  await press(page, card(page.getByTestId('stripe_topTen').last(), 0), { restMs: 450 });
  await page.getByTestId('dp_watch_button').waitFor();
  await page.keyboard.press('Escape');

  await page.getByTestId('header_search_menu_icon').first().tap();
  const field = page.getByTestId('search_screen_search_input');
  await field.and(page.locator(':focus')).waitFor();
  await page.keyboard.type('isf');
  await page.getByText('Filmer', { exact: true }).filter({ visible: true }).waitFor();
  await page.keyboard.type('jord');
  assert.equal(await field.inputValue(), 'isfjord');
  await page.keyboard.press('Enter');
  await field.and(page.locator(':focus')).waitFor({ state: 'detached' });
});

test('beside its thumb, the progress bar accepts a long press and a drag, but changes no channel', async () => {
  const page = await client.openSignedIn();
  await play(page, 'vod/asset/film001');
  const bar = button(page, 'player_progress_bar');
  await withControls(page, 'player_progress_bar');
  await press(page, bar, { restMs: 900, from: 0.7 });
  await isPlaying(page, 3600);

  await followLink(page, `tavorin://play/live/${channelToStartOver()}`);
  const channel = await (await withControls(page, 'player_ch_number')).innerText();
  const live = await isPlaying(page);
  await withControls(page, 'player_progress_bar');
  await press(page, bar, { restMs: 0, from: 0.6, to: 0 });
  await isPlaying(page, 0, live - 30);
  assert.equal(await (await withControls(page, 'player_ch_number')).innerText(), channel);
});
