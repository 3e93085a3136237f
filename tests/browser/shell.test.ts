/*
 * Checks the frame around the pages: links that open an item, the tabs, the forced update and the
 * return of a lost connection. A link reaches the client in two ways, in the address of a start
 * through `startWithLink`, or through `followLink` while a page is open. Some tests sign in first
 * and then open a second page, which starts with the stored session. Emptying the request log just
 * before a step lets the tests tell a reload from a page that was kept.
 */
import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { type ClientPage, clientWithDemo, followLink, holdBack, signIn } from './support/client';

const client = clientWithDemo();

const SERIES_LINK = 'tavorin://detail/vod/series/series02';
const SERIES_DETAILS = '/v1/series/series02';

const startWithLink = (link: string) => ({ query: `link=${encodeURIComponent(link)}` });
const tab = (page: ClientPage, index: number) => page.getByRole('tab').nth(index);
const dialog = (page: ClientPage) => page.getByRole('alertdialog');
/**
 * This card stands for a loaded home page, for guests as well as for users.
 */
const homeRow = (page: ClientPage) => page.getByTestId('stripe_homeGallery').getByTestId('card_0');
const firstEpisode = (page: ClientPage) => page.getByTestId('dp_ep_stripe_asset_id_0').first();

async function openSignedIn(): Promise<ClientPage> {
  const page = await client.open();
  await signIn(page, 'solveig');
  await homeRow(page).waitFor();
  return page;
}

test('a link opens its item above the first tab', async () => {
  await openSignedIn();
  const page = await client.open(startWithLink(SERIES_LINK));
  const leave = [page.getByTestId('back_button'), page.getByRole('tab').first()];
  // Both ways out must lead to the same home page. The link at the end of each round opens the
  // item again, so that the second button finds it.
  for (const button of leave) {
    await firstEpisode(page).waitFor();
    await client.control('DELETE', 'requests');
    await button.click();
    await firstEpisode(page).waitFor({ state: 'detached' });
    await homeRow(page).waitFor();
    // The home page was already open below the item, so it must not reload.
    assert.deepEqual(await client.requests('/v1/medialist/SPOTLIGHT'), []);
    await followLink(page, SERIES_LINK);
  }
});

test('a link that arrives during a start is opened at its end', async () => {
  const first = await openSignedIn();
  const page = await client.context().newPage();
  // Without the hold, the start could be over before the link arrives. The text that is awaited
  // next proves that the client is still starting.
  const letThrough = await holdBack(page, /\/v1\/user\/profiles/);
  await page.goto(first.url());
  await page.getByText('Tilpasser opplevelsen din').waitFor();
  await followLink(page, SERIES_LINK);
  letThrough();
  await page.getByTestId('dp_ep_stripe_asset_id_0').first().waitFor();
});

test('a link waits until the user has chosen a profile, and until a switch of profiles is done', async () => {
  const page = await client.open();
  const profile = (index: number) => page.getByTestId(`profiles_who_is_watching_profiles_${index}`);
  await signIn(page, 'lindroth');
  await profile(0).waitFor();
  await followLink(page, SERIES_LINK);
  // Gives a request that comes too early the time to show up in the log. An immediate check could
  // pass by chance.
  await page.waitForTimeout(500);
  assert.deepEqual(await client.requests(SERIES_DETAILS), []);
  await profile(0).click();
  await firstEpisode(page).waitFor();

  await tab(page, 0).click();
  await page.getByTestId('header_root_right').getByRole('button').last().click();
  // Matches the activation of a single profile, such as /v1/user/profiles/lindroth2/active, but
  // not the list of profiles. The switch therefore stays unfinished while the link arrives.
  const letThrough = await holdBack(page, /\/v1\/user\/profiles\/[^/]+\/active/);
  await profile(1).click();
  await followLink(page, SERIES_LINK);
  letThrough();
  await firstEpisode(page).waitFor();
  await page.getByTestId('back_button').click();
  await homeRow(page).waitFor();
});

test('a launch link asks a guest to sign in, and the tabs open if the guest refuses', async () => {
  const page = await client.open(startWithLink(SERIES_LINK));
  await dialog(page).getByText('Cancel', { exact: true }).click();
  await dialog(page).waitFor({ state: 'detached' });
  await homeRow(page).waitFor();
  // Refusing the sign-in also drops the link, so its item isn't requested behind the home page.
  assert.deepEqual(await client.requests(SERIES_DETAILS), []);
});

test('after an unknown launch link the tabs open, for a guest and for a user', async () => {
  const unknown = startWithLink('tavorin://surprise/vod/asset/1');
  // The guest presses nothing on the welcome screen here: the link alone leads to the tabs. The
  // user's case follows after a sign-in.
  await homeRow(await client.open(unknown)).waitFor();
  await openSignedIn();
  await homeRow(await client.open(unknown)).waitFor();
});

test('an outdated client only offers the update, until its version is supported again', async () => {
  // The client's version counts as outdated for a minimum of 1.0.1, and as supported again for
  // 1.0.0 further down.
  await client.control('POST', 'switches', { minimumVersion: '1.0.1', forcedUpgrade: true });
  const page = await client.open();
  // Takes the place of the browser's own `open`, so that the promise receives the store address
  // when the client calls it.
  const opened = new Promise((resolve) => page.exposeFunction('open', resolve));
  await dialog(page).getByRole('button').click();
  assert.equal(await opened, 'https://play.google.com/store/apps/details?id=com.skyvanta.go');
  // The dialog is the only thing offered, with no tabs behind it.
  assert.equal(await page.getByRole('tab').count(), 0);

  await client.control('POST', 'switches', { minimumVersion: '1.0.0' });
  await page.reload();
  await page.getByTestId('welcome_screen_guest_button').click();
  await homeRow(page).waitFor();
});

test('pages opened in a tab don’t appear in others, and a tab always opens with its first page', async () => {
  const page = await openSignedIn();
  await page.getByTestId('stripe_homeGallery').getByTestId('card_1').click();
  await firstEpisode(page).waitFor();
  await tab(page, 1).click();
  await page.getByTestId('stripe_channels').last().waitFor();
  // Checks visibility and not the count, because the page may remain in the document while another
  // tab hides it.
  assert.equal(await firstEpisode(page).isVisible(), false);
  await tab(page, 0).click();
  await homeRow(page).waitFor();
  // Coming back shows the first page of the tab and not the series that was left open there.
  assert.equal(await firstEpisode(page).isVisible(), false);

  await page.getByTestId('header_account_menu_icon').first().click();
  await page.getByTestId('settings_page_logout_button').waitFor();
  // The same rule holds for a press on the tab that is already selected: it closes the settings
  // above it.
  await tab(page, 0).click();
  await homeRow(page).waitFor();
});

test('a page above a tab reloads when the connection is back, and not before', async () => {
  await openSignedIn();
  const page = await client.open(startWithLink(SERIES_LINK));
  await firstEpisode(page).waitFor();
  await client.context().setOffline(true);
  // Closing the message doesn't bring the connection back, so the message has to appear again.
  await dialog(page).getByRole('button').click();
  await dialog(page).getByText(/AN01$/).waitFor();

  await client.control('DELETE', 'requests');
  await client.context().setOffline(false);
  await dialog(page).waitFor({ state: 'detached' });
  await firstEpisode(page).waitFor();
  // One request means that the page reloaded when the connection returned, and did so just once.
  assert.equal((await client.requests(SERIES_DETAILS)).length, 1);
  await page.getByTestId('back_button').click();
  await homeRow(page).waitFor();
});
