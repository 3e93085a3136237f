import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { channels, largestLineup } from '../../demo/catalogue/channels';
import { films } from '../../demo/catalogue/library';
import { configurationDocument } from '../../demo/configuration/document';
import { defaultSwitches } from '../../demo/operator/operator';
import { clientWithDemo, followLink, isInTabs, signIn } from './support/client';
import { anotherDevice, returnLater } from './support/otherDevice';
import { isPlaying, play } from './support/player';
import { card } from './support/rows';
import { until } from './support/until';

const client = clientWithDemo();

test('a lower age limit from another device ends the film that a child is watching', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await page.getByText('Elias', { exact: true }).click();
  await isInTabs(page);
  const send = await anotherDevice(page);
  const setLimit = (parentalLevel: number) => send('PUT', '/v1/user/profiles/lindroth2', { parentalLevel });
  await setLimit(15);
  await returnLater(page);
  const film = films.find(({ rating, rental }) => rating === 15 && !rental);
  await play(page, `vod/asset/${film?.id}`);

  await setLimit(7);
  await returnLater(page);
  await page.getByText(/har tyvärr en åldersgräns/).waitFor();
  assert.equal(await page.locator('video').count(), 0);

  await setLimit(15);
  await returnLater(page);
  await isPlaying(page);
});

test('the channels of a new subscription are there after the next return', async () => {
  const page = await client.openSignedIn();
  await client.control('POST', 'switches', { largeSubscription: true });
  await returnLater(page);
  await until('the new channels', async () =>
    (await client.requests('/v1/channels')).some(
      ({ query }) => query.entitlementTag === 'demo-large-no' && query.limit === '1000',
    ),
  );
  await play(page, `live/${largestLineup[channels.length]?.id}`);
});

test('a row that could not be refreshed at a return is refreshed a minute later', async () => {
  const page = await client.openSignedIn();
  const path = '/v1/medialist/TOP_TEN';
  const lastStatus = async () => (await client.requests(path)).at(-1)?.status;
  await until('the row to be loaded', async () => (await lastStatus()) === 200);
  await client.control('POST', 'faults', { path, status: 503 });
  await returnLater(page, '03:00:00');
  await until('the refresh to fail', async () => (await lastStatus()) === 503);
  await client.control('DELETE', 'faults');
  let minutes = 0;
  const passMinute = async () => {
    minutes += 1;
    await page.clock.fastForward('01:00');
    await page.waitForTimeout(2000);
  };
  await until('the row to be refreshed', async () => (await lastStatus()) === 200, { step: passMinute });
  // By itself, the client looks for outdated rows every quarter of an hour.
  assert.ok(minutes < 10, `${minutes} minutes`);
});

test('a film that was rented on another device is in the row of rentals after the next return', async () => {
  const document = configurationDocument({ origin: '', preview: false, switches: defaultSwitches });
  document.pages.home!.modules = ['topTen', 'purchases'];
  await client.control('POST', 'faults', { path: '/v4/group/*', status: 200, body: document });
  const page = await client.openSignedIn();
  const send = await anotherDevice(page);
  const confirmation = new URLSearchParams({
    client_id: 'and-mob-vqno',
    offer_id: 'film005-rent',
    username: 'solveig@example.com',
    state: 'state',
  });
  await page.request.get(new URL(`/sso/rest/v1/oauth/purchase-confirmed?${confirmation}`, page.url()).href);
  await send('POST', '/v1/transactions/purchase', { assetId: 'film005', offerId: 'film005-rent' });
  await returnLater(page);
  await card(page.getByTestId('stripe_purchases').last(), 0).waitFor();
});

test('a partner’s service that was activated elsewhere is shown as activated after the next return', async () => {
  const film = films.find(({ providerId, rental }) => providerId === '4' && !rental);
  await client.context().route(`**/v1/asset/${film?.id}?*`, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { ...(await response.json()), deepLink: { url: 'https://example.com/' } } });
  });
  const page = await client.openSignedIn();
  await followLink(page, `tavorin://detail/vod/asset/${film?.id}`);
  await page.getByText('Aktiver Måneby').waitFor();
  await client.control('POST', 'switches', { partnersActivated: true });
  await returnLater(page);
  await page.getByText('Se på Måneby').waitFor();
});
