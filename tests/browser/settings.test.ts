/*
 * Works through the settings pages with a signed-in user or a guest: age limit, PIN, consents, app
 * language and the developer page. Many checks have two sides, namely what the page shows and
 * which bodies the back end has logged for the request. A choice list closes after a choice, so
 * waiting until an option is detached marks the point from which the next step may start.
 * `enterPin` expects that a choice has already brought up the PIN field.
 */
import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { type ClientPage, clientWithDemo, holdBack, isInTabs, signIn } from './support/client';

const client = clientWithDemo();

/**
 * The page must already show the tabs with their header. `row` is the test id of the settings
 * entry to open.
 */
async function openSettings(page: ClientPage, row: string) {
  await page.getByTestId('header_account_menu_icon').first().click();
  await page.getByTestId(row).click();
}
async function openSignedIn(account: string): Promise<ClientPage> {
  const page = await client.open();
  await signIn(page, account);
  await isInTabs(page);
  return page;
}

/**
 * The options exist only while the list is open. Their disappearance therefore tells that the
 * choice was accepted.
 */
const limit = (page: ClientPage, value: number) => page.getByTestId(`settings_page_age_rating_item_${value}`);
/**
 * Reading the text of this locator fails if more than one option is ticked, so the callers also
 * check that the choice is unique.
 */
const tickedLimits = (page: ClientPage) => page.getByRole('radio', { checked: true });
const pinField = (page: ClientPage) => page.getByRole('textbox', { name: 'PIN' });
async function enterPin(page: ClientPage, pin: string) {
  // Wait until the PIN field gets the focus by itself. If the test focused the field earlier, the field would briefly
  // lose the focus, and a digit would be lost.
  await pinField(page).and(page.locator(':focus')).waitFor();
  // The wait starts before the typing, because the last digit may send the PIN at once and a quick
  // response would otherwise be missed.
  const response = page.waitForResponse(/verify-pin/);
  await page.keyboard.type(pin);
  await response;
  // After a wrong PIN, the client empties the field a moment later. Digits that are typed before that are lost, so wait
  // until the field is empty.
  await page.waitForFunction(() => !document.querySelector<HTMLInputElement>('input[maxlength="4"]')?.value);
}

test('in Norway, raising the age limit to 18 requires the PIN, and lowering it doesn’t', async () => {
  const page = await openSignedIn('solveig');
  await openSettings(page, 'settings_page_age_rating');
  await limit(page, 18).click();
  await enterPin(page, '9999');
  // The field is empty after the wrong PIN.
  await page.getByText('stemmer ikke').waitFor();
  await enterPin(page, '1234');
  await limit(page, 18).waitFor({ state: 'detached' });

  // The second press of the double click must not choose the option that appears in the same place.
  await page.getByTestId('settings_page_age_rating').dblclick();
  // The list is still open and 18 is still ticked, so the second press has changed nothing.
  assert.match(await tickedLimits(page).innerText(), /^18/);
  await limit(page, 12).click();
  await limit(page, 12).waitFor({ state: 'detached' });
  // The exact list also shows that the wrong PIN saved nothing: 18 appears once, after the right
  // PIN, and 12 follows without any PIN entry.
  const changes = (await client.requests('/v1/user/profiles/solveig1')).map(({ body }) => body);
  assert.deepEqual(changes, [{ parentalLevel: 18 }, { parentalLevel: 12 }]);
});

test('while a new age limit is being saved, the user can return to the old one', async () => {
  const page = await openSignedIn('solveig');
  await openSettings(page, 'settings_page_age_rating');
  // Saves 12 first, so that the test has a known old value to return to.
  await limit(page, 12).click();
  await limit(page, 12).waitFor({ state: 'detached' });
  await page.getByTestId('settings_page_age_rating').click();
  // Holding the request back keeps the change to 15 unfinished while 12 is pressed. Without this,
  // the save could be done before the second press, and the test would only see two ordinary
  // changes.
  const letThrough = await holdBack(page, /\/profiles\/solveig1/);
  await limit(page, 15).click();
  await limit(page, 12).click();
  letThrough();
  await limit(page, 12).waitFor({ state: 'detached' });
  const changes = (await client.requests('/v1/user/profiles/solveig1')).map(({ body }) => body);
  // The last entry matters: the return to 12 has to be sent although 12 was the saved value when
  // the list was opened. If it were dropped as unchanged, the back end would stay at 15.
  assert.deepEqual(changes, [{ parentalLevel: 12 }, { parentalLevel: 15 }, { parentalLevel: 12 }]);
});

test('the third wrong PIN locks the PIN entry for a minute, even after a restart', async () => {
  const page = await openSignedIn('solveig');
  await openSettings(page, 'settings_page_age_rating');
  await limit(page, 18).click();
  // After the third PIN the field is replaced by the timer. The wait in `enterPin` still ends,
  // because a missing field has no value either.
  for (const pin of ['1111', '2222', '3333']) await enterPin(page, pin);
  await page.getByRole('timer').waitFor();

  // The clock is installed before the reload, so that the restarted client runs on it and the
  // minute can be skipped later.
  await page.clock.install();
  await page.reload();
  await isInTabs(page);
  await openSettings(page, 'settings_page_age_rating');
  await limit(page, 18).click();
  // Accepts 00:10 to 00:59. A timer that started again at 01:00 would fail, so the lock has to go
  // on from where it was before the restart.
  assert.match(await page.getByRole('timer').innerText(), /^00:[1-5]\d$/);
  assert.equal(await pinField(page).count(), 0);
  // Moves the page's time forward by the full minute, which covers whatever was left of the lock.
  await page.clock.runFor(60_000);
  await enterPin(page, '1234');
  await limit(page, 18).waitFor({ state: 'detached' });
});

test('a consent is withdrawn and given again', async () => {
  const page = await openSignedIn('solveig');
  await openSettings(page, 'settings_page_consent');
  const consent = page.getByTestId('settings_page_consent_item_personalized');
  // Each pair holds the button to press and the text that the consent then shows. The order
  // matters, because the logged answers are compared as "no" followed by "yes".
  for (const [button, outcome] of [
    ['Avslå', 'Avslått'],
    ['Godta', 'Godtatt'],
  ] as const) {
    await consent.click();
    // A double click on purpose: the first press answers the dialog, and the second must not reach the tab that lies
    // behind it.
    await page.getByRole('dialog').getByText(button, { exact: true }).dblclick();
    await consent.getByText(outcome).waitFor();
  }
  // Other requests to the same address, such as reading the consents, don't count as answers.
  const answers = (await client.requests('/v1/user/consent')).filter(({ method }) => method === 'POST');
  assert.deepEqual(
    answers.map(({ body }) => body),
    ['no', 'yes'].map((value) => ({ consents: [{ id: 'PERSONALIZED', value }] })),
  );
});

test('a new app language applies to all texts, even those of the back end, and after a restart', async () => {
  const page = await openSignedIn('solveig');
  await openSettings(page, 'settings_page_app_language');
  await page.getByTestId('settings_page_finnish_app_language').click();
  await page.getByTestId('settings_page_finnish_app_language').getByText('Suomi').waitFor();
  // The attribute is part of the selector, so this waits until the whole document has changed its
  // language, not just the ticked option.
  await page.locator('html[lang=fi]').waitFor({ state: 'attached' });
  await page.getByTestId('back_button').last().click();
  await page.getByTestId('settings_page_consent').click();
  await page.getByText('Uutiset sovelluksessa').waitFor();

  // The second look at the same text, after a new start, shows that the language was stored.
  await page.reload();
  await isInTabs(page);
  await openSettings(page, 'settings_page_consent');
  await page.getByText('Uutiset sovelluksessa').waitFor();
});

test('the passcode opens the developer page, where choosing another environment restarts the client', async () => {
  const page = await openSignedIn('solveig');
  await openSettings(page, 'settings_page_about_app');
  await page.getByText('Vis IP-adresse').click();
  await page.getByText('203.0.113.7').waitFor();
  const version = page.getByTestId('settings_page_about_app_version').first();
  // The seventh press on the version brings up the passcode field.
  for (let press = 1; press <= 7; press++) await version.click();
  const passcode = page.getByRole('textbox', { name: 'Insert Passcode' });
  await passcode.fill('fjell');
  await passcode.press('Enter');
  await page.getByText('Wrong Password').waitFor();
  await passcode.fill('fjord');
  await passcode.press('Enter');

  await page.getByText('Environment Production').click();
  await page.getByText('Staging - CC STAGE').click();
  await page.getByText('Confirm').click();
  // The restart ends at the welcome screen, so the session of the previous environment isn't used,
  // and the user signs in again.
  await page.getByTestId('welcome_screen_login_button').first().waitFor();
  await signIn(page, 'solveig');
  await isInTabs(page);
  await page.getByTestId('header_account_menu_icon').first().click();
  await page.getByText('Environment Stage').waitFor();
});

test('a guest on an iPhone without a TV provider can sign in with the operator, or go back first', async () => {
  // The query parameter makes the client behave as on an iPhone, where a guest gets different
  // choices from those in the other tests.
  const page = await client.open({ query: 'platform=ios' });
  await page.getByTestId('welcome_screen_guest_button').first().click();
  await isInTabs(page);
  await page.getByTestId('header_account_menu_icon').first().click();
  await page.getByText('Log in', { exact: true }).filter({ visible: true }).click();
  await page.frameLocator('iframe').getByText('solveig').first().waitFor();
  // Leaving the sign-on page halfway must not prevent a second attempt, which the following
  // sign-in makes.
  await page.getByTestId('back_button').last().click();
  await signIn(page, 'solveig');
  await isInTabs(page);
});
