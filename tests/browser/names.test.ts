import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { unnamedControls } from './support/accessibility';
import { type ClientPage, clientWithDemo, signIn } from './support/client';

const client = clientWithDemo();

const named = (page: ClientPage, role: 'button' | 'switch' | 'radio' | 'textbox' | 'heading', name: string) =>
  page.getByRole(role, { name, exact: true }).locator('visible=true').first();

/** Presses a button by its name for screen readers, and checks that all controls of the next page have such a name. */
async function press(page: ClientPage, name: string, next: string) {
  await named(page, 'button', name).click();
  await named(page, 'heading', next).waitFor();
  assert.deepEqual(await unnamedControls(page), [], next);
}

test('on the welcome page and the profile pages, every control has a name for screen readers', async () => {
  const page = await client.open();
  for (const name of ['Log in', 'Register Tavorin account', 'Enter as guest'])
    await named(page, 'button', name).waitFor();
  assert.deepEqual(await unnamedControls(page), []);

  await signIn(page, 'lindroth');
  await named(page, 'switch', 'Starta alltid med den här profilen').waitFor();
  await press(page, 'Lägg till profil', 'Ny profil');
  await press(page, 'Välj din avatar', 'Välj din avatar');
  await page.getByRole('radio', { name: /^2 \/ \d+$/ }).click();
  await named(page, 'textbox', 'Profilnamn').waitFor();
  await named(page, 'switch', 'Barnläge').click();
  await press(page, 'Åldersgräns', 'Välj åldersgräns');
  await page.getByRole('radio', { checked: true }).click();
  await page.getByRole('radio').first().waitFor({ state: 'detached' });
  await press(page, 'Stäng', 'Vem tittar?');
  await press(page, 'Hantera profiler', 'Hantera profiler');
  await press(page, 'Smulan', 'Hantera profiler');
  await press(page, 'Radera', 'Radera profilen?');
});

test('in the tabs and the settings, every control has a name for screen readers', async () => {
  const page = await client.openSignedIn();
  for (const name of ['Hjem', 'Direkte-TV', 'Ukesarkivet', 'Filmer', 'Serier']) {
    const tab = page.getByRole('tab', { name, exact: true });
    await tab.click();
    await page.getByRole('tab', { name, exact: true, selected: true }).waitFor();
    await page
      .getByTestId(/card|asset_id/)
      .locator('visible=true')
      .first()
      .waitFor();
    assert.deepEqual(await unnamedControls(page), [], name);
  }
  // The tile of an episode shows the title of the series only in the picture. So the tile's name for screen readers
  // must contain that title.
  await page.getByRole('tab', { name: 'Direkte-TV' }).click();
  await page
    .getByRole('button', { name: /^[^,]+, S\d+ E\d+ / })
    .first()
    .waitFor();
  await press(page, 'Innstillinger', 'Innstillinger');
  await press(page, 'Videokvalitet Automatisk', 'Videokvalitet');
  await named(page, 'button', 'Tilbake').click();
});

test('a small icon can also be pressed slightly beside it', async () => {
  const page = await client.openSignedIn();
  const icon = await named(page, 'button', 'Søk').boundingBox();
  assert.ok(icon && icon.width < 40);
  await page.mouse.click(icon.x + icon.width / 2 - 21, icon.y + icon.height / 2 + 21);
  await page.getByRole('textbox').waitFor();
});
