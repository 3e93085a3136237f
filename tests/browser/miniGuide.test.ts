import { test } from 'node:test';
import { type ClientPage, clientWithDemo, followLink } from './support/client';

const client = clientWithDemo();

const LYING_PHONE = { width: 844, height: 390 };

async function isPlayingChannel(page: ClientPage, number: string) {
  await page.waitForFunction((wanted) => {
    const shown = document.querySelector('[data-testid="player_ch_number"]')?.textContent;
    return shown === wanted && document.querySelector('video')?.paused === false;
  }, number);
  // The guide begins anew with each channel, and knows its neighbours once it has loaded them.
  await page.getByTestId('mini_epg').getByText('Nå', { exact: true }).first().waitFor({ state: 'attached' });
}

async function drag(page: ClientPage, from: [x: number, y: number], to: [x: number, y: number]) {
  await page.mouse.move(...from);
  await page.mouse.down();
  await page.mouse.move(...to, { steps: 8 });
  await page.mouse.up();
}

test('a swipe over a live picture changes the channel, and so does a tile of the guide below it', async () => {
  const page = await client.openSignedIn({ viewport: LYING_PHONE });
  await followLink(page, 'tavorin://play/live/104');
  await isPlayingChannel(page, '4');

  await drag(page, [600, 140], [200, 140]);
  await isPlayingChannel(page, '5');

  // Farther than the guide is high.
  await drag(page, [420, 380], [420, 5]);
  await page.getByTestId('mini_epg').getByTestId('card_6').click();
  await isPlayingChannel(page, '7');
});
