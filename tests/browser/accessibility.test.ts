import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { pressByKey, unnamedControls } from './support/accessibility';
import { type ClientPage, clientWithDemo, followLink, isInTabs, signIn } from './support/client';
import { button, isPlaying, play, withControls } from './support/player';

const client = clientWithDemo();

const hasFocus = (page: ClientPage, name: string) =>
  page.waitForFunction((label) => document.activeElement?.getAttribute('aria-label') === label, name);

test('from the welcome page to the tabs, every control has a name for screen readers', async () => {
  const page = await client.open();
  await page.getByTestId('welcome_screen_login_button').first().waitFor();
  assert.deepEqual(await unnamedControls(page), []);
  await signIn(page, 'lindroth');
  const profile = page.getByRole('button', { name: 'Astrid' });
  await profile.waitFor();
  assert.deepEqual(await unnamedControls(page), []);
  await profile.click();
  await isInTabs(page);
  assert.deepEqual(await unnamedControls(page), []);
});

test('a film can be played, given other subtitles and closed by keyboard, and all controls have names', async () => {
  const page = await client.openSignedIn();
  await followLink(page, 'tavorin://detail/vod/asset/film001');
  await page.getByRole('button', { name: 'Spill av', exact: true }).first().waitFor();
  await pressByKey(page, 'Spill av');
  await isPlaying(page);
  await withControls(page, 'player_close');
  await page.getByRole('slider', { name: 'Avspillingsposisjon' }).waitFor();
  assert.deepEqual(await unnamedControls(page), []);

  await pressByKey(page, 'Lyd og undertekster');
  const menu = page.getByRole('dialog', { name: 'Lyd og undertekster' });
  await menu.getByRole('radiogroup', { name: 'Undertekster' }).getByRole('radio', { name: 'Svensk' }).waitFor();
  assert.deepEqual(await unnamedControls(page), []);
  await pressByKey(page, 'Svensk', 'Space');
  await page.getByRole('radio', { name: 'Svensk', checked: true }).waitFor();
  await pressByKey(page, 'Lukk');
  await page.getByRole('radio').first().waitFor({ state: 'detached' });
  await page.getByText(/^Skogen glider/).waitFor();
  await hasFocus(page, 'Bilde');

  // The controls hide after a while. Pressing the picture shows them again.
  await button(page, 'player_close').waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Bilde', exact: true }).press('Enter');
  await pressByKey(page, 'Lukk');
  await page.locator('video').waitFor({ state: 'detached' });
});

test('all player controls have names even in a language that lacks some texts', async () => {
  const page = await client.open();
  await signIn(page, 'mette');
  await isInTabs(page);
  await play(page, 'vod/series/series01');
  await withControls(page, 'player_close');
  await page.getByRole('button', { name: 'Næste episode' }).waitFor();
  assert.deepEqual(await unnamedControls(page), []);
});

test('after a change, the keyboard focus returns to the setting', async () => {
  const page = await client.openSignedIn();
  await page.getByTestId('header_account_menu_icon').first().press('Enter');
  const choose = async (setting: string, list: string, choice: string) => {
    await page.getByTestId(setting).press('Enter');
    const row = page.getByRole('radiogroup', { name: list }).getByTestId(choice);
    // A dialog accepts no press until its opening animation has ended.
    await row.click({ trial: true });
    await row.press('Enter');
  };
  const isFocused = (setting: string) => page.locator(`[data-testid="${setting}"]:focus`).waitFor();
  await choose('settings_page_age_rating', 'Aldersgrense', 'settings_page_age_rating_item_12');
  await isFocused('settings_page_age_rating');
  await choose('settings_page_app_language', 'Appspråk', 'settings_page_finnish_app_language');
  await page.getByRole('radio', { name: 'Suomi', checked: true }).waitFor();
  await page.keyboard.press('Escape');
  await isFocused('settings_page_app_language');
});

test('screen readers say which profile and which day are chosen, and what a dialog is about', async () => {
  const page = await client.openSignedIn();
  await page.getByRole('button', { name: 'Solveig' }).click();
  await page.getByText('Hvem ser på?').waitFor();
  const current = page.locator('[aria-current=true]').filter({ visible: true });
  assert.deepEqual(await current.evaluateAll((tiles) => tiles.map((tile) => tile.ariaLabel)), ['Solveig']);
  await page.getByRole('button', { name: 'Lukk' }).click();

  await followLink(page, 'tavorin://menu/1');
  await page.getByRole('button', { name: 'TV-guide' }).first().click();
  await page.getByTestId('epg_date_picker').click();
  const days = page.getByRole('dialog', { name: 'TV-guide' });
  await days.getByRole('radio', { name: 'I dag', checked: true }).waitFor();
  await days.getByRole('radio', { name: 'I morgen', checked: false }).click();

  await page.getByTestId('header_account_menu_icon').filter({ visible: true }).click();
  await page.getByTestId('settings_page_age_rating').click();
  await page.getByTestId('settings_page_age_rating_item_18').click();
  const pin = page.getByRole('dialog', { name: 'Skriv inn PIN-kode' });
  // A dialog ignores the back key until its opening animation has ended.
  await pin.getByRole('button', { name: 'Lukk' }).click({ trial: true });
  await page.keyboard.press('Escape');
  await page.getByTestId('back_button').filter({ visible: true }).click();
  await page.getByTestId('settings_page_consent').click();
  await page.getByTestId('settings_page_consent_item_personalized').click();
  await page.getByRole('dialog', { name: 'Anbefalinger tilpasset deg' }).waitFor();
});
