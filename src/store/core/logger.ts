/** Developer logging: failures that a flow drops on purpose pass here, and leave no trace in a build. */

const RESET = '\x1b[0m';
const isColour = (value: unknown): value is string => typeof value === 'string' && /^\x1b\[\d+m$/.test(value);

export function log(first: unknown, ...items: unknown[]) {
  if (isColour(first)) console.log(first, ...items, RESET);
  else console.log(RESET, first, ...items, RESET);
}

export function info(_message: unknown) {}

export function warn(_source: string, _error: unknown) {}
