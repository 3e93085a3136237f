import { createHash } from 'node:crypto';

/**
 * Returns an id that only depends on the names. Each record has the same id in every run, so that a diff of the
 * documents only shows real changes.
 */
export function uuidOf(...names: string[]): string {
  const digits = createHash('sha256').update(names.join('\n')).digest('hex');
  const version = `5${digits.slice(13, 16)}`;
  const variant = `a${digits.slice(17, 20)}`;
  return [digits.slice(0, 8), digits.slice(8, 12), version, variant, digits.slice(20, 32)].join('-');
}

/**
 * Returns an id that begins with a number for the position. Sorting records by such ids puts them in the order of their
 * positions. `total` is the number of records.
 */
export function uuidAt(position: number, total: number, ...names: string[]): string {
  const first = Math.floor(((position + 0.5) / total) * 0xffffffff);
  return first.toString(16).padStart(8, '0') + uuidOf(...names).slice(8);
}
