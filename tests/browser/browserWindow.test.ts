import { strict as assert } from 'node:assert';
import { type Locator, test } from '@playwright/test';
import { pressByKey } from './support/accessibility';
import { clientWithDemo, followLink, isInTabs } from './support/client';
import { isPlaying, pressControl } from './support/player';
import { card } from './support/rows';
import { until } from './support/until';

const client = clientWithDemo();

/** The page of a browser that fills the screen of a laptop with 1366 x 768 pixels. */
const LAPTOP = { width: 1366, height: 641 };
const WIDE = { width: 2560, height: 1310 };
const UPRIGHT = { width: 820, height: 1180 };

async function edgesOf(element: Locator) {
  const { x, y, width, height } = (await element.boundingBox())!;
  return { left: x, top: y, right: x + width, bottom: y + height };
}

test('on wide and low screens, the first page shows the gallery’s title and the next row above the tab bar', async () => {
  const page = await client.openSignedIn({ viewport: LAPTOP });
  await page.emulateMedia({ reducedMotion: 'reduce' });
  for (const viewport of [LAPTOP, WIDE]) {
    await page.setViewportSize(viewport);
    await page.reload();
    await isInTabs(page);
    const nextRow = page.getByTestId('stripe_topTen').last();
    await card(nextRow, 0).locator('img').first().waitFor();

    const subtitle = await edgesOf(page.getByText('Serier for lange kvelder'));
    const rowTitle = await edgesOf(nextRow.getByText('Topp 10 denne uken'));
    const tile = await edgesOf(card(nextRow, 0));
    const bar = await edgesOf(page.getByRole('tablist'));
    const icon = await edgesOf(page.getByRole('tab').first().locator('svg'));
    assert.ok(subtitle.bottom <= rowTitle.top);
    assert.ok(tile.top < bar.top);
    assert.ok(icon.top >= bar.top && icon.bottom <= bar.bottom);
  }
});

test('on a low screen, the row of channels over live television is wholly visible', async () => {
  const page = await client.openSignedIn({ viewport: LAPTOP });
  await followLink(page, 'tavorin://play/live/105');
  await isPlaying(page);
  await pressByKey(page, 'TV-guide');
  const times = page
    .getByTestId('mini_epg')
    .getByText(/^\d\d:\d\d/)
    .last();
  await until('the texts below the tiles to be visible', async () => (await edgesOf(times)).bottom < LAPTOP.height);
});

test('in an upright window, the texts of a programme are beside its video', async () => {
  const page = await client.openSignedIn({ viewport: UPRIGHT });
  await followLink(page, 'tavorin://play/live/105');
  await pressControl(page, 'player_info_button');
  await page.getByTestId('dp_title').waitFor();
  await isPlaying(page);
  const { right } = await edgesOf(page.getByTestId('dp_title'));
  await until('the video to be beside the title', async () => (await edgesOf(page.locator('video'))).left >= right);
});

test('the settings can still be read after the window was narrowed', async () => {
  const page = await client.openSignedIn({ viewport: LAPTOP });
  await page.getByTestId('header_account_menu_icon').first().click();
  const row = page.getByTestId('settings_page_age_rating');
  await row.waitFor();
  await page.setViewportSize({ width: 450, height: LAPTOP.height });
  await until('the row to fill most of the window', async () => {
    const { left, right } = await edgesOf(row);
    return right <= 450 && right - left >= 300;
  });
});
