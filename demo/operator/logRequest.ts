import type { DemoRequest } from '../http/types';
import type { LoggedRequest } from './types';

const MAX_LOG_ENTRIES = 5000;
const HIDDEN = '<hidden>';

const secretName = /^(authorization|cookie|authcode|code|accesstoken|refreshtoken|idtoken|token|password|pin\d?|spc)$/i;

/** Replaces the values of secrets by a fixed text. The log then only shows that they were sent. */
function hideSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(hideSecrets);
  if (typeof value !== 'object' || value === null) return value;
  const shown = Object.entries(value).map(([name, entry]) => [name, hideEntry(name, entry)]);
  return Object.fromEntries(shown);
}

function hideEntry(name: string, entry: unknown): unknown {
  if (!secretName.test(name)) {
    // After a sign-on, this header contains the address with the sign-on code.
    return name === 'referer' ? String(entry).replace(/([?&]code=)[^&]*/g, `$1${HIDDEN}`) : hideSecrets(entry);
  }
  if (typeof entry === 'string' && entry.startsWith('Bearer ')) return entry === 'Bearer ' ? entry : `Bearer ${HIDDEN}`;
  return entry === '' ? '' : HIDDEN;
}

export function logRequest({ operator, method, path, query, headers, body }: DemoRequest): LoggedRequest {
  const entry: LoggedRequest = {
    time: new Date(operator.now()).toISOString(),
    method,
    path,
    query: hideSecrets(query) as Record<string, string>,
    headers: hideSecrets(headers) as Record<string, unknown>,
    body: hideSecrets(body),
  };
  operator.requests.push(entry);
  if (operator.requests.length > MAX_LOG_ENTRIES) operator.requests.shift();
  return entry;
}
