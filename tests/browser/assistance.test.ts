import { strict as assert } from 'node:assert';
import { test } from 'node:test';
import { pressByKey, unspeakable } from './support/assistance';
import { clientWithDemo, followLink, isInTabs, signIn } from './support/client';
import { button, isPlaying, withControls } from './support/player';

const client = clientWithDemo();

test('the way from the welcome page to the tabs calls all by its name', async () => {
  const page = await client.open();
  await page.getByTestId('welcome_screen_login_button').first().waitFor();
  assert.deepEqual(await unspeakable(page), []);
  await signIn(page, 'lindroth');
  const profile = page.getByRole('button', { name: 'Astrid' });
  await profile.waitFor();
  assert.deepEqual(await unspeakable(page), []);
  await profile.click();
  await isInTabs(page);
  assert.deepEqual(await unspeakable(page), []);
});

test('a film is played, read in another language and left by keyboard alone, and the player calls all by its name', async () => {
  const page = await client.openSignedIn();
  await followLink(page, 'tavorin://detail/vod/asset/film001');
  await page.getByRole('button', { name: 'Spill av', exact: true }).first().waitFor();
  await pressByKey(page, 'Spill av');
  await isPlaying(page);
  await withControls(page, 'player_close');
  await page.getByRole('slider', { name: 'Avspillingsposisjon' }).waitFor();
  assert.deepEqual(await unspeakable(page), []);

  await pressByKey(page, 'Lyd og undertekster');
  await page.getByRole('radio', { name: 'Svensk' }).waitFor();
  assert.deepEqual(await unspeakable(page), []);
  await pressByKey(page, 'Svensk', 'Space');
  await page.getByRole('radio', { name: 'Svensk', checked: true }).waitFor();
  await pressByKey(page, 'Lukk');
  await page.getByRole('radio').first().waitFor({ state: 'detached' });
  await page.getByText(/^Skogen glider/).waitFor();

  // Left alone, the controls go. The picture stays, and brings them back.
  await button(page, 'player_close').waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Bilde', exact: true }).press('Enter');
  await pressByKey(page, 'Lukk');
  await page.locator('video').waitFor({ state: 'detached' });
});
