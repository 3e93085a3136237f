/** Updates the picture of README.md from the web build in `dist`: `npx tsx tools/art/readmePicture.ts`. */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { startDemo } from '../../demo/createDemo';
import { launchChromium } from '../chromium';
import { rasterize } from './browser';

const PHONE = { width: 390, height: 844 };
const GAP = 24;
const TIME_ZONE = 'Europe/Oslo';
/** The pages show the guide as it is at this time. Because it is fixed, the picture only changes if the client does. */
const EVENING_MS = Date.parse('2026-11-20T20:10:00+01:00');

const followLink = (page: Page, url: string) =>
  page.evaluate((link) => dispatchEvent(new CustomEvent('tavorin:link', { detail: { url: link } })), url);

async function takeScreens(url: string): Promise<Buffer[]> {
  const browser = await launchChromium();
  const page = await browser.newPage({ viewport: PHONE, timezoneId: TIME_ZONE });
  await page.clock.install({ time: EVENING_MS });
  const take = async () => {
    await page.waitForLoadState('networkidle');
    // Wait until pictures have faded in and pages have slid in.
    await page.waitForTimeout(2000);
    return page.screenshot();
  };

  await page.goto(url);
  await page.getByTestId('welcome_screen_login_button').first().click();
  await page.frameLocator('iframe').getByText('solveig').first().click();
  await page.getByTestId('stripe_topTen').waitFor();
  const home = await take();

  await page.getByTestId('footer_module_main_menu_tv_hub').click();
  await page.getByText('TV-guide').first().click();
  await page.getByTestId('epg_date_picker').waitFor();
  const guide = await take();

  await followLink(page, 'tavorin://detail/vod/series/series02');
  await page.getByTestId('dp_watch_button').waitFor();
  const series = await take();
  await browser.close();
  return [home, guide, series];
}

async function main() {
  process.env.TZ = TIME_ZONE;
  const startedMs = Date.now();
  const demo = await startDemo({ port: 0, webRoot: 'dist', now: () => EVENING_MS + Date.now() - startedMs });
  const screens = await takeScreens(demo.url);
  await demo.stop();

  const width = screens.length * (PHONE.width + GAP) - GAP;
  const phones = screens.map(
    (screen, index) =>
      `<g transform="translate(${index * (PHONE.width + GAP)})" clip-path="url(#phone)"><image href="data:image/png;base64,${screen.toString('base64')}"/></g>`,
  );
  const edge = `<clipPath id="phone"><rect width="${PHONE.width}" height="${PHONE.height}" rx="32"/></clipPath>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${PHONE.height}">${edge}${phones.join('')}</svg>`;
  await rasterize([{ svg, path: join(__dirname, 'client.png') }]);
}

void main();
