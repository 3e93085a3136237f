/**
 * Logging for developers. `info` and `warn` do nothing: they mark the places where the client ignores an error on
 * purpose.
 */

const RESET = '\x1b[0m';
const isColor = (value: unknown) => typeof value === 'string' && value.startsWith('\x1b[') && value.endsWith('m');

export function log(first: unknown, ...items: unknown[]) {
  if (isColor(first)) console.log(first, ...items, RESET);
  else console.log(RESET, first, ...items, RESET);
}

export function info(_message: unknown) {}

export function warn(_source: string, _error: unknown) {}
