import type { Page } from 'playwright-core';
import { frameGaps, idleMinute, median, percentile, print, signOn, withClient } from './client';

interface LoggedRequest {
  method: string;
  path: string;
  query: Record<string, string>;
}

/** Measures the requests of the home page, its work while nobody touches it, and how smoothly pages and rows scroll. */
export async function measurePages() {
  await withClient(async (client) => {
    await (await signOn(client)).close();
    await fetch(`${client.url}/demo/requests`, { method: 'DELETE' });
    const home = await client.context.newPage();
    await home.goto(client.url);
    await home.getByTestId('stripe_topTen').waitFor();
    await home.waitForLoadState('networkidle');
    await printRequests(client.url);
    print('home page, idle for a minute', await idleMinute(home));
    print('home page, scrolled down', await framesWhile(home, () => swipe(home, { y: -6000 })));

    await home.getByTestId('footer_module_main_menu_movies').click();
    const row = home.getByTestId('stripe_allFilms');
    await row.scrollIntoViewIfNeeded();
    await home.waitForLoadState('networkidle');
    const { y = 0, height = 0 } = (await row.boundingBox()) ?? {};
    const along = () => swipe(home, { x: -24_000, at: y + height / 2 });
    print('row of 200 tiles, sideways', await framesWhile(home, along));
  });
}

async function printRequests(url: string) {
  const log = (await (await fetch(`${url}/demo/requests`)).json()) as LoggedRequest[];
  const requests = log.map(({ method, path, query }) => `${method} ${path} ${JSON.stringify(query)}`);
  const repeated = [...new Set(requests.filter((request, index) => requests.indexOf(request) !== index))];
  print('requests of the home page', `${requests.length}, ${repeated.length} of them more than once (aim 0)`);
  for (const request of repeated) console.log(`  ${request}`);
}

async function framesWhile(page: Page, move: () => Promise<void>): Promise<string> {
  const gaps = await frameGaps(page, move);
  const [usual, slow] = [median(gaps), percentile(gaps, 0.95)].map((gap) => gap.toFixed(1));
  return `${usual} ms a frame, 95 of 100 within ${slow} ms (aim 16.7 and 33)`;
}

async function swipe(page: Page, { x = 0, y = 0, at = 500 }: { x?: number; y?: number; at?: number }) {
  const session = await page.context().newCDPSession(page);
  const gesture = { x: 200, y: at, xDistance: x, yDistance: y, speed: 2000, gestureSourceType: 'touch' } as const;
  await session.send('Input.synthesizeScrollGesture', gesture);
}
