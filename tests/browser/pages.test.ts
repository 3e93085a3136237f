import { strict as assert } from 'node:assert';
import { type Locator, test } from '@playwright/test';
import { type ClientPage, clientWithDemo, holdBack, isInTabs, PHONE, signIn, TABLET } from './support/client';
import { anotherDevice, returnLater } from './support/otherDevice';
import { card } from './support/rows';
import { until } from './support/until';

const client = clientWithDemo();

const row = (page: ClientPage, moduleId: string) => page.getByTestId(`stripe_${moduleId}`).last();
const openTab = (page: ClientPage, name: string) => page.getByTestId(`footer_module_main_menu_${name}`).click();

/** Scrolls the page with the mouse wheel until a row is in view. */
async function scrollTo(page: ClientPage, wanted: Locator) {
  await page.mouse.move(195, 420);
  const isInView = async () => (await wanted.isVisible()) && ((await wanted.boundingBox())?.y ?? 0) <= 500;
  await until(`${wanted} to be in view`, isInView, { step: () => page.mouse.wheel(0, 300) });
}

const enter = {
  guest: (page: ClientPage) => page.getByText('Enter as guest').click(),
  subscriber: (page: ClientPage) => signIn(page, 'solveig'),
  'subscriber without an entitlement tag': async (page: ClientPage) => {
    await client.control('POST', 'switches', { withoutEntitlementTag: true });
    await signIn(page, 'solveig');
  },
};

for (const [viewer, goIn] of Object.entries(enter)) {
  test(`every tab has content and no spinner for a ${viewer}`, async () => {
    const page = await client.open();
    await goIn(page);
    await isInTabs(page);
    const tabs = { home: 'topTen', tv_hub: 'onNow', movies: 'newFilms', series: 'newSeries' };
    for (const [name, moduleId] of Object.entries(tabs)) {
      await openTab(page, name);
      await card(row(page, moduleId), 0).locator('img').first().waitFor();
      // Spinners out of view would keep the phone busy.
      await until('the spinners to disappear', async () => (await page.getByRole('progressbar').count()) === 0);
    }
    await openTab(page, 'catchup');
    await page
      .getByTestId(/^asset_id_/)
      .first()
      .waitFor();
  });
}

test('a row with cards and two lists shows all of their items once', async () => {
  const page = await client.open();
  await enter.guest(page);
  await isInTabs(page);
  await openTab(page, 'movies');
  const picks = row(page, 'picks');
  await scrollTo(page, picks);

  // Two cards, the maximum number of items from the first list, and all items of the second one.
  const count = 2 + 17 + 20;
  const names: (string | null)[] = [];
  for (let index = 0; index < count; index++) {
    const tile = card(picks, index);
    await tile.scrollIntoViewIfNeeded();
    names.push(await tile.getAttribute('aria-label'));
  }
  assert.deepEqual(names.slice(0, 2), ['Drama', 'Documentary']);
  assert.equal(new Set(names).size, count);
  assert.equal(await card(picks, count).count(), 0);
});

test('a tile is fully visible when it gets the keyboard focus', async () => {
  const page = await client.open();
  await enter.guest(page);
  await isInTabs(page);
  await openTab(page, 'movies');
  await card(row(page, 'newFilms'), 0).focus();
  await page.keyboard.press('Tab');
  const { x, width } = (await card(row(page, 'newFilms'), 1).boundingBox()) ?? { x: -1, width: 0 };
  assert.ok(x >= 0 && x + width <= 390, `from ${x} to ${x + width}`);
});

test('a row stops at the start of a tile, even after a small turn of the mouse wheel', async () => {
  const page = await client.open();
  await enter.guest(page);
  await isInTabs(page);
  await openTab(page, 'movies');
  const films = row(page, 'newFilms');
  const start = (await card(films, 0).boundingBox())?.x;
  await card(films, 0).hover();
  for (const index of [1, 2]) {
    await page.mouse.wheel(60, 0);
    await until(`the row to rest at tile ${index}`, async () => (await card(films, index).boundingBox())?.x === start);
  }
});

test('a click that moves a little opens a tile, and a drag only moves the row to the start of another one', async () => {
  const page = await client.openSignedIn();
  await openTab(page, 'movies');
  const films = row(page, 'newFilms');
  const { x, y, height } = (await card(films, 0).boundingBox())!;
  // A mouse also moves a little during a click.
  await page.mouse.move(200, y + 30);
  await page.mouse.down();
  await page.mouse.move(195, y + 32);
  await page.mouse.up();
  await page.getByTestId('dp_watch_button').waitFor();
  await page.keyboard.press('Escape');
  await card(films, 0).and(page.locator(':focus')).waitFor();

  const drags = [
    { end: 'in the row', byX: -100, toY: y + 30, stopsAt: 1 },
    { end: 'below the row', byX: -100, toY: y + height + 80, stopsAt: 2 },
    { end: 'outside the window', byX: -400, toY: y + 30, stopsAt: 4 },
    { end: 'in the other direction', byX: 80, toY: y + 30, stopsAt: 3 },
  ];
  for (const { end, byX, toY, stopsAt } of drags) {
    await page.mouse.move(200, y + 30);
    await page.mouse.down();
    await page.mouse.move(200 + byX, y + 30, { steps: 8 });
    await page.mouse.move(200 + byX, toY);
    await page.mouse.up();
    const isThere = async () => Math.abs(((await card(films, stopsAt).boundingBox())?.x ?? 0) - x) <= 1;
    await until(`the row to stop at tile ${stopsAt} after a drag that ends ${end}`, isThere);
  }
});

test('a tile that a mouse drags up or down doesn’t open', async () => {
  const page = await client.openSignedIn();
  await openTab(page, 'movies');
  const { x, y } = (await card(row(page, 'newFilms'), 0).boundingBox())!;
  await page.mouse.move(x + 30, y + 30);
  await page.mouse.down();
  await page.mouse.move(x + 30, y + 60, { steps: 5 });
  await page.mouse.up();
  await page.waitForTimeout(500);
  assert.equal(await page.getByTestId('dp_title').count(), 0);
});

test('a page is where it was when the viewer returns to it, even if the pressed tile was partly out of view', async () => {
  const page = await client.openSignedIn();
  await openTab(page, 'movies');
  const film = card(row(page, 'newFilms'), 1);
  await film.hover();
  await page.mouse.wheel(0, 100);
  await (await film.elementHandle())!.waitForElementState('stable');
  const before = (await film.boundingBox())!;
  assert.ok(before.y < 48 && before.x + before.width > 390, 'the tile is completely in view');
  const back = page.getByTestId('back_button').filter({ visible: true });
  for (const goBack of [() => page.keyboard.press('Escape'), () => back.press('Enter')]) {
    await page.mouse.click(before.x + 40, before.y + before.height - 20);
    await page.getByTestId('dp_watch_button').waitFor();
    await goBack();
    await film.and(page.locator(':focus')).waitFor();
    assert.deepEqual(await film.boundingBox(), before);
  }
});

test('the title of a page gets smaller instead of being cut off by the buttons', async () => {
  const page = await client.open({ viewport: { width: 360, height: 640 } });
  await signIn(page, 'aino');
  await page.getByText('Aino').first().click();
  await isInTabs(page);
  await page.evaluate("tavorinCastDevices = [{ deviceId: '1', friendlyName: 'Television' }]");
  await openTab(page, 'catchup');
  // While the tab changes, the button of the previous page is still visible, too.
  await page.getByTestId('header_cast').filter({ visible: true }).last().waitFor();
  const title = page.getByText('Ohjelma-arkisto').filter({ visible: true }).first();
  assert.equal(await title.evaluate(({ scrollWidth, clientWidth }) => scrollWidth > clientWidth), false);
});

/** Saves a play position as another device would do, and then returns to the client. */
async function watchHalf(page: ClientPage, item: { assetId: string } | { airingId: string }) {
  const send = await anotherDevice(page);
  const data = { ...item, currentPosition: 600, sessionId: 's', deviceId: 'd', profileId: 'solveig1' };
  await send('POST', '/v1/stream/bookmark', data);
  await returnLater(page);
}

test('a film continues at the position from another device', async () => {
  const page = await client.open();
  await enter.subscriber(page);
  await isInTabs(page);
  await watchHalf(page, { assetId: 'film001' });
  await card(row(page, 'continueWatching'), 0).click();
  await page.getByTestId('dp_watch_button').getByText('Fortsett').waitFor();
});

test('an item that is removed from the continue-watching row disappears at once and for good', async () => {
  const page = await client.open();
  await enter.subscriber(page);
  await isInTabs(page);
  await watchHalf(page, { assetId: 'film001' });
  const watched = row(page, 'continueWatching');
  const first = card(watched, 0);
  await scrollTo(page, watched);
  const name = (await first.getAttribute('aria-label')) ?? '';
  await first.getByRole('button').click();
  await page.getByText('Jeg er ferdig med denne').click();

  const gone = watched.getByRole('button', { name, exact: true });
  await gone.waitFor({ state: 'detached' });
  await page.reload();
  await isInTabs(page);
  await row(page, 'topTen').waitFor();
  await page.waitForLoadState('networkidle');
  assert.equal(await gone.count(), 0);
});

test('news open, play and continue as the pressed broadcast, until the viewer is done with them', async () => {
  const page = await client.openSignedIn();
  await openTab(page, 'tv_hub');
  const news = row(page, 'missedNews');
  await scrollTo(page, news);
  const request = page.waitForRequest(/\/v1\/series\/.*airingId=/);
  await card(news, 1).click();
  const airingId = new URL((await request).url()).searchParams.get('airingId') ?? '';
  const watch = page.getByTestId('dp_watch_button');
  const stream = page.waitForRequest(new RegExp(`/streams/catchup/${airingId}/`));
  await watch.click();
  await stream;
  await page.keyboard.press('Escape');

  await watchHalf(page, { airingId });
  await watch.getByText('Fortsett').waitFor();
  await page.keyboard.press('Escape');
  await openTab(page, 'home');
  const watched = row(page, 'continueWatching');
  await scrollTo(page, watched);
  await card(watched, 0).click();
  await watch.getByText('Fortsett').waitFor();
  await page.keyboard.press('Escape');
  await card(watched, 0).getByRole('button').click();
  await page.getByText('Jeg er ferdig med denne').click();
  await watched.waitFor({ state: 'detached' });
});

test('the rows of a page are loaded only once when the connection is back', async () => {
  const page = await client.open();
  await enter.guest(page);
  await row(page, 'topTen').waitFor();
  await page.waitForLoadState('networkidle');
  await client.context().setOffline(true);
  await row(page, 'topTen').waitFor({ state: 'detached' });
  await client.control('DELETE', 'requests');
  await client.context().setOffline(false);
  await row(page, 'topTen').waitFor();
  await page.waitForLoadState('networkidle');
  assert.equal((await client.requests('/v1/medialist/TOP_TEN')).length, 1);
});

test('a page whose rows failed to load tries again when it is next opened', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  // A public network responds with a web page until the user has logged in to the network.
  for (const list of ['KIDS*', 'SERIES_ALL', 'FILMS_POPULAR']) {
    const path = `/v1/medialist/${list}`;
    await client.control('POST', 'faults', { path, status: 200, body: '<html>Welcome</html>' });
  }
  await page.getByText('Smulan').first().click();
  await isInTabs(page);
  await page.getByRole('alert').waitFor();
  // Wait until all rows have failed, not only the first one.
  await page.getByRole('progressbar').first().waitFor({ state: 'hidden' });

  await client.control('DELETE', 'requests');
  await openTab(page, 'series');
  await row(page, 'newSeries').waitFor();
  await client.control('DELETE', 'faults');
  await openTab(page, 'home_kids');
  await card(row(page, 'kids'), 0).waitFor();
  assert.equal((await client.requests('/v1/medialist/KIDS')).length, 1);
});

test('a row that failed to load still shows its title', async () => {
  const page = await client.openSignedIn();
  await client.control('POST', 'faults', { path: '/v1/medialist/FILMS_NEW', status: 500 });
  await openTab(page, 'movies');
  await page.getByRole('alert').filter({ visible: true }).first().waitFor();
  const title = page.getByTestId('stripe_title_0').filter({ visible: true });
  await title.and(page.getByRole('heading', { name: 'Nye filmer' })).waitFor({ timeout: 5000 });
});

test('a grid that failed to load tries again when it is next opened', async () => {
  const page = await client.open();
  await enter.guest(page);
  await row(page, 'topTen').waitFor();
  await client.control('POST', 'faults', { path: '/v1/channels', status: 500 });
  await openTab(page, 'catchup');
  // Wait for a visible error message. The previous page is hidden now, but it may also contain one, because its row of
  // channels may have failed, too.
  await page.getByRole('alert').locator('visible=true').first().waitFor();
  await openTab(page, 'movies');
  await row(page, 'newFilms').waitFor();
  await client.control('DELETE', 'faults');
  await openTab(page, 'catchup');
  await page
    .getByTestId(/^asset_id_/)
    .first()
    .waitFor();
});

test('a row that loads late doesn’t move the rows below it', async () => {
  const page = await client.open();
  await enter.guest(page);
  await isInTabs(page);
  const late = [
    { tab: 'movies', address: /FILMS_NEW/, arriving: 'newFilms', below: 'filmGenres' },
    { tab: 'tv_hub', address: /epg-now/, arriving: 'onNow', below: 'guideLink' },
  ];
  for (const { tab, address, arriving, below } of late) {
    const letThrough = await holdBack(page, address);
    await openTab(page, tab);
    await row(page, below).waitFor();
    assert.equal(await page.getByTestId(`stripe_${arriving}`).locator('visible=true').count(), 0);
    const top = async () => (await row(page, below).boundingBox())?.y;
    const before = await top();
    letThrough();
    await card(row(page, arriving), 0).waitFor();
    assert.equal(await top(), before, `${below} has moved`);
  }
});

for (const [device, viewport] of Object.entries({ phone: PHONE, tablet: TABLET })) {
  test(`nothing moves while the rows of a page load on a slow ${device}`, async () => {
    const page = await client.open({ viewport });
    // The gallery on the home page must not turn by itself before the first tab is pressed.
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await enter.guest(page);
    await isInTabs(page);
    const devTools = await client.context().newCDPSession(page);
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const moved = await page.evaluateHandle(() => {
      const texts: (string | null | undefined)[] = [];
      new PerformanceObserver((shifts) => {
        for (const { sources } of shifts.getEntries() as (PerformanceEntry & { sources: { node?: Node }[] })[]) {
          texts.push(...sources.map(({ node }) => node?.textContent));
        }
      }).observe({ type: 'layout-shift' });
      return texts;
    });
    for (const [tab, lastInView] of Object.entries({ tv_hub: 'channels', movies: 'popularFilms' })) {
      await openTab(page, tab);
      await row(page, lastInView).waitFor();
      await page.waitForTimeout(500);
    }
    assert.deepEqual(await moved.jsonValue(), []);
  });
}

test('the rows below stay in place when "Continue watching" turns out to be empty', async () => {
  const page = await client.open();
  const letThrough = await holdBack(page, /continue-watching/);
  await enter.subscriber(page);
  await card(row(page, 'topTen'), 0).waitFor();
  const top = async () => (await row(page, 'topTen').boundingBox())?.y;
  const before = await top();
  const isAnswered = page.waitForResponse(/continue-watching/);
  letThrough();
  await isAnswered;
  await page.waitForTimeout(500);
  assert.equal(await top(), before);
});
