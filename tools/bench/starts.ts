import { type Client, median, print, signOn, slowDown, withClient, withKnownClient } from './client';

const STARTS = 5;
/** After so many a browser keeps the compiled code. */
const VISITS_TO_COMPILE = 2;

/** How long people wait: for anything at all, for the welcome screen, and for the home page when they come back. */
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
  print('first screen', `${Math.round(median(toAnything))} ms after the page is asked for`);
  print('welcome, first start', `${Math.round(median(toWelcome))} ms, the logo animation included`);
}

async function returningViewer(client: Client) {
  await (await signOn(client)).close();
  const waits: number[] = [];
  for (let start = 0; start < VISITS_TO_COMPILE + STARTS; start++) {
    const page = await client.context.newPage();
    await slowDown(page);
    await page.goto(client.url, { waitUntil: 'commit' });
    // Polled in the page itself, at each frame.
    await page.waitForFunction(() => {
      const pictures = [...document.querySelectorAll<HTMLImageElement>('[data-testid^="card_"] img')];
      return pictures.some(({ complete, naturalWidth }) => complete && naturalWidth > 0);
    });
    if (start >= VISITS_TO_COMPILE) waits.push(await page.evaluate(() => performance.now()));
    await page.close();
  }
  print(
    'home page, coming back',
    `${Math.round(median(waits))} ms to its first pictures, as slow as a phone (aim 1500)`,
  );
}
