import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { type ClientPage, clientWithDemo, isInTabs, signIn } from './support/client';
import { anotherDevice, returnLater } from './support/otherDevice';
import { until } from './support/until';

/** A report that the client would send to an external service. */
interface Report {
  system: string;
  type: string;
  name: string;
  payload: Record<string, unknown>;
  /** By the page's clock, in milliseconds. */
  time: number;
}

const client = clientWithDemo();

/** Waits for a report. Reports are sent up to ten seconds after the event. */
function reported(system: string, name: string, details: Record<string, unknown> = {}): Promise<Report> {
  const isMeant = (report: Report) =>
    report.system === system &&
    report.name === name &&
    Object.entries(details).every(([key, value]) => report.payload[key] === value);
  return until(`a report to ${system} named "${name}" with ${JSON.stringify(details)}`, async () =>
    (await client.control<Report[]>('GET', 'events')).find(isMeant),
  );
}

/** Collects all secrets of sign-ins: the codes that the client sends, and the tokens that it gets. */
function collectSecrets(page: ClientPage): Set<string> {
  const secrets = new Set<string>();
  page.on('response', async (response) => {
    if (!response.url().endsWith('/v1/authentication/login')) return;
    const { authCode } = response.request().postDataJSON();
    const { accessToken, refreshToken } = await response.json();
    for (const secret of [authCode, accessToken, refreshToken]) if (secret) secrets.add(secret);
  });
  return secrets;
}

test('a guest’s page views are reported from the start, but without an identity', async () => {
  const page = await client.open();
  await page.getByText('Enter as guest').click();
  await reported('mixpanel', 'App Open', { 'User Type': 'Guest', 'Number of Visits': 1 });
  await reported('mixpanel', 'Page View', { 'Page Name': 'MODULE_MAIN_MENU_HOME' });
  await page.getByTestId('footer_module_main_menu_tv_hub').click();
  await page.getByRole('button', { name: 'TV guide' }).first().click();
  await reported('mixpanel', 'Editorial Selected', {
    'Action Type': 'Link to a Page',
    'Action Page Name': 'MODULE_MAIN_MENU_EPG',
    'Screen Selected From': 'MODULE_MAIN_MENU_TV_HUB',
  });
  const reports = await client.control<Report[]>('GET', 'events');
  assert.deepEqual(
    reports.filter(({ system, type }) => system === 'swrve' || type === 'identify'),
    [],
  );
});

test('a failed sign-in is recorded with the error in its dialog, and no report contains a secret', async () => {
  const page = await client.open();
  const secrets = collectSecrets(page);
  const failedLogin = { errorCode: 1100, httpCode: 401, message: 'The code is used up' };
  await client.control('POST', 'faults', {
    path: '/v1/authentication/login',
    status: failedLogin.httpCode,
    body: failedLogin,
    times: 1,
  });
  await signIn(page, 'solveig');
  await page.getByText('AA05 Login error').waitFor();
  const { payload } = await reported('monitoring', 'ApplicationError');
  assert.equal(payload.message, 'AA05 (401- 1100)');
  assert.equal(payload.messageExtra1, 'AA05 Login error');
  assert.equal(payload.messageExtra2, failedLogin.message);
  assert.equal(payload.devicePlatform, 'Android');

  await page.getByRole('alertdialog').getByRole('button').click();
  await signIn(page, 'solveig');
  await isInTabs(page);
  await reported('mixpanel', 'Log In', { Type: 'VQ' });
  await reported('mixpanel', 'Page View', { 'Page Name': 'MODULE_MAIN_MENU_HOME', 'User Type': 'Authenticated' });
  await reported('swrve', 'Page View', { page_name: 'MODULE_MAIN_MENU_HOME', account_country: 'no' });

  const everything = JSON.stringify(await client.control('GET', 'events'));
  assert.equal(secrets.size, 4, 'two sign-on codes and two tokens were used');
  assert.deepEqual(
    [...secrets].filter((secret) => everything.includes(secret)),
    [],
  );
  assert.doesNotMatch(everything, /[\w.]+@[\w.]+/);
});

/** Sends the page to the background and back. The client then also sends the reports that still wait. */
const leaveAndReturn = (page: ClientPage) =>
  page.evaluate(async () => {
    for (const state of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  });

async function signOut(page: ClientPage) {
  await page.getByTestId('header_account_menu_icon').click();
  await page.getByTestId('settings_page_logout_button').click();
  await page.getByRole('alertdialog').getByTestId('settings_page_logout_button').click();
}

test('each sign-in is reported once to each system, also to the one that doesn’t run for guests', async () => {
  const page = await client.openSignedIn();
  await signOut(page);
  await signIn(page, 'mette');
  await isInTabs(page);
  await reported('swrve', 'Page View', { external_user_id: 'monitoring-mette' });
  await reported('mixpanel', 'Page View', { distinct_id: 'monitoring-mette' });
  const reports = await client.control<Report[]>('GET', 'events');
  const logIns = reports.filter(({ name }) => name === 'Log In');
  assert.deepEqual(logIns.map(({ system, payload }) => [system, payload.external_user_id]).sort(), [
    ['mixpanel', undefined],
    ['mixpanel', undefined],
    ['swrve', 'monitoring-mette'],
    ['swrve', 'monitoring-solveig'],
  ]);
});

test('a consent that was withdrawn on another device stays withdrawn after the next return', async () => {
  const page = await client.openSignedIn();
  await reported('swrve', 'Page View', { privacy_preference: 'news,marketing,surveys' });
  const send = await anotherDevice(page);
  await send('POST', '/v1/user/consent', { consents: [{ id: 'INAPP_MARKETING', value: 'no' }] });
  const leftMs = await page.evaluate(() => Date.now());
  await returnLater(page, '02:00');
  await page.getByTestId('footer_module_main_menu_tv_hub').click();
  const view = { page_name: 'MODULE_MAIN_MENU_TV_HUB', privacy_preference: 'news,surveys' };
  await reported('swrve', 'Page View', view);
  // Reports from before the absence may still arrive now, and the client couldn't know better then.
  const reports = await client.control<Report[]>('GET', 'events');
  const laterReports = reports.filter(({ time }) => time > leftMs + 60_000);
  assert.doesNotMatch(JSON.stringify(laterReports), /marketing/);
});

test('after a logout, the guest is a new visitor, also if the client has been in the background before', async () => {
  const page = await client.openSignedIn();
  await reported('mixpanel', 'Page View', { distinct_id: 'monitoring-solveig' });
  await leaveAndReturn(page);
  await signOut(page);
  await page.getByTestId('welcome_screen_guest_button').click();
  await isInTabs(page);
  await leaveAndReturn(page);
  const view = { 'Page Name': 'MODULE_MAIN_MENU_HOME', 'User Type': 'Guest' };
  const { payload } = await reported('mixpanel', 'Page View', view);
  assert.match(String(payload.distinct_id), /^[\w-]{36}$/);
});

test('errors in the page and failed requests are recorded without ids and secrets', async () => {
  const page = await client.open();
  await page.getByText('Enter as guest').click();
  await client.control('POST', 'faults', { path: '/v1/epg*', status: 500 });
  await page.getByTestId('footer_module_main_menu_tv_hub').click();
  await page.getByRole('button', { name: 'TV guide' }).first().click();
  const { payload: failure } = await reported('monitoring', 'RequestError', { 'http.response.status_code': 500 });
  assert.match(String(failure['url.path']), /^\/v1\/epg[a-z/*-]*$/);

  await page.evaluate(() => {
    setTimeout(() => {
      throw new RangeError('No such page: https://tv.example/start?code=4711');
    });
    void Promise.reject(new Error('Nobody waits for ola@example.no'));
  });
  const { payload: crash } = await reported('monitoring', 'Crash', { 'exception.type': 'RangeError' });
  assert.equal(crash['exception.message'], 'No such page: https://tv.example/start');
  assert.equal(crash.screen, 'MODULE_MAIN_MENU_EPG');
  await reported('monitoring', 'Crash', { 'exception.message': 'Nobody waits for <hidden>' });
  // The test itself has caused these errors.
  page.thrown.length = 0;
});
