import { strict as assert } from 'node:assert';
import { test } from '@playwright/test';
import { films } from '../../demo/catalogue/library';
import { type ClientPage, clientWithDemo, followLink, holdBack, isInTabs, placeOf, signIn } from './support/client';
import { until } from './support/until';

const client = clientWithDemo();

const asksWhoIsWatching = (page: ClientPage) => page.getByTestId('profiles_who_is_watching_title').waitFor();
const fail = (path: string) => client.control('POST', 'faults', { path, status: 500 });
const endFaults = () => client.control('DELETE', 'faults');
const press = (page: ClientPage, text: string) =>
  page.getByRole('alertdialog').getByText(text, { exact: true }).click();

test('the user answers open consents before the tabs open', async () => {
  const page = await client.open();
  await signIn(page, 'samtykke');
  const accept = page.getByText('Godta', { exact: true });
  const decline = page.getByText('Avslå', { exact: true });
  await accept.waitFor();
  const save = await holdBack(page, /\/v1\/user\/consent/);
  // The second press of the double click must not answer the next question, which the user has not read yet.
  await accept.dblclick();
  await until('the last question to be answered', async () => !(await decline.isVisible()), {
    step: () => decline.click(),
  });
  await page.getByTestId('loading_screen_spinner').waitFor();
  save();
  await isInTabs(page);
  const requests = await client.requests('/v1/user/consent');
  assert.equal(requests[0]?.query.language, 'no');
  const sent = requests.find(({ method }) => method === 'POST');
  const answers = sent?.body as { consents: { value: string }[] } | undefined;
  assert.deepEqual(
    answers?.consents.map(({ value }) => value),
    ['yes', 'no', 'no', 'no'],
  );
});

test('a start with an expired token renews it once and opens the tabs', async () => {
  const page = await client.openSignedIn();
  await client.control('POST', 'expire-tokens');
  await client.control('DELETE', 'requests');
  await page.reload();
  await isInTabs(page);
  assert.equal((await client.requests('/v1/authentication/login')).length, 1);
});

test('with a changed subscription, a start opens the tabs whenever the viewer leaves and returns during it', async () => {
  const page = await client.openSignedIn();
  const services = [
    'user/consent',
    'user/profiles',
    'user/profiles/solveig1/active',
    'channels',
    'medialist/SPOTLIGHT',
  ];
  for (const [index, service] of services.entries()) {
    await client.control('POST', 'switches', { largeSubscription: index % 2 === 0 });
    await client.control('POST', 'faults', { path: `/v1/${service}`, delayMs: 1000 });
    const isReached = page.waitForRequest((request) => new URL(request.url()).pathname === `/v1/${service}`);
    await page.reload();
    await isReached;
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await isInTabs(page);
    await endFaults();
  }
});

test('if the profiles fail to load, the tabs open without one, and the user has to choose after the outage', async () => {
  const page = await client.open();
  await fail('/v1/user/profiles');
  await signIn(page, 'lindroth');
  await press(page, 'OK');
  await isInTabs(page);
  await endFaults();
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await asksWhoIsWatching(page);
});

test('while the profile service fails, a remembered kids profile keeps its age limit', async () => {
  const page = await client.open();
  await signIn(page, 'lindroth');
  await page.getByRole('switch').click();
  await page.getByTestId('profiles_who_is_watching_profiles_3').click();
  await isInTabs(page);
  await page.waitForFunction(() => localStorage.getItem('lastReply:profiles'));
  await fail('/v1/user/profiles*');
  await page.reload();
  await isInTabs(page);
  const filmForAdults = films.find(({ rating, rental }) => rating === 16 && !rental);
  await followLink(page, `tavorin://play/vod/asset/${filmForAdults?.id}`);
  await page.getByText(/har tyvärr en åldersgräns/).waitFor();
  assert.equal(await page.locator('video').count(), 0);

  await endFaults();
  await page.reload();
  await page.getByText('För de minsta').waitFor();
});

test('if the channels fail to load, the user can retry, and the start continues', async () => {
  const page = await client.open();
  await fail('/v1/channels');
  await signIn(page, 'aino');
  await page.getByRole('alertdialog').waitFor();
  await endFaults();
  await page.getByRole('alertdialog').getByRole('button').click();
  await asksWhoIsWatching(page);
});

test('whoever tries again and again at the same place stays signed in', async () => {
  const page = await client.open();
  await fail('/v1/channels');
  await signIn(page, 'aino');
  const buttons = page.getByRole('alertdialog').getByRole('button');
  await buttons.waitFor();
  const tryAgain = await placeOf(buttons);
  // After the first retry, the user can also log out.
  await until('the second button', async () => (await buttons.count()) === 2, { step: tryAgain });
  const tries = async () => (await client.requests('/v1/channels')).length;
  const before = await tries();
  await until('another retry', async () => (await tries()) > before, { step: tryAgain });
  await buttons.first().waitFor();
  await endFaults();
  await until('the start to continue', () => page.getByTestId('profiles_who_is_watching_title').isVisible(), {
    step: tryAgain,
  });
});

test('the tabs open without segments and texts, and the last texts are used in the next start', async () => {
  const topTen = (page: ClientPage) => page.getByText('Topp 10 denne uken');
  const failBoth = async () => {
    await fail('/v1/user/segmentation');
    await fail('/demo/translations/*');
  };
  await failBoth();
  const page = await client.open();
  await signIn(page, 'solveig');
  await isInTabs(page);
  await page
    .getByTestId('stripe_topTen')
    .getByTestId(/card_0$/)
    .waitFor();
  assert.doesNotMatch(await page.locator('body').innerText(), /[A-Z]_[A-Z]/);

  await endFaults();
  await page.reload();
  await topTen(page).waitFor();
  // The client stores the texts on the device a few seconds after the start.
  await page.waitForTimeout(4000);
  await failBoth();
  await page.reload();
  await topTen(page).waitFor();
});

test('the first picture of the gallery loads together with its list, and only once', async () => {
  const page = await client.open();
  const letListThrough = await holdBack(page, /SPOTLIGHT/);
  const pictures: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('gallery-nights')) pictures.push(request.url());
  });
  const list = page.waitForRequest(/SPOTLIGHT/);
  await page.getByText('Enter as guest').click();
  await list;
  // After some more seconds, the gallery would open without its list.
  await until('the picture to be requested', () => pictures.length > 0, { timeoutMs: 2000 });
  letListThrough();
  await page.locator('img[src*="gallery-nights"]').first().waitFor();
  assert.equal(pictures.length, 1);
});
