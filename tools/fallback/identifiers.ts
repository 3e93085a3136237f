import { createHash } from 'node:crypto';

/** Gives a record the same id on every run, so that a change of the documents shows what has changed. */
export function uuidOf(...names: string[]): string {
  const digits = createHash('sha256').update(names.join('\n')).digest('hex');
  const version = `5${digits.slice(13, 16)}`;
  const variant = `a${digits.slice(17, 20)}`;
  return [digits.slice(0, 8), digits.slice(8, 12), version, variant, digits.slice(20, 32)].join('-');
}

/** An id that sorts by the position given among ids of the same total. */
export function uuidAt(position: number, total: number, ...names: string[]): string {
  const first = Math.floor(((position + 0.5) / total) * 0xffffffff);
  return first.toString(16).padStart(8, '0') + uuidOf(...names).slice(8);
}
