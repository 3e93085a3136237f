import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { startOfDay } from 'date-fns/startOfDay';
import { channels } from '../../demo/catalogue/channels';
import { programmesBetween } from '../../demo/catalogue/guide';
import { type ClientPage, clientWithDemo, signIn } from './support/client';
import { returnLater } from './support/otherDevice';
import { card } from './support/rows';
import { until } from './support/until';

const client = clientWithDemo();

/** The name of the visible page of the gallery. */
async function shownPage(page: ClientPage): Promise<string | null> {
  const shown = page.getByTestId('stripe_homeGallery').getByRole('button');
  await shown.waitFor();
  return shown.getAttribute('aria-label');
}

async function waitForOtherPage(page: ClientPage, than: string | null) {
  await until(`another page than ${than}`, async () => (await shownPage(page)) !== than);
}

async function swipeLeft(page: ClientPage) {
  await page.mouse.move(300, 300);
  await page.mouse.down();
  await page.mouse.move(80, 310, { steps: 8 });
  await page.mouse.up();
}

test('the gallery follows swipes, turns pages by itself, and stops while it is not visible', async () => {
  const page = await client.openSignedIn();
  const first = await shownPage(page);
  assert.equal(first, 'Nordnatt');
  await swipeLeft(page);
  await waitForOtherPage(page, first);

  const second = await shownPage(page);
  await waitForOtherPage(page, second);

  const third = await shownPage(page);
  await page.mouse.wheel(0, 2000);
  await page.waitForTimeout(7500);
  await page.mouse.wheel(0, -2000);
  assert.equal(await shownPage(page), third);
});

test('the gallery turns by mouse wheel and keyboard, and stops while it has the focus', async () => {
  const page = await client.openSignedIn();
  const first = await shownPage(page);
  await page.mouse.move(200, 300);
  await page.mouse.wheel(200, 0);
  await waitForOtherPage(page, first);

  const shown = page.getByTestId('stripe_homeGallery').getByRole('button');
  const hasFocus = () => shown.evaluate((button) => button === document.activeElement);
  await until('the focus to reach the gallery', hasFocus, { step: () => page.keyboard.press('Tab') });
  const second = await shownPage(page);
  await page.keyboard.press('ArrowRight');
  await waitForOtherPage(page, second);
  await until('the focus to follow the gallery', hasFocus);

  const third = await shownPage(page);
  await page.waitForTimeout(7500);
  assert.equal(await shownPage(page), third);
});

const returns = {
  'is reloaded with the retry button': (page: ClientPage) => page.getByText('Prøv på nytt').click(),
  'is opened again from another tab': async (page: ClientPage) => {
    await page.getByRole('tab').nth(1).click();
    await page.getByRole('tab').nth(0).click();
  },
  'is open while the user returns to the client': returnLater,
};

for (const [occasion, comeBack] of Object.entries(returns)) {
  test(`a gallery that failed to load is loaded when the page ${occasion}`, async () => {
    await client.control('POST', 'faults', { path: '/v1/medialist/SPOTLIGHT', status: 500 });
    const page = await client.openSignedIn();
    const failure = page.getByRole('alert').filter({ visible: true });
    await failure.waitFor();
    await client.control('DELETE', 'faults');
    await comeBack(page);
    await failure.waitFor({ state: 'detached' });
    const first = await shownPage(page);
    await page.mouse.move(200, 300);
    await page.mouse.wheel(200, 0);
    await waitForOtherPage(page, first);
  });
}

for (const count of [1, 2]) {
  test(`in a gallery of ${count}, the visible page has the keyboard focus`, async () => {
    await client.context().route(/SPOTLIGHT/, async (route) => {
      const response = await route.fetch();
      const list = await response.json();
      // One page of the gallery comes from the configuration, so the list only has the others.
      await route.fulfill({
        response,
        json: { ...list, totalCount: count - 1, items: list.items.slice(0, count - 1) },
      });
    });
    const page = await client.openSignedIn();
    const shown = page.getByTestId('stripe_homeGallery').getByRole('button');
    await until('the focus to reach the gallery', () => shown.and(page.locator(':focus')).count(), {
      step: () => page.keyboard.press('Tab'),
    });
    // Until it has the focus, the gallery may turn by itself.
    const first = await shownPage(page);
    for (const key of ['ArrowLeft', 'ArrowLeft', 'ArrowRight']) {
      const before = await shownPage(page);
      await page.keyboard.press(key);
      if (count > 1) await waitForOtherPage(page, before);
      else await page.waitForTimeout(700);
      await shown.and(page.locator(':focus')).waitFor();
      const { x, width } = (await shown.boundingBox()) ?? { x: -1, width: 0 };
      assert.ok(x >= 0 && x + width <= 390, `${key} leads to ${x}`);
    }
    assert.equal((await shownPage(page)) === first, count === 1);
  });
}

test('the gallery doesn’t turn by itself if the user prefers reduced motion', async () => {
  const page = await client.open();
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn(page, 'solveig');
  const first = await shownPage(page);
  await page.waitForTimeout(7500);
  assert.equal(await shownPage(page), first);
});

test('pages fill the window after it is turned, and all tabs are visible', async () => {
  const page = await client.openSignedIn({ viewport: { width: 800, height: 1280 } });
  const picture = page.getByTestId('stripe_homeGallery').getByRole('button');
  const isAsWideAs = (width: number) =>
    until(`a picture ${width} wide`, async () => (await picture.boundingBox())?.width === width);
  await isAsWideAs(800);
  const lastTab = await page.getByRole('tab').last().boundingBox();
  assert.ok(
    lastTab && lastTab.x + lastTab.width <= 800,
    `the last tab ends at ${lastTab && lastTab.x + lastTab.width}`,
  );
  await page.setViewportSize({ width: 1280, height: 800 });
  await isAsWideAs(1280);
});

test('a list loads to its end, with each item once', async () => {
  const page = await client.openSignedIn();
  const row = page.getByTestId('stripe_newSeries');
  await until('the row to be in view', () => row.isVisible(), { step: () => page.mouse.wheel(0, 400) });
  await row.getByRole('heading').click();

  const tiles = page.getByTestId(/^asset_id_/);
  await tiles.first().waitFor();
  await client.control('DELETE', 'requests');
  const seen = new Set<string>();
  let looksInVain = 0;
  const findsNoMore = async () => {
    const before = seen.size;
    for (const id of await tiles.evaluateAll((found) => found.map((tile) => tile.getAttribute('data-testid')))) {
      if (id) seen.add(id);
    }
    looksInVain = seen.size > before ? 0 : looksInVain + 1;
    return looksInVain === 10;
  };
  await until('the end of the list', findsNoMore, {
    step: async () => {
      await page.mouse.wheel(0, 900);
      await page.waitForTimeout(100);
    },
  });
  const offsets = (await client.requests('/v1/medialist/SERIES_NEW')).map(({ query }) => Number(query.offset));
  assert.equal(new Set(offsets).size, offsets.length);
  assert.ok(seen.size > 15, `${seen.size} items`);
});

test('a list that failed to load is there after the next return to the client', async () => {
  const page = await client.openSignedIn();
  const row = page.getByTestId('stripe_newSeries');
  await until('the row to be in view', () => row.isVisible(), { step: () => page.mouse.wheel(0, 400) });
  await client.control('POST', 'faults', { path: '/v1/medialist/SERIES_NEW', status: 500 });
  await row.getByRole('heading').click();
  await page.getByText('Prøv på nytt').waitFor();
  await client.control('DELETE', 'faults');
  await returnLater(page);
  await page.getByTestId('asset_id_0').waitFor();
});

test('the grid at the end of a page goes on loading, even if the user is always at its very end', async () => {
  const page = await client.openSignedIn();
  await page.getByTestId('footer_module_main_menu_movies').click();
  const tiles = page.getByTestId(/^asset_id_/);
  await until('the grid to be in view', () => tiles.count(), { step: () => page.mouse.wheel(0, 2000) });
  await tiles.first().evaluate((tile) => {
    let list = tile.parentElement;
    while (list && getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;
    if (!list) return;
    new MutationObserver(() => {
      if (list) list.scrollTop = list.scrollHeight;
    }).observe(list, { childList: true, subtree: true });
    list.scrollTop = list.scrollHeight;
  });
  await until('five pages', async () => (await tiles.count()) >= 75);
});

test('a catch-up channel has a row for each of its last seven days', async () => {
  const page = await client.openSignedIn();
  await page.getByRole('tab').nth(2).click();
  await client.control('DELETE', 'requests');
  await page.getByTestId('asset_id_0').click();
  const format = new Intl.DateTimeFormat('nb-NO', { weekday: 'long', day: 'numeric', month: 'long' });
  // Shortly after midnight, no programme of today has ended yet.
  const midnightMs = startOfDay(new Date()).getTime();
  const hasToday = programmesBetween(channels[0]!, midnightMs, Date.now()).some(
    ({ startMs, endMs }) => startMs >= midnightMs && endMs < Date.now() - 60_000,
  );
  for (let daysAgo = hasToday ? 0 : 1; daysAgo < 7; daysAgo++) {
    const day = new Date();
    day.setDate(day.getDate() - daysAgo);
    const [weekday, date, month] = ['weekday', 'day', 'month'].map(
      (wanted) => format.formatToParts(day).find(({ type }) => type === wanted)?.value,
    );
    await page.getByText(new RegExp(`^${weekday} ${date} ${month}$`, 'i')).waitFor({ state: 'attached' });
  }
});

test('a film appears in the favourites row when it is added, and disappears when it is removed', async () => {
  const page = await client.openSignedIn();
  const favourites = page.getByTestId('stripe_favourites');
  const film = card(page.getByTestId('stripe_popularFilms'), 0);
  await until('the film to be in view', () => film.isVisible(), { step: () => page.mouse.wheel(0, 300) });
  assert.equal(await favourites.count(), 0);

  await film.click();
  await page.getByTestId('dp_add_to_favorite_button').click();
  await page.getByTestId('dp_remove_from_favorite_button').waitFor();
  await page.keyboard.press('Escape');
  const tile = card(favourites, 0);
  await tile.click();

  await page.getByTestId('dp_remove_from_favorite_button').click();
  await page.getByTestId('dp_add_to_favorite_button').waitFor();
  await page.keyboard.press('Escape');
  await favourites.waitFor({ state: 'detached' });
});
