import { strict as assert } from 'node:assert';
import { type Locator, test } from '@playwright/test';
import { configurationDocument } from '../../demo/configuration/document';
import { defaultSwitches } from '../../demo/operator/operator';
import { type ClientPage, clientWithDemo, followLink } from './support/client';
import { returnLater } from './support/otherDevice';
import { isPlaying, play } from './support/player';
import { card } from './support/rows';

const client = clientWithDemo();
const SERVICE = '/v4/group/*';

async function enterAsGuest(page: ClientPage) {
  await page.getByText('Enter as guest', { exact: true }).click();
  await page.getByRole('tab').first().waitFor();
}

async function openAboutPage(page: ClientPage) {
  await page.getByTestId('header_account_menu_icon').last().click();
  await page.getByText('About app', { exact: true }).click();
}

test('a first start without the configuration service shows the built-in pages', async () => {
  await client.control('POST', 'faults', { path: SERVICE, status: 503 });
  const page = await client.open();
  await enterAsGuest(page);
  await page.getByRole('heading', { name: 'Popular movies' }).waitFor();
  assert.equal(await page.getByRole('tab').count(), 5);
});

test('a newer configuration is applied when the user presses the first tab', async () => {
  const page = await client.open();
  await page.clock.install();
  await page.reload();
  await enterAsGuest(page);
  await client.control('POST', 'switches', { configurationVersion: '2' });
  const response = page.waitForResponse(/\/v4\/group\//);
  await page.clock.fastForward('03:02:00');
  await response;
  await openAboutPage(page);
  await page.getByText('Tavorin demo 1 (').waitFor();
  await page.getByTestId('back_button').last().click();
  await page.getByTestId('back_button').last().click();

  await page.getByRole('tab').first().click();
  await openAboutPage(page);
  await page.getByText('Tavorin demo 2 (').waitFor();
});

test('a tile opens the tab of its page under any name, and a row continues after an item that it can’t show', async () => {
  const document = configurationDocument({ origin: '', preview: false, switches: defaultSwitches });
  for (const entry of document.menus.main.menuItems) if (entry.pageId === 'series') entry.title = 'Box sets';
  document.modules.popularFilms?.items.unshift('link', 'withoutType');
  const action = { actionType: 'PAGELINK', pageId: 'series' };
  Object.assign(document.items, { link: { type: 'editorial', title: 'All box sets', action }, withoutType: {} });
  await client.control('POST', 'faults', { path: SERVICE, status: 200, body: document });

  const page = await client.open();
  await enterAsGuest(page);
  const films = page.getByTestId('stripe_popularFilms');
  await card(films, 1).waitFor();
  await card(films, 0).click();
  await page.getByRole('tab', { name: 'Box sets', selected: true }).waitFor();
});

/** Renames a row, and waits until the next renewal of the session has brought the new name. */
async function publishEdit(page: ClientPage) {
  const document = configurationDocument({ origin: '', preview: false, switches: defaultSwitches });
  document.modules.popularFilms!.title = 'Loved by all';
  await client.control('POST', 'faults', { path: SERVICE, status: 200, body: document });
  await client.control('POST', 'expire-tokens');
  await returnLater(page);
  await page.getByText('Loved by all').first().waitFor({ state: 'attached' });
}

const inUse: Record<string, (page: ClientPage) => Promise<Locator>> = {
  async 'a film'(page) {
    await play(page, 'vod/asset/film001');
    return page.locator('video');
  },
  async 'a payment page'(page) {
    await followLink(page, 'tavorin://detail/vod/asset/film005');
    await page.getByTestId('dp_rent_button').click();
    await page
      .frameLocator('iframe')
      .getByText(/49\.00/)
      .waitFor();
    return page.locator('iframe');
  },
  async 'a scrolled page'(page) {
    await page.getByTestId('footer_module_main_menu_movies').click();
    const row = page.getByTestId('stripe_scienceFiction');
    await row.scrollIntoViewIfNeeded();
    await card(row, 0).waitFor();
    return row;
  },
  async 'a dialog of the settings'(page) {
    await page.getByTestId('header_account_menu_icon').click();
    await page.getByText('Logg ut', { exact: true }).click();
    return page.getByText('Vil du logge ut?');
  },
};

for (const [name, open] of Object.entries(inUse)) {
  test(`${name} stays as it is when the session’s renewal brings an edited page`, async () => {
    const page = await client.openSignedIn();
    const element = (await (await open(page)).elementHandle())!;
    await element.waitForElementState('stable');
    const place = await element.boundingBox();
    await publishEdit(page);
    assert.deepEqual(await element.boundingBox(), place);
    if (name === 'a film') await isPlaying(page);
  });
}
