import { type Client, median, print, signOn, slowDown, withClient, withKnownClient } from './client';

const STARTS = 5;
/** After this number of visits, a browser has cached the compiled code. */
const VISITS_TO_COMPILE = 3;
/** How long each page stays open. It is longer than a slow start takes. */
const STAY_MS = 4000;

/**
 * Measures how long users wait: for the first visible element, for the welcome screen, and for the home page when they
 * return.
 */
export async function measureStarts() {
  await withClient(firstStarts);
  await withKnownClient(returningViewer);
}

async function firstStarts({ url, context }: Client) {
  const toAnything: number[] = [];
  const toWelcome: number[] = [];
  for (let start = 0; start < STARTS; start++) {
    const page = await context.newPage();
    const begun = performance.now();
    await page.goto(url);
    await page.locator('#root > *').first().waitFor();
    toAnything.push(performance.now() - begun);
    await page.getByText('Enter as guest').waitFor();
    toWelcome.push(performance.now() - begun);
    await page.close();
  }
  print('first screen', `${Math.round(median(toAnything))} ms after the page is requested`);
  print('welcome, first start', `${Math.round(median(toWelcome))} ms, the logo animation included`);
}

async function returningViewer(client: Client) {
  await (await signOn(client)).close();
  await client.context.addInitScript({ content: markFirstPicture });
  for (let visit = 0; visit < VISITS_TO_COMPILE; visit++) {
    const page = await client.context.newPage();
    await page.goto(client.url);
    // A browser caches the code only some time after it has run.
    await page.waitForTimeout(STAY_MS);
    await page.close();
  }
  const waits: number[] = [];
  for (let start = 0; start < STARTS; start++) {
    const page = await client.context.newPage();
    await slowDown(page);
    await page.goto(client.url, { waitUntil: 'commit' });
    // Wait without querying the page, because on a slow processor, the queries themselves take time.
    await page.waitForTimeout(STAY_MS);
    const firstPicture = await page.evaluate(() => performance.getEntriesByName('first picture')[0]?.startTime);
    waits.push(firstPicture ?? Number.POSITIVE_INFINITY);
    await page.close();
  }
  print(
    'home page, coming back',
    `${Math.round(median(waits))} ms to its first pictures, as slow as a phone (aim 1500)`,
  );
}

/**
 * Runs in the page before the page's own code. It is a text, because the compiler adds calls to functions that don't
 * exist in the page.
 */
const markFirstPicture = `requestAnimationFrame(function check() {
  const pictures = [...document.querySelectorAll('[data-testid*="card_"] img')];
  if (pictures.some(({ complete, naturalWidth }) => complete && naturalWidth > 0)) performance.mark('first picture');
  else requestAnimationFrame(check);
})`;
