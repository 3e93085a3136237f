/** Prints how large and how quick the client is. Figures to watch, never a reason to fail. */

import { execFileSync } from 'node:child_process';
import { measureLongestEmailCheck } from './emailCheck';
import { measurePages } from './pages';
import { measureStarts } from './starts';
import { measureStartUpScript } from './startUpScript';

/** These run on their own too. */
const OTHERS = ['guide', 'player', 'decode'];

async function main() {
  measureLongestEmailCheck();
  measureStartUpScript();
  await measureStarts();
  await measurePages();
  for (const name of OTHERS) execFileSync('npx', ['tsx', `tools/bench/${name}.ts`], { stdio: 'inherit' });
}

void main();
