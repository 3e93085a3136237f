import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { configurationDocument } from '../../demo/configuration/document';
import { defaultSwitches } from '../../demo/operator/operator';
import { type ClientPage, clientWithDemo } from './support/client';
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
