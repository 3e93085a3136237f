/** Prints how smoothly the programme guide scrolls with 200 channels, and how soon it shows its first day. */

import type { Page } from 'playwright-core';
import {
  type Client,
  frameGaps,
  median,
  percentile,
  print,
  setManyChannels,
  signOn,
  slowDown,
  withClient,
} from './client';

const WINDOWS = { phone: { width: 390, height: 844 }, tablet: { width: 1280, height: 800 } };
const WHEEL_STEP = 40;
const STEPS = 150;
const OPENINGS = 3;

/** Finds the rendered programmes by their times, which each of them shows. */
const programmes = (page: Page) => page.getByText(/^\d\d:\d\d - \d\d:\d\d$/);

async function scroll(page: Page, direction: { x: number; y: number }) {
  let maxCells = 0;
  const frames = await frameGaps(page, async () => {
    for (let step = 0; step < STEPS; step++) {
      await page.mouse.wheel(direction.x * WHEEL_STEP, direction.y * WHEEL_STEP);
      if (step % 30 === 15) maxCells = Math.max(maxCells, await programmes(page).count());
    }
  });
  return { frames, maxCells };
}

/** Opens the guide and returns how long its first programmes take to appear, on request as slowly as on a phone. */
async function openGuide(page: Page, isSlow = false): Promise<number> {
  await page.getByTestId('footer_module_main_menu_tv_hub').click();
  const link = page.getByText('TV-guide').first();
  await link.waitFor();
  if (isSlow) await slowDown(page);
  const begun = performance.now();
  await link.click();
  await programmes(page).first().waitFor();
  return performance.now() - begun;
}

async function printGuide(page: Page, name: string) {
  const firstDay = await openGuide(page);
  // Wait until the screen's opening animation has ended.
  await page.waitForTimeout(1500);
  await page.mouse.move(250, 400);

  const figures: string[] = [];
  let maxCells = 0;
  for (const [way, direction] of Object.entries({ down: { x: 0, y: 1 }, sideways: { x: 1, y: 0 } })) {
    const run = await scroll(page, direction);
    maxCells = Math.max(maxCells, run.maxCells);
    figures.push(`${way} ${median(run.frames).toFixed(1)} / ${percentile(run.frames, 0.95).toFixed(1)} ms`);
  }
  print(
    `guide, ${name}`,
    `first day after ${Math.round(firstDay)} ms, at most ${maxCells} programmes rendered at once`,
  );
  print('  frames, median / 95 of 100', figures.join(', '));
}

/** Compares the first day of a large operator with that of a usual one, as slow as on a phone. */
async function measureFirstDays(client: Client) {
  await (await signOn(client)).close();
  const waits = new Map<boolean, number[]>([
    [false, []],
    [true, []],
  ]);
  // The two take turns, so that other work on the machine slows both down.
  for (let opening = 0; opening < OPENINGS; opening++) {
    for (const [manyChannels, times] of waits) {
      await setManyChannels(client, manyChannels);
      const page = await client.context.newPage();
      await page.goto(client.url);
      await page.waitForLoadState('networkidle');
      times.push(await openGuide(page, true));
      await page.close();
    }
  }
  const [usual = 0, large = 0] = [...waits.values()].map(median);
  print(
    'guide, first day',
    `${Math.round(usual)} ms with 40 channels, ${(large / usual).toFixed(1)} times that with 400 (aim 2)`,
  );
}

async function measureGuide(client: Client, name: keyof typeof WINDOWS) {
  await setManyChannels(client, true);
  await (await signOn(client)).close();
  const page = await client.context.newPage();
  await page.setViewportSize(WINDOWS[name]);
  await page.goto(client.url);
  await printGuide(page, name);
}

async function main() {
  await withClient(measureFirstDays);
  await withClient((client) => measureGuide(client, 'phone'));
  await withClient((client) => measureGuide(client, 'tablet'));
}

void main();
