import { execFileSync } from 'node:child_process';
import { chromium } from 'playwright-core';

/** `CHROMIUM` names another browser than the system's own. */
const findChromium = () =>
  process.env.CHROMIUM ||
  execFileSync('sh', ['-c', 'command -v chromium || command -v chromium-browser || command -v google-chrome'])
    .toString()
    .trim();

export const launchChromium = (...args: string[]) => chromium.launch({ executablePath: findChromium(), args });
