import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { print, WEB_ROOT } from './client';

/** Prints the size of the scripts that a browser loads before it shows anything. */
export function measureStartUpScript() {
  const html = readFileSync(join(WEB_ROOT, 'index.html'), 'utf8');
  const folder = join(WEB_ROOT, '_expo/static/js/web');
  const scripts = readdirSync(folder).filter((file) => html.includes(file));
  const sizes = scripts.map((file) => gzipSync(readFileSync(join(folder, file))).length);
  print('start-up script', `${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1000)} kB gzip`);
}
