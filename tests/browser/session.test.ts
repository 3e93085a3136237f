import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { type ClientPage, clientWithDemo, isInTabs, signIn } from './support/client';
import { isPlaying, play, pressControl } from './support/player';
import { card } from './support/rows';
import { until } from './support/until';

const client = clientWithDemo();

const LOGIN = '/v1/authentication/login';

const row = (page: ClientPage, moduleId: string) => card(page.getByTestId(`stripe_${moduleId}`), 0);
const openTab = (page: ClientPage, name: string) => page.getByTestId(`footer_module_main_menu_${name}`).click();

async function openSignedIn(): Promise<ClientPage> {
  const page = await client.openSignedIn();
  await row(page, 'homeGallery').waitFor();
  // The rows further down load a moment later. Wait for them, so that faults of a test don't affect them.
  await page.waitForLoadState('networkidle');
  return page;
}

async function expireTokens() {
  await client.control('POST', 'expire-tokens');
  await client.control('DELETE', 'requests');
}

/** Everything that the page has stored on the device. */
const storedTexts = async () => JSON.stringify(await client.context().storageState({ indexedDB: true }));

test('a guest gets to the tabs and to the sign-on without a session, and no request is refused', async () => {
  const page = await client.open();
  await page.getByTestId('welcome_screen_guest_button').click();
  await isInTabs(page);
  await row(page, 'homeGallery').waitFor();
  await page.waitForLoadState('networkidle');
  await page.getByTestId('header_account_menu_icon').click();
  await page.getByTestId('settings_page_login_button').click();
  await page.frameLocator('iframe').getByText('solveig').first().waitFor();
  await page.waitForLoadState('networkidle');
  assert.deepEqual(await client.requests(LOGIN), []);
  const all = await client.control<{ path: string; status: number }[]>('GET', 'requests');
  assert.deepEqual(
    all.filter(({ status }) => status >= 400),
    [],
  );
});

test('after a sign-in, no secrets are stored unencrypted on the device', async () => {
  const page = await client.open();
  const login = page.waitForResponse((response) => response.url().endsWith(LOGIN));
  await signIn(page, 'solveig');
  const { accessToken, refreshToken } = await (await login).json();
  const { authCode } = (await login).request().postDataJSON();
  await isInTabs(page);

  const stored = await storedTexts();
  assert.match(stored, /customer-solveig/);
  for (const secret of [accessToken, refreshToken, authCode]) {
    assert.ok(secret.length > 5);
    assert.ok(!stored.includes(secret));
  }
});

test('several rows that are refused because of an expired token load after a single refresh', async () => {
  const page = await openSignedIn();
  await expireTokens();
  // The new token arrives after a second. Before that, the back end has refused the requests of all rows.
  await client.control('POST', 'faults', { path: LOGIN, delayMs: 1000 });
  await openTab(page, 'tv_hub');
  const rows = { onNow: '/v1/epg/epg-now', channels: '/v1/channels', sportOnAir: '/v1/medialist/SPORT_ON_AIR' };
  for (const [moduleId, path] of Object.entries(rows)) {
    await row(page, moduleId).last().waitFor();
    // There may be more than two responses, because the previous page may have requested the same address. So only the
    // first and the last one are compared.
    const statuses = (await client.requests(path)).map(({ status }) => status);
    assert.deepEqual([statuses.at(0), statuses.at(-1)], [401, 200]);
  }
  assert.equal((await client.requests(LOGIN)).length, 1);
});

test('an expired token is renewed without any visible effect', async () => {
  const page = await openSignedIn();
  await expireTokens();
  const configuration = page.waitForResponse((response) => response.url().includes('/v4/group/'));
  await page.getByTestId('header_account_menu_icon').click();
  await configuration;
  await page.getByTestId('settings_page_consent').click();
  const consent = page.getByTestId('settings_page_consent_item_personalized');
  await consent.waitFor();
  assert.equal(await page.getByRole('alertdialog').count(), 0);
  await consent.click();
  assert.equal((await client.requests(LOGIN)).length, 1);
  // The home page, which is open below the settings, must not reload.
  assert.deepEqual(await client.requests('/v1/medialist/SPOTLIGHT'), []);
});

test('a film keeps playing while the sign-on service fails, and the session is renewed afterwards', async () => {
  const page = await openSignedIn();
  await play(page, 'vod/asset/film001');
  await client.control('POST', 'faults', { path: LOGIN, status: 500 });
  await expireTokens();
  // The player reports to the back end when the user pauses the film or continues it. The back end refuses these
  // reports, because the token has expired, and the sign-on service gives the client no new token.
  await pressControl(page, 'player_pause_button');
  await until('the first renewals to fail', async () => (await client.requests(LOGIN)).length > 1);
  await pressControl(page, 'player_play_button');
  await isPlaying(page);
  // The client tries again after a second, and fails again. Even then, no dialog may cover the film.
  await page.waitForTimeout(2000);
  await isPlaying(page);
  assert.equal(await page.getByRole('alertdialog').count(), 0);

  await client.control('DELETE', 'faults');
  await pressControl(page, 'player_close');
  await openTab(page, 'series');
  await row(page, 'newSeries').last().waitFor();
  assert.equal((await client.requests(LOGIN)).at(-1)?.status, 200);
});

test('while the sign-on service fails, ten changes of tab show one dialog, and the pages load afterwards', async () => {
  const page = await openSignedIn();
  await client.control('POST', 'faults', { path: LOGIN, status: 500 });
  await expireTokens();
  const dialog = page.getByRole('alertdialog');
  await openTab(page, 'tv_hub');
  await dialog.getByText('Tjenesten er ikke tilgjengelig', { exact: true }).waitFor();
  await dialog.getByText('OK', { exact: true }).click();
  await dialog.waitFor({ state: 'detached' });
  const failedRenewals = async () => (await client.requests(LOGIN)).length;
  for (const tab of ['catchup', 'movies', 'series', 'home', 'tv_hub', 'catchup', 'movies', 'series', 'tv_hub']) {
    const before = await failedRenewals();
    // A dialog would cover the tabs, so that this press would fail.
    await openTab(page, tab);
    await until('the page to request a new token', async () => (await failedRenewals()) > before);
  }
  assert.equal(await dialog.count(), 0);

  await client.control('DELETE', 'faults');
  await openTab(page, 'series');
  await row(page, 'newSeries').last().waitFor();
  assert.equal(await dialog.count(), 0);
});

test('the user stays signed in after a start during which the sign-on service fails', async () => {
  const page = await openSignedIn();
  // The service fails first. Otherwise, the open page could still renew the expired token.
  await client.control('POST', 'faults', { path: LOGIN, status: 500 });
  await expireTokens();
  await page.reload();
  const ok = page.getByRole('alertdialog').getByText('OK', { exact: true });
  await ok.click();
  await until('a further attempt', async () => (await client.requests(LOGIN)).length > 2);
  // On a slow machine, the start may have continued behind the dialog, with the responses that the device has cached.
  await ok.or(page.getByTestId('header_account_menu_icon')).first().waitFor();
  await client.control('DELETE', 'faults');
  // Another request may renew the session first. The dialog then closes by itself, and the start continues.
  await Promise.race([ok.click().catch(() => {}), isInTabs(page)]);
  await isInTabs(page);
});

test('a user whose account was closed gets back to the welcome screen', async () => {
  const page = await openSignedIn();
  await client.control('POST', 'faults', { path: LOGIN, status: 404, body: { errorCode: 1400, httpCode: 404 } });
  await expireTokens();
  await page.reload();
  const dialog = page.getByRole('alertdialog');
  await dialog.getByText(/AA08 \(404- 1400\)/).waitFor();
  await dialog.getByText('OK', { exact: true }).click();
  await page.getByTestId('welcome_screen_login_button').first().waitFor();
  await page.reload();
  await page.getByTestId('welcome_screen_login_button').first().waitFor();
  assert.equal(await dialog.count(), 0);
});

test('a logout opens the welcome screen and deletes the user’s data', async () => {
  const page = await openSignedIn();
  await page.getByTestId('header_account_menu_icon').click();
  await page.getByTestId('settings_page_logout_button').dblclick();
  await client.control('DELETE', 'requests');
  await page.getByRole('alertdialog').getByTestId('settings_page_logout_button').click();
  await page.getByTestId('welcome_screen_guest_button').waitFor();
  await page.getByTestId('loading_screen_spinner').waitFor({ state: 'detached' });
  // The home page, which the logout closes, must not reload.
  assert.deepEqual(await client.requests('/v1/medialist/SPOTLIGHT'), []);
  assert.deepEqual(
    (await client.requests('/v1/authentication/logout')).map(({ status }) => status),
    [204],
  );
  // Only the account's language is still stored, by the user's id.
  assert.doesNotMatch(await storedTexts(), /solveig@example\.com|monitoring-solveig|demo-full|lastReply:/);

  await page.reload();
  await page.getByTestId('welcome_screen_guest_button').waitFor();
});

test('a lost connection is reported, and the screen reloads when it is back', async () => {
  const page = await openSignedIn();
  await client.context().setOffline(true);
  await page.getByRole('alertdialog').getByText(/AN01$/).waitFor();
  const firstRow = page.waitForResponse((response) => response.url().includes('/v1/medialist/SPOTLIGHT'));
  await client.context().setOffline(false);
  await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  assert.equal((await firstRow).status(), 200);
  await row(page, 'homeGallery').waitFor();
});

test('if all rows of a page fail, the user can load them again', async () => {
  const page = await openSignedIn();
  await client.control('POST', 'faults', { path: '/v1/*', method: 'GET', status: 500 });
  await openTab(page, 'series');
  const retry = page.getByText('Prøv på nytt', { exact: true }).last();
  await retry.waitFor();
  // The last row fails a moment after the first.
  await page.waitForLoadState('networkidle');
  await client.control('DELETE', 'faults');
  await retry.click({ timeout: 3000 });
  await row(page, 'newSeries').last().waitFor();
});
