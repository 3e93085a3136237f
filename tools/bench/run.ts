/**
 * Prints measurements of the client's size and speed. They are only for comparison, and no result makes this script
 * fail.
 */

import { execFileSync } from 'node:child_process';
import { measureLongestEmailCheck } from './emailCheck';
import { measurePages } from './pages';
import { measureStarts } from './starts';
import { measureStartUpScript } from './startUpScript';

/** Each of these scripts can also run on its own. */
const OTHERS = ['guide', 'player', 'decode'];

async function main() {
  measureLongestEmailCheck();
  measureStartUpScript();
  await measureStarts();
  await measurePages();
  for (const name of OTHERS) execFileSync('npx', ['tsx', `tools/bench/${name}.ts`], { stdio: 'inherit' });
}

void main();
