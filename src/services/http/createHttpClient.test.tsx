import { createHttpClient } from './createHttpClient';
import type { ApiRequest } from './types';

const JSON_TYPE = { 'Content-Type': 'application/json' };
const NO_CONNECTION = { message: 'Network Error', response: undefined };

type ReadBody = (signal: AbortSignal) => Promise<string>;

/** The head of the reply comes at once. */
function ask(method: ApiRequest['method'], status: number, headers: Record<string, string>, readBody: ReadBody) {
  globalThis.fetch = jest.fn(async (url, { signal }) => ({
    url,
    status,
    headers: new Headers(headers),
    text: () => readBody(signal),
  })) as never;
  return createHttpClient()({ method, url: 'https://back.end/v1/rows' });
}

afterEach(() => jest.useRealTimers());

test.each<[string, ReadBody]>([
  ['goes on waiting', () => new Promise(() => {})],
  ['ends with what has come', (signal) => new Promise((end) => signal.addEventListener('abort', () => end('')))],
])('a body that stalls counts as no connection at the time limit, where an aborted read %s', async (_, readBody) => {
  jest.useFakeTimers();
  const onFailure = jest.fn();
  ask('GET', 200, {}, readBody).catch(onFailure);
  await jest.advanceTimersByTimeAsync(29_999);
  expect(onFailure).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(onFailure.mock.lastCall).toMatchObject([NO_CONNECTION]);
});

test.each([
  ['GET', { 'Content-Length': '512' }, ''],
  ['POST', { 'Content-Length': '512' }, ''],
  ['GET', JSON_TYPE, ''],
  ['GET', JSON_TYPE, '{"items": ['],
] as const)('a reply to %s with %j that breaks off after %j counts as no connection', async (method, headers, text) => {
  await expect(ask(method, 200, headers, async () => text)).rejects.toMatchObject(NO_CONNECTION);
});

test.each([
  ['GET', 200, { ...JSON_TYPE, 'Content-Length': '0' }],
  ['GET', 204, JSON_TYPE],
  ['PUT', 200, JSON_TYPE],
] as const)('a reply to %s with %i and %j may be empty', async (method, status, headers) => {
  await expect(ask(method, status, headers, async () => '')).resolves.toMatchObject({ status, data: undefined });
});
