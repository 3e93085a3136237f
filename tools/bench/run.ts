/** Prints how large and how quick the client is. Figures to watch, never a reason to fail. */

import { execFileSync } from 'node:child_process';
import { measurePages } from './pages';
import { measureStarts } from './starts';
import { measureStartUpScript } from './startUpScript';

async function main() {
  measureStartUpScript();
  await measureStarts();
  await measurePages();
  execFileSync('npx', ['tsx', 'tools/bench/decode.ts'], { stdio: 'inherit' });
}

void main();
