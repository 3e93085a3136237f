import type { IncomingMessage } from 'node:http';
import type { Operator } from '../operator/operator';
import { HttpError } from './HttpError';
import { readBody } from './readBody';
import type { DemoRequest } from './types';

/** Returns the address under which the caller knows this server. A tunnel names its own address in two headers. */
function originOf({ headers }: IncomingMessage): string {
  const forwarded = (name: string) => headers[`x-forwarded-${name}`]?.toString().split(',')[0];
  const scheme = forwarded('proto') === 'https' ? 'https' : 'http';
  return `${scheme}://${forwarded('host') ?? headers.host ?? 'localhost'}`;
}

export async function readRequest(message: IncomingMessage, operator: Operator): Promise<DemoRequest> {
  const origin = originOf(message);
  const given = message.url ?? '/';
  if (!URL.canParse(given, origin)) throw new HttpError(400, 'The address cannot be read');
  const { pathname, searchParams } = new URL(given, origin);
  return {
    method: message.method ?? 'GET',
    path: pathname,
    params: {},
    query: Object.fromEntries(searchParams),
    headers: message.headers,
    body: await readBody(message),
    origin,
    operator,
  };
}
