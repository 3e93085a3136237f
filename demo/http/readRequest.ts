import type { IncomingMessage } from 'node:http';
import type { Operator } from '../operator/operator';
import { HttpError } from './HttpError';
import { readBody } from './readBody';
import type { DemoRequest } from './types';

export async function readRequest(message: IncomingMessage, operator: Operator): Promise<DemoRequest> {
  const origin = `http://${message.headers.host ?? 'localhost'}`;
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
