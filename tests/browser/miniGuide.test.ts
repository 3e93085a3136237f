import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { channels } from '../../demo/catalogue/channels';
import { pressByKey } from './support/accessibility';
import { type ClientPage, clientWithDemo, followLink, isInTabs, signIn } from './support/client';
import { isPlaying, isPressed, opacityOf, pinControls, withControls } from './support/player';
import { until } from './support/until';

const client = clientWithDemo();

/** This channel never shows programmes above the viewer's age limit, which need a PIN. */
const CHANNEL = 'tavorin://play/live/105';
const LYING_PHONE = { width: 844, height: 390 };

async function isPlayingChannel(page: ClientPage, number: string) {
  await page.waitForFunction(
    (wanted) => document.querySelector('[data-testid="player_ch_number"]')?.textContent === wanted,
    number,
  );
  // While a video loads, the player shows a spinner and ignores swipes. So wait until the spinner has gone, too.
  await isPlaying(page);
  await page.getByTestId('player_picture').getByRole('progressbar').waitFor({ state: 'detached' });
  // The guide reloads for each channel, and has the neighbouring channels only after that.
  await page
    .getByTestId('mini_epg')
    .getByText(/^N[åu]$/)
    .first()
    .waitFor({ state: 'attached' });
}

async function drag(page: ClientPage, from: [x: number, y: number], to: [x: number, y: number]) {
  await page.mouse.move(...from);
  await page.mouse.down();
  await page.mouse.move(...to, { steps: 8 });
  await page.mouse.up();
}

/** Waits until the guide has stopped in the upper half of the window. Returns false if that takes too long. */
const isGuideUp = (page: ClientPage) =>
  page
    .waitForFunction(
      () => {
        const guide = document.querySelector('[data-testid="mini_epg"]')!;
        const { top } = guide.getBoundingClientRect();
        return new Promise<boolean>((resolve) =>
          setTimeout(() => resolve(top < innerHeight / 2 && guide.getBoundingClientRect().top === top), 300),
        );
      },
      undefined,
      { timeout: 8000 },
    )
    .then(
      () => true,
      () => false,
    );

/**
 * Drags the guide up, several times if necessary: a busy browser may notice only a small part of a quick drag, and the
 * guide then closes again.
 */
async function pullGuideUp(page: ClientPage, fromY = 380) {
  for (let pulls = 1; pulls <= 5; pulls++) {
    // This drag is longer than the guide is high.
    await drag(page, [420, fromY], [420, 5]);
    if (await isGuideUp(page)) return;
  }
  throw new Error('The guide stays down');
}

/** Waits until a tile is the first one in the guide that is fully visible. */
const opensTheRow = (page: ClientPage, tile: string) =>
  page.waitForFunction((testId) => {
    const { left, width } = document
      .querySelector(`[data-testid="mini_epg"] [data-testid="${testId}"]`)!
      .getBoundingClientRect();
    return left >= 0 && left < width;
  }, tile);

test('a short swipe over live television changes the channel, and so does a tile of the guide below', async () => {
  const page = await client.openSignedIn({ viewport: LYING_PHONE });
  await followLink(page, CHANNEL);
  await isPlayingChannel(page, '5');

  // On Android, a swipe from the edge means "back". If it counted, the next swipe would lead to channel 5 again.
  await drag(page, [20, 140], [200, 140]);
  await drag(page, [600, 140], [530, 140]);
  await isPlayingChannel(page, '6');

  await opensTheRow(page, 'card_5');
  await pullGuideUp(page);
  await opensTheRow(page, 'card_5');
  const tile = page.getByTestId('mini_epg').getByTestId('card_7');
  // On a busy machine, the guide may close again after `pullGuideUp` has seen it open. The press then misses the tile,
  // so this pulls the guide up again and retries.
  await until('the tile to be pressed', () => isPressed(tile), { step: () => pullGuideUp(page) });
  await isPlayingChannel(page, '8');
});

test('swipes and the guide below also reach a channel without programmes, and swipes lead on from it', async () => {
  const { position, name } = channels.find(({ hasEpg }) => !hasEpg)!;
  const neighbour = channels[position]!;
  const page = await client.openSignedIn({ viewport: LYING_PHONE });
  await followLink(page, `tavorin://play/live/${neighbour.id}`);
  await isPlayingChannel(page, `${neighbour.position}`);

  const info = page.getByTestId('player_info_button');
  await info.waitFor({ state: 'attached' });
  await drag(page, [530, 140], [600, 140]);
  await isPlayingChannel(page, `${position}`);
  // There is no programme whose page the button could open.
  await info.waitFor({ state: 'detached' });
  await drag(page, [600, 140], [530, 140]);
  await isPlayingChannel(page, `${neighbour.position}`);

  await pressByKey(page, 'TV-guide');
  await pressByKey(page, name);
  await isPlayingChannel(page, `${position}`);
});

test('a child’s swipes pass over the channels that the back end withholds', async () => {
  const page = await client.open({ viewport: LYING_PHONE });
  const forKids = channels.filter(({ theme }) => theme === 'kids').map(({ id }) => id);
  await page.route(/epg-now/, async (route) => {
    const response = await route.fetch();
    const { items, ...counts } = await response.json();
    const sent = items.filter(({ channelId }: { channelId: string }) => forKids.includes(channelId));
    await route.fulfill({ response, json: { items: sent, ...counts } });
  });
  await signIn(page, 'lindroth');
  await page.getByText('Smulan').click();
  await isInTabs(page);
  await followLink(page, 'tavorin://play/live/136');
  await isPlayingChannel(page, '36');
  // These two are for children. Channel 35, which has no guide, is passed over, too.
  for (const number of ['25', '18']) {
    await drag(page, [530, 140], [600, 140]);
    await isPlayingChannel(page, number);
  }
});

test('a mouse drags the tiles of the open guide sideways', async () => {
  const page = await client.openSignedIn({ viewport: LYING_PHONE });
  await followLink(page, CHANNEL);
  await isPlayingChannel(page, '5');
  await pressByKey(page, 'TV-guide');
  assert.ok(await isGuideUp(page));
  // The tiles accept the mouse only when the guide has come to rest.
  await page.waitForFunction(() => document.elementFromPoint(600, 200)?.closest('[data-testid="card_6"]'));
  await drag(page, [600, 200], [500, 200]);
  await opensTheRow(page, 'card_5');
});

test('the controls fade while the guide is pulled over them, and not only once it is up', async () => {
  const page = await client.openSignedIn({ viewport: LYING_PHONE });
  await followLink(page, CHANNEL);
  await isPlayingChannel(page, '5');
  await withControls(page, 'player_title');
  await page.mouse.move(420, 380);
  await page.mouse.down();
  let pulled = 0;
  const pullFurther = () => {
    pulled = Math.min(230, pulled + 20);
    return page.mouse.move(420, 380 - pulled);
  };
  await until('the title to fade', async () => (await opacityOf(page, 'player_title')) === 0, { step: pullFurther });
});

test('the keyboard focus skips the guide while it is closed', async () => {
  const page = await client.openSignedIn({ viewport: LYING_PHONE });
  await followLink(page, CHANNEL);
  await isPlayingChannel(page, '5');
  await withControls(page, 'player_close');
  const reached: string[] = [];
  // Returns true if the focus has reached the pause button and, after that, the close button. Two visits to the close
  // button are not enough: on a slow machine, the controls may hide in between, and the focus then starts again at the
  // first element.
  const isOnceAround = () =>
    reached.includes('player_pause_button') &&
    reached.lastIndexOf('player_close') > reached.indexOf('player_pause_button');
  while (!isOnceAround() && !reached.includes('guide') && reached.length < 60) {
    await page.keyboard.press('Tab');
    reached.push(
      await page.evaluate(() => {
        const focused = document.activeElement;
        if (focused?.closest('[data-testid="mini_epg"]')) return 'guide';
        return focused?.getAttribute('data-testid') ?? '';
      }),
    );
  }
  assert(isOnceAround(), reached.join(', '));
});

test('the guide can be opened, closed and used to change the channel by keyboard', async () => {
  const page = await client.openSignedIn({ viewport: LYING_PHONE });
  await followLink(page, CHANNEL);
  await isPlayingChannel(page, '5');
  await pressByKey(page, 'TV-guide');
  const guide = (expanded: boolean) => page.getByRole('button', { name: 'TV-guide', expanded });
  await guide(true).waitFor();
  await page.keyboard.press('Enter');
  await guide(false).waitFor();
  await page.keyboard.press('Enter');
  await guide(true).waitFor();
  await page.keyboard.press('Escape');
  await guide(false).waitFor();
  await page.keyboard.press('Enter');
  await guide(true).waitFor();
  const tile = page.getByTestId('mini_epg').getByTestId('card_6');
  await pressByKey(page, (await tile.getAttribute('aria-label')) ?? '');
  await isPlayingChannel(page, '7');
});

test('the guide can be pulled up above the area in which an iPhone’s own gesture leaves the app', async () => {
  const page = await client.openSignedIn({ query: 'platform=ios', viewport: LYING_PHONE });
  const chromium = await client.context().newCDPSession(page);
  await chromium.send('Emulation.setSafeAreaInsetsOverride', { insets: { left: 47, right: 47, bottom: 21 } });
  await followLink(page, CHANNEL);
  await isPlayingChannel(page, '5');
  await pinControls(page);
  const placeOfGuide = async () => (await page.getByTestId('mini_epg').boundingBox())!.y;
  // The guide moves when the client has noticed the insets.
  await until('the guide to be visible above the area', async () => (await placeOfGuide()) < 390 - 21 - 15);
  const { y, height } = (await page.getByTestId('player_progress_bar').boundingBox())!;
  assert(y + height <= (await placeOfGuide()));
  await pullGuideUp(page, 366);
});

for (const [device, viewport] of [
  ['a short iPhone', { width: 375, height: 667 }],
  ['an iPad', { width: 1180, height: 820 }],
] as const) {
  test(`on ${device}, the tiles of the open guide are fully visible`, async () => {
    const page = await client.openSignedIn({ query: 'platform=ios', viewport });
    await followLink(page, CHANNEL);
    await isPlayingChannel(page, '5');
    await pressByKey(page, 'TV-guide');
    await page.getByRole('button', { name: 'TV-guide', expanded: true }).waitFor();
    const tile = page.getByTestId('mini_epg').getByTestId('card_4');
    await until('the tile to stand whole in the window', async () => {
      const { y, height } = (await tile.boundingBox())!;
      return y + height <= viewport.height;
    });
  });
}
