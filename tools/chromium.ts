import { execFileSync } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type BrowserContextOptions, chromium } from 'playwright-core';

export const findChromium = () => execFileSync(join(__dirname, 'findChromium.sh'), { encoding: 'utf8' }).trim();

export const launchChromium = (...args: string[]) => chromium.launch({ executablePath: findChromium(), args });

/**
 * Starts a browser that keeps its data between visits, like a user's own browser. From the third visit on, the data
 * include the compiled code. `close` deletes all of it.
 */
export async function launchProfile(options: BrowserContextOptions) {
  const folder = await mkdtemp(join(tmpdir(), 'chromium-'));
  const context = await chromium.launchPersistentContext(folder, { executablePath: findChromium(), ...options });
  const close = async () => {
    await context.close();
    await rm(folder, { recursive: true, force: true });
  };
  return { context, close };
}
