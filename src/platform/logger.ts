/** Developer logging: failures that a flow drops on purpose pass here, and leave no trace in a build. */

const RESET = '\x1b[0m';
const isColour = (value: unknown) => typeof value === 'string' && value.startsWith('\x1b[') && value.endsWith('m');

export function log(first: unknown, ...items: unknown[]) {
  if (isColour(first)) console.log(first, ...items, RESET);
  else console.log(RESET, first, ...items, RESET);
}

export function info(_message: unknown) {}

export function warn(_source: string, _error: unknown) {}
