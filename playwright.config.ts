import { availableParallelism } from 'node:os';
import { defineConfig } from '@playwright/test';
import { findChromium } from './tools/chromium';

/** The operator's time zone, for the pages and for the tests' own calculations. */
const TIME_ZONE = 'Europe/Oslo';
process.env.TZ = TIME_ZONE;

export default defineConfig({
  testDir: 'tests/browser',
  testIgnore: '**/support/**',
  fullyParallel: true,
  // Playwright's own percentages count all cores of the machine, even those that a container may not use.
  workers: Math.max(1, Math.floor(0.75 * availableParallelism())),
  // Some journeys wait for the client to give up, which takes more than three minutes.
  timeout: 600_000,
  retries: 1,
  reporter: [['list'], ['./tests/browser/support/summaryReporter.ts']],
  use: {
    launchOptions: { executablePath: findChromium(), args: ['--autoplay-policy=no-user-gesture-required'] },
    locale: 'en-GB',
    timezoneId: TIME_ZONE,
    // A step only takes this long if it fails, or if the machine is very busy.
    actionTimeout: 60_000,
    navigationTimeout: 60_000,
    screenshot: 'only-on-failure',
    // With a picture of every frame, a journey would need a third more processor time.
    trace: { mode: 'retain-on-first-failure', screenshots: false },
  },
});
