import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import {
  type ClientPage,
  clientWithDemo,
  followLink,
  holdBack,
  isInTabs,
  PHONE,
  signIn,
  TABLET,
} from './support/client';
import { isPlaying, pressControl } from './support/player';
import { card } from './support/rows';
import { channelToStartOver, hasNoCatchup, runningProgramme } from './support/runningProgramme';
import { until } from './support/until';

const client = clientWithDemo();

const FILM = 'tavorin://detail/vod/asset/film001';
const RENTAL = 'tavorin://detail/vod/asset/film005';
const SERIES = 'tavorin://detail/vod/series/series02';

async function openSignedIn(link: string, viewport?: { width: number; height: number }): Promise<ClientPage> {
  const page = await client.openSignedIn({ viewport });
  await openLink(page, link);
  return page;
}

async function openLink(page: ClientPage, url: string) {
  await followLink(page, url);
  await page.getByTestId('dp_title').last().waitFor();
}

const watchButton = (page: ClientPage) => page.getByTestId('dp_watch_button');

test('a film’s page shows its details, and related films open on their own pages', async () => {
  const page = await openSignedIn(FILM);
  await watchButton(page).waitFor();
  const title = await page.getByTestId('dp_title').innerText();
  const related = page.getByTestId('dp_ep_stripe_asset_id_1');
  await related.click();
  await page.getByTestId('dp_title').nth(1).waitFor();
  assert.notEqual(await page.getByTestId('dp_title').last().innerText(), title);
  await page.getByTestId('back_button').last().click();
  await page.getByTestId('dp_title').nth(1).waitFor({ state: 'detached' });
  assert.equal(await page.getByTestId('dp_title').innerText(), title);
  // The keyboard focus is back where it was.
  await page.waitForFunction(
    (tile) => document.activeElement?.getAttribute('data-testid') === tile,
    'dp_ep_stripe_asset_id_1',
  );
});

test('an episode without a description shows that of its series, which can be read in full', async () => {
  const described = (_: string, value: { type?: string } | null) => {
    if (value?.type === 'episode') return { ...value, longSynopsis: '', shortSynopsis: '' };
    return value?.type === 'series' ? { ...value, longSynopsis: `${'It snows. '.repeat(60)}Then it thaws.` } : value;
  };
  await client.context().route(/\/v1\/.*series02/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: JSON.parse(await response.text(), described) });
  });
  const page = await openSignedIn(SERIES);
  await page.getByTestId('dp_description').click();
  await page.getByText('Then it thaws.').waitFor();
});

test('a link opens its item above the open one', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await page.getByText('Astrid').click();
  await page.getByTestId('header_account_menu_icon').first().waitFor();
  await openLink(page, FILM);
  const title = await page.getByTestId('dp_title').innerText();
  await openLink(page, SERIES);
  await page.getByTestId('dp_season_tab').waitFor();
  await page.getByTestId('back_button').last().click();
  await page.getByTestId('dp_season_tab').waitFor({ state: 'detached' });
  assert.equal(await page.getByTestId('dp_title').innerText(), title);
});

for (const [device, viewport] of [
  ['a phone', undefined],
  ['a tablet', TABLET],
] as const) {
  test(`on ${device}, the watch button of a series plays the selected episode`, async () => {
    const page = await openSignedIn(SERIES, viewport);
    await watchButton(page)
      .getByText(/S1 E1$/)
      .waitFor();
    if (device === 'a phone') await page.getByTestId('dp_season_tab').getByRole('button').click();
    await page.getByTestId(/^dp_season_button_.* 3$/).click();
    await watchButton(page)
      .getByText(/S3 E1$/)
      .waitFor();
    await page
      .getByTestId('dp_ep_stripe_asset_id_1')
      .first()
      .click({ position: { x: 10, y: 10 } });
    await watchButton(page)
      .getByText(/S3 E2$/)
      .waitFor();

    await client.context().setOffline(true);
    await page.getByRole('alertdialog').getByText(/AN01$/).waitFor();
    await client.context().setOffline(false);
    await watchButton(page)
      .getByText(/S3 E2$/)
      .waitFor();
  });

  test(`on ${device}, a long list of seasons opens at the current season`, async () => {
    await client.context().route('**/v1/series/*', async (route) => {
      const response = await route.fetch();
      const series = await response.json();
      const seasons = Array.from({ length: 22 }, (_, index) => ({
        number: index + 1,
        episodes: [{ ...series.seasons[0].episodes[0], assetId: `season${index}`, seasonNumber: index + 1 }],
      }));
      await route.fulfill({ response, json: { ...series, seasons } });
    });
    const page = await openSignedIn(`${SERIES}/18/1`, viewport);
    if (device === 'a phone') await page.getByTestId('dp_season_tab').getByRole('button').click();
    const next = page.getByTestId(/^dp_season_button_.* 19$/);
    await next.waitFor();
    await page.waitForFunction(
      (button) => {
        const { x, y, width, height } = button!.getBoundingClientRect();
        return button!.contains(document.elementFromPoint(x + width / 2, y + height / 2));
      },
      await next.elementHandle(),
    );
    await next.click();
    await watchButton(page)
      .getByText(/S19 E1$/)
      .waitFor();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  });
}

test('a favourite is saved, and a change that the back end refuses is not shown as successful', async () => {
  const page = await openSignedIn(FILM);
  const add = page.getByTestId('dp_add_to_favorite_button');
  const remove = page.getByTestId('dp_remove_from_favorite_button');
  // The second response is the web page that a public network sends to users who haven't logged in to it. The client
  // then repeats its request once, so this fault must apply to two requests.
  for (const fault of [
    { status: 500, times: 1 },
    { status: 200, body: '<html>Log in</html>', times: 2 },
  ]) {
    await client.control('POST', 'faults', { path: '/v1/favorites/asset/film001', ...fault });
    await add.click();
    const failure = page.getByRole('alert').getByText(/kunne ikke/i);
    await failure.waitFor();
    await failure.waitFor({ state: 'detached' });
  }
  await add.click();
  await remove.waitFor();
  await page.getByTestId('back_button').click();
  await openLink(page, FILM);
  await remove.click();
  await add.waitFor();
  const changes = (await client.requests('/v1/favorites/asset/film001')).map(({ method, status }) => [method, status]);
  assert.deepEqual(changes, [
    ['PUT', 500],
    ['PUT', 200],
    ['PUT', 200],
    ['PUT', 204],
    ['DELETE', 204],
  ]);
});

test('a film is rented on the operator’s page, and then plays', async () => {
  const page = await openSignedIn(RENTAL);
  const operatorPage = page.frameLocator('iframe');
  await page.getByTestId('dp_rent_button').click();
  await operatorPage.getByText(/49\.00/).waitFor();
  await page.getByTestId('back_button').last().click();
  await page.getByTestId('dp_rent_button').click();
  assert.deepEqual(await client.requests('/v1/transactions/purchase'), []);

  await operatorPage.getByText(/49\.00/).click();
  await watchButton(page).waitFor();
  const purchases = await client.requests('/v1/transactions/purchase');
  assert.deepEqual(
    purchases.map(({ body, status }) => ({ body, status })),
    [{ body: { assetId: 'film005', offerId: 'film005-rent' }, status: 204 }],
  );
});

for (const [device, viewport] of [
  ['a phone', PHONE],
  ['a tablet', TABLET],
] as const) {
  test(`on ${device}, the favourite button doesn’t move when the offers of a rental load`, async () => {
    const page = await client.openSignedIn({ viewport });
    const letThrough = await holdBack(page, /transactions\/asset/);
    await openLink(page, RENTAL);
    const heart = page.getByTestId('dp_add_to_favorite_button');
    if (device === 'a phone') await heart.waitFor();
    const before = await heart.boundingBox({ timeout: 2000 }).catch(() => null);
    letThrough();
    await page.getByTestId('dp_buy_button').waitFor();
    const after = await heart.boundingBox();
    assert.deepEqual(before, device === 'a phone' ? after : null);
  });
}

test('while purchases fail to load, a rented film still plays, and no film is offered for sale', async () => {
  const first = await openSignedIn(RENTAL);
  await first.getByTestId('dp_rent_button').click();
  await first
    .frameLocator('iframe')
    .getByText(/49\.00/)
    .click();
  await watchButton(first).waitFor();
  await first.close();

  await client.control('POST', 'faults', { path: '/v1/user/entitlements', status: 503 });
  const page = await client.open();
  await isInTabs(page);
  await openLink(page, RENTAL);
  await watchButton(page).click();
  await isPlaying(page);
  await pressControl(page, 'player_close');

  await openLink(page, 'tavorin://detail/vod/asset/film010');
  const retry = page.getByRole('button', { name: 'Prøv på nytt' });
  await retry.click();
  await retry.waitFor();
  assert.equal(await page.getByTestId('dp_rent_button').count(), 0);
  assert.equal(await watchButton(page).filter({ visible: true }).count(), 0);
  await client.control('DELETE', 'faults');
  // The request of the first press may still be running, and succeed now. The button then disappears by itself.
  const rentButton = page.getByTestId('dp_rent_button');
  await Promise.race([retry.click().catch(() => {}), rentButton.waitFor()]);
  await rentButton.waitFor();
});

test('a link to play a rental opens its offers until it is paid for, and then plays it', async () => {
  const link = 'tavorin://play/vod/asset/film005';
  const page = await openSignedIn(link);
  await page.getByTestId('dp_rent_button').click();
  await page
    .frameLocator('iframe')
    .getByText(/49\.00/)
    .click();
  await watchButton(page).waitFor();
  await page.close();
  await isPlaying(await client.open({ query: `link=${link}` }));
});

test('a film that was being paid for when the client was closed is not for sale again, and can then be watched', async () => {
  const PAYMENT = '/v1/transactions/purchase';
  const first = await openSignedIn(RENTAL);
  // The client must have started again before the payment is done, also on a busy machine.
  await client.control('POST', 'faults', { path: PAYMENT, delayMs: 40_000 });
  await first.getByTestId('dp_rent_button').click();
  await first
    .frameLocator('iframe')
    .getByText(/49\.00/)
    .click();
  await until('the payment', async () => (await client.requests(PAYMENT)).length);
  await first.close();

  const page = await client.open();
  await isInTabs(page);
  await openLink(page, RENTAL);
  await page.getByText('Vi sjekker betalingen din.').waitFor();
  assert.equal(await page.getByTestId('dp_rent_button').count(), 0);
  await watchButton(page).waitFor();
  assert.equal((await client.requests(PAYMENT)).length, 1);
});

test('a user abroad sees an error before paying for a film, and after a link to play one', async () => {
  const page = await client.open();
  await signIn(page, 'utland');
  await isInTabs(page);
  await openLink(page, RENTAL);
  await page.getByTestId('dp_rent_button').click();
  const error = page.getByRole('alertdialog').getByText(/AP08$/);
  await error.waitFor();
  await page.getByRole('alertdialog').getByRole('button').click();
  await page.getByTestId('dp_rent_button').waitFor();
  assert.equal(await page.locator('iframe').count(), 0);

  await followLink(page, 'tavorin://play/vod/asset/film001');
  await error.waitFor();
  await page.getByRole('alertdialog').getByRole('button').click();
  await isInTabs(page);
});

for (const [response, link, fault] of [
  ['an error', SERIES, { path: '/v1/series/*', status: 500 }],
  ['an empty response', FILM, { path: '/v1/asset/*', status: 200, body: {} }],
] as const) {
  test(`an item that no longer exists shows an error after ${response}, and the user can go back`, async () => {
    const page = await client.open();
    await signIn(page, 'solveig');
    await page.getByTestId('stripe_homeGallery').getByTestId('card_0').waitFor();
    await client.control('POST', 'faults', fault);
    await followLink(page, link);
    await page.getByRole('alertdialog').getByText(/AG02$/).waitFor();
    await page.getByRole('alertdialog').getByRole('button').click();
    await page.getByTestId('stripe_homeGallery').getByTestId('card_0').waitFor();
  });
}

test('a film opens from its tile and plays even if its details fail to load', async () => {
  const page = await client.openSignedIn();
  await client.control('POST', 'faults', { path: '/v1/asset/*', status: 500 });
  const films = page.getByTestId('stripe_topTen');
  await films.scrollIntoViewIfNeeded();
  await card(films, 0).click();
  await watchButton(page).click();
  await isPlaying(page);
  // The back key closes first the player and then the film's page.
  await page.keyboard.press('Escape');
  await page.getByTestId('player_picture').waitFor({ state: 'detached' });
  await page.keyboard.press('Escape');
  await page.getByTestId('dp_title').waitFor({ state: 'detached' });
});

test('a programme keeps playing on its detail page', async () => {
  const page = await client.openSignedIn();
  await followLink(page, `tavorin://play/live/${channelToStartOver()}`);
  await pressControl(page, 'player_info_button');
  await page.getByTestId('dp_title').waitFor();
  await page.waitForFunction(() => {
    const [video] = document.querySelectorAll('video');
    return document.querySelectorAll('video').length === 1 && !video?.paused && (video?.currentTime ?? 0) > 0;
  });
  await watchButton(page).waitFor();
});

test('the page of a live programme shows its picture if the channel has no catch-up', async () => {
  const page = await openSignedIn(`tavorin://detail/live/${runningProgramme(hasNoCatchup).channel.id}`);
  await watchButton(page).waitFor();
  // The small player would wait for a stream forever.
  assert.equal(await page.getByTestId('player_picture').count(), 0);
  await watchButton(page).click();
  await isPlaying(page);
});
