/** Prints how the programme guide scrolls with 200 channels, and how soon its first day is there. */

import type { Page } from 'playwright-core';
import { startDemo } from '../../demo/createDemo';
import { isInTabs, signIn } from '../../tests/browser/support/client';
import { launchChromium } from '../chromium';

const WINDOWS = { phone: { width: 390, height: 844 }, tablet: { width: 1280, height: 800 } };
const WHEEL_STEP = 40;
const STEPS = 150;

const portion = (figures: number[], share: number) =>
  figures.toSorted((left, right) => left - right)[Math.floor(figures.length * share)] ?? 0;

/** Every programme that is drawn says when it is on. */
const programmes = (page: Page) => page.getByText(/^\d\d:\d\d - \d\d:\d\d$/);

/** As text: the browser knows nothing of what compiled functions call. */
const noteFrames = `(() => {
  const frames = [];
  let before, next;
  const note = (now) => {
    if (before) frames.push(now - before);
    before = now;
    next = requestAnimationFrame(note);
  };
  next = requestAnimationFrame(note);
  window.stopFrames = () => (cancelAnimationFrame(next), frames);
})()`;

async function frameTimes(page: Page, direction: { x: number; y: number }) {
  await page.evaluate(noteFrames);
  let mostCells = 0;
  for (let step = 0; step < STEPS; step++) {
    await page.mouse.wheel(direction.x * WHEEL_STEP, direction.y * WHEEL_STEP);
    if (step % 30 === 15) mostCells = Math.max(mostCells, await programmes(page).count());
  }
  const frames = (await page.evaluate('stopFrames()')) as number[];
  return { frames, mostCells };
}

async function printGuide(page: Page, name: string) {
  await page.getByTestId('footer_module_main_menu_tv_hub').click();
  const link = page.getByText('TV guide').first();
  await link.waitFor();
  const begun = performance.now();
  await link.click();
  await programmes(page).first().waitFor();
  const firstDay = performance.now() - begun;
  // Let the screen's own opening end.
  await page.waitForTimeout(1500);
  await page.mouse.move(250, 400);

  const figures: string[] = [];
  let mostCells = 0;
  for (const [way, direction] of Object.entries({ down: { x: 0, y: 1 }, sideways: { x: 1, y: 0 } })) {
    const run = await frameTimes(page, direction);
    mostCells = Math.max(mostCells, run.mostCells);
    figures.push(`${way} ${portion(run.frames, 0.5).toFixed(1)} / ${portion(run.frames, 0.95).toFixed(1)} ms`);
  }
  console.log(`guide, ${name.padEnd(12)} first day after ${Math.round(firstDay)} ms`);
  console.log(`                    frames (median / 95 of 100): ${figures.join(', ')}`);
  console.log(`                    at most ${mostCells} programmes drawn at once`);
}

async function main() {
  const demo = await startDemo({ port: 0, webRoot: 'dist' });
  await fetch(`${demo.url}/demo/switches`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ manyChannels: true }),
  });
  const browser = await launchChromium();
  for (const [name, viewport] of Object.entries(WINDOWS)) {
    const context = await browser.newContext({ viewport, locale: 'en-GB', timezoneId: 'Europe/Oslo' });
    const page = await context.newPage();
    await page.goto(demo.url);
    await signIn(page, 'solveig');
    await isInTabs(page);
    await printGuide(page, name);
    await context.close();
  }
  await browser.close();
  await demo.stop();
}

void main();
