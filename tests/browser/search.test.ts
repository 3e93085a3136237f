/*
 * Drives the search screen in a browser through typing, clearing, opening a result, failed
 * requests and a lost connection. `openSearch` signs in, opens the screen and returns the page
 * together with its input field. One test takes these steps itself, because its fault has to be
 * set between the loading of the home page and the opening of the search. Faults and the request
 * log belong to the demo back end behind the shared `client`, so a test removes its fault before
 * it presses the retry button.
 */
import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { clientWithDemo } from './support/client';

const client = clientWithDemo();

async function openSearch() {
  const page = await client.openSignedIn();
  await page.getByTestId('header_search_menu_icon').first().click();
  const field = page.getByTestId('search_screen_search_input');
  await field.waitFor();
  return { page, field };
}

test('a search starts after a pause in typing, and its results are still there after opening one', async () => {
  const { page, field } = await openSearch();
  // With 40 ms between the letters, the pauses stay shorter than the client's delay. Slower typing
  // could send searches for "n" or "na" as well, and the check of the terms would fail.
  await field.pressSequentially('natt', { delay: 40 });
  const found = page.getByText('Filmer', { exact: true }).filter({ visible: true });
  await found.waitFor();
  const terms = (await client.requests('/v1/search')).map(({ query }) => query.searchTerm);
  // The set allows the same term to be requested repeatedly: ["natt", "natt"] passes, but ["na",
  // "natt"] doesn't.
  assert.deepEqual([...new Set(terms)], ['natt'], 'one search for the whole term');

  // The search field must keep the focus when results appear, so that the user can continue typing.
  await page.keyboard.type('o');
  assert.equal(await field.inputValue(), 'natto');
  await page.keyboard.press('Backspace');

  // The pattern is anchored at the end, so it finds card_1 in whichever row, but not card_10.
  const result = page
    .getByTestId(/card_1$/)
    .filter({ visible: true })
    .last();
  await result.click();
  await page.getByTestId('back_button').filter({ visible: true }).last().click();
  await found.waitFor();
  assert.equal(await field.inputValue(), 'natt');
});

test('without results there is a message, and an empty field shows the recommended rows again', async () => {
  const { page, field } = await openSearch();
  const rowToBrowse = page.getByText('Topp 10 denne uken').filter({ visible: true });
  await rowToBrowse.waitFor();
  await field.fill('qqqqq');
  await page.getByTestId('search_screen_no_results').waitFor();
  await rowToBrowse.waitFor({ state: 'detached' });
  // The rows have already loaded once and a search has run. Without emptying the log here, those
  // requests would match the pattern below, although clearing the field didn't cause them.
  await client.control('DELETE', 'requests');
  await page.getByTestId('search_screen_search_x_button').click();
  await page.getByTestId('search_screen_no_results').waitFor({ state: 'detached' });
  await rowToBrowse.waitFor();
  // Wait longer than the delay between the last letter and the search.
  await page.waitForTimeout(1500);
  const requests = await client.control<{ path: string }[]>('GET', 'requests');
  const rows = requests.filter(({ path }) => /search|medialist/.test(path));
  assert.deepEqual(rows, []);
});

test('recommended rows that fail to load show an error, and can be loaded again', async () => {
  const page = await client.openSignedIn();
  await page.getByTestId('stripe_topTen').waitFor();
  // The fault starts after the home page has its row, so that it hits the rows of the search
  // screen.
  await client.control('POST', 'faults', { path: '/v1/medialist/*', status: 500 });
  await page.getByTestId('header_search_menu_icon').first().click();
  const retry = page.getByText('Prøv på nytt').filter({ visible: true });
  await retry.waitFor();
  await client.control('DELETE', 'faults');
  await retry.click();
  await page.getByText('Topp 10 denne uken').filter({ visible: true }).waitFor();
});

test('a failed search shows an error, and can be repeated', async () => {
  const { page, field } = await openSearch();
  await client.control('POST', 'faults', { path: '/v1/search', status: 500 });
  await field.fill('natt');
  const retry = page.getByText('Prøv på nytt').filter({ visible: true });
  await retry.waitFor();
  // An error must not look like a search that found nothing, so the two messages exclude each
  // other.
  assert.equal(await page.getByTestId('search_screen_no_results').count(), 0);
  await client.control('DELETE', 'faults');
  await retry.click();
  await page.getByText('Filmer', { exact: true }).filter({ visible: true }).waitFor();
});

test('the results are still there after a lost connection, and the back key closes the search', async () => {
  const { page, field } = await openSearch();
  await field.fill('na');
  await field.press('Enter');
  const found = page.getByText('Filmer', { exact: true }).filter({ visible: true });
  await found.waitFor();
  await client.context().setOffline(true);
  await page.getByText('AN01').first().waitFor();
  await client.context().setOffline(false);
  // The results are checked after the message has gone, because the reconnection is what could
  // remove them.
  await page.getByText('AN01').first().waitFor({ state: 'detached' });
  await found.waitFor();
  assert.equal(await field.inputValue(), 'na');

  await page.getByTestId('search_screen_search_x_button').click();
  // Clearing the field has to give it the focus back. Waiting for that ensures that Escape is sent
  // from the field.
  await field.and(page.locator(':focus')).waitFor();
  await page.keyboard.press('Escape');
  await field.waitFor({ state: 'detached' });
});
