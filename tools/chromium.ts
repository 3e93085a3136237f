import { execFileSync } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type BrowserContextOptions, chromium } from 'playwright-core';

/** `CHROMIUM` names another browser than the system's own. */
const findChromium = () =>
  process.env.CHROMIUM ||
  execFileSync('sh', ['-c', 'command -v chromium || command -v chromium-browser || command -v google-chrome'])
    .toString()
    .trim();

export const launchChromium = (...args: string[]) => chromium.launch({ executablePath: findChromium(), args });

/**
 * A browser that keeps what it has learned, as people's own do: from the third visit on also the compiled code. `close`
 * forgets it all.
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
