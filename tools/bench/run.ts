/** Prints how fast the client starts and how large it is. Figures to watch, never a reason to fail. */

import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { startDemo } from '../../demo/createDemo';
import { validateEmail } from '../../src/screens/Onboarding/login/validateCredentials';
import { launchChromium } from '../chromium';

const WEB_ROOT = 'dist';
const STARTS = 5;

const median = (figures: number[]) => figures.toSorted((left, right) => left - right)[Math.floor(figures.length / 2)];

function printStartUpScript() {
  const html = readFileSync(join(WEB_ROOT, 'index.html'), 'utf8');
  const folder = join(WEB_ROOT, '_expo/static/js/web');
  const scripts = readdirSync(folder).filter((file) => html.includes(file));
  const sizes = scripts.map((file) => gzipSync(readFileSync(join(folder, file))).length);
  console.log(`start-up script     ${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1000)} kB gzip`);
}

async function printStartTimes() {
  const demo = await startDemo({ port: 0, webRoot: WEB_ROOT });
  const browser = await launchChromium();
  const toFirstPicture: number[] = [];
  const toWelcome: number[] = [];
  for (let start = 0; start < STARTS; start++) {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    const begun = performance.now();
    await page.goto(demo.url);
    await page.locator('#root > *').first().waitFor();
    toFirstPicture.push(performance.now() - begun);
    await page.getByText('Enter as guest').waitFor();
    toWelcome.push(performance.now() - begun);
    await page.close();
  }
  console.log(`first screen        ${Math.round(median(toFirstPicture) ?? 0)} ms after the page is asked for`);
  console.log(`welcome, first start ${Math.round(median(toWelcome) ?? 0)} ms, the logo animation included`);
  await browser.close();
  await demo.stop();
}

/** The costly texts for a pattern that tries every way to read them. */
function printLongestEmailCheck() {
  const begun = performance.now();
  for (const part of ['a', 'a.', 'a-a.']) validateEmail(`${part.repeat(100_000)}@${part.repeat(100_000)}!`);
  console.log(`refusing three endless e-mail addresses ${Math.round(performance.now() - begun)} ms`);
}

async function main() {
  printLongestEmailCheck();
  printStartUpScript();
  await printStartTimes();
  execFileSync('npx', ['tsx', 'tools/bench/decode.ts'], { stdio: 'inherit' });
}

void main();
