import { reachability } from 'src/platform/reachability';
import { nativeDevice } from 'src/platform/testing/nativeDevice';
import { createHttpClient } from './createHttpClient';
import type { ApiRequest } from './types';

const JSON_TYPE = { 'Content-Type': 'application/json' };
const NO_CONNECTION = { message: 'Network Error', response: undefined };

type ReadBody = (signal: AbortSignal) => Promise<string>;

/** Sends a request. The response headers arrive at once, and `readBody` returns the body. */
function sendRequest(
  method: ApiRequest['method'],
  status: number,
  headers: Record<string, string>,
  readBody: ReadBody,
) {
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
  ['never ends', () => new Promise(() => {})],
  [
    'returns the part that has arrived',
    (signal) => new Promise((end) => signal.addEventListener('abort', () => end(''))),
  ],
])('a stalled body counts as a lost connection at the time limit, even if an aborted read %s', async (_, readBody) => {
  jest.useFakeTimers();
  const onFailure = jest.fn();
  sendRequest('GET', 200, {}, readBody).catch(onFailure);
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
] as const)(
  'a response to %s with %j that breaks off after %j counts as a lost connection',
  async (method, headers, text) => {
    await expect(sendRequest(method, 200, headers, async () => text)).rejects.toMatchObject(NO_CONNECTION);
  },
);

test.each([
  ['GET', 200, { ...JSON_TYPE, 'Content-Length': '0' }],
  ['GET', 204, JSON_TYPE],
  ['PUT', 200, JSON_TYPE],
] as const)('a response to %s with %i and %j may be empty', async (method, status, headers) => {
  await expect(sendRequest(method, status, headers, async () => '')).resolves.toMatchObject({
    status,
    data: undefined,
  });
});

const LOST = () => Promise.reject(new TypeError('Network request failed'));
const CUT_OFF = async () => new Response('{"items": [', { headers: JSON_TYPE });
const REFUSED = async () => new Response('{"errorCode": 1}', { status: 503 });

test.each([
  ['GET', LOST, 2, { status: 'fulfilled' }],
  ['GET', CUT_OFF, 2, { status: 'fulfilled' }],
  ['PUT', LOST, 2, { status: 'fulfilled' }],
  ['POST', LOST, 1, { reason: NO_CONNECTION }],
  ['DELETE', LOST, 1, { reason: NO_CONNECTION }],
  ['GET', REFUSED, 1, { reason: { response: { status: 503 } } }],
] as const)('a %s whose first response is %s is sent %i time(s)', async (method, firstResponse, times, end) => {
  const send = jest.fn(async () => new Response('{}')).mockImplementationOnce(firstResponse);
  globalThis.fetch = send as never;
  const ends = await Promise.allSettled([createHttpClient()({ method, url: 'https://back.end/v1/rows' })]);
  expect(ends).toMatchObject([end]);
  expect(send).toHaveBeenCalledTimes(times);
});

test('a repeated request has its own time limit', async () => {
  jest.useFakeTimers();
  const after = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
  const lostLate = () => after(20_000).then(LOST);
  globalThis.fetch = jest
    .fn(() => after(20_000).then(() => new Response('{}')))
    .mockImplementationOnce(lostLate) as never;
  const response = createHttpClient().put('https://back.end/v1/rows');
  await jest.advanceTimersByTimeAsync(42_000);
  await expect(response).resolves.toMatchObject({ status: 200 });
  jest.useRealTimers();
});

test.each([
  ['is cut off', 3000, 500],
  ['times out on Android', 12_000, 1100],
])('a request that %s after %i ms is sent again after %i ms', async (_how, lostAfterMs, pauseMs) => {
  jest.useFakeTimers();
  const lostLate = () => new Promise((resolve) => setTimeout(resolve, lostAfterMs)).then(LOST);
  const send = jest.fn(async () => new Response('{}')).mockImplementationOnce(lostLate as never);
  globalThis.fetch = send as never;
  void createHttpClient().get('https://back.end/v1/rows');
  await jest.advanceTimersByTimeAsync(lostAfterMs + pauseMs - 1);
  expect(send).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(send).toHaveBeenCalledTimes(2);
});

test('a request is repeated after a short break of the connection, but not after a long one', async () => {
  jest.useFakeTimers();
  let isConnected = true;
  const setConnected = (isSo: boolean) => {
    isConnected = isSo;
    nativeDevice.emitConnection(isSo);
  };
  const send = jest.fn(() => (isConnected ? Promise.resolve(new Response('{}')) : LOST()));
  globalThis.fetch = send as never;
  const onEnd = jest.fn();
  const requestRows = () =>
    void createHttpClient()
      .get('https://back.end/v1/rows')
      .then(() => onEnd('response'), onEnd);
  reachability.subscribe(() => {});
  setConnected(true);

  setConnected(false);
  requestRows();
  await jest.advanceTimersByTimeAsync(2000);
  expect(send).toHaveBeenCalledTimes(1);
  setConnected(true);
  await jest.advanceTimersByTimeAsync(1100);
  expect(onEnd.mock.calls).toEqual([['response']]);

  setConnected(false);
  requestRows();
  await jest.advanceTimersByTimeAsync(3000);
  expect(onEnd.mock.lastCall).toMatchObject([NO_CONNECTION]);
  requestRows();
  await jest.advanceTimersByTimeAsync(0);
  expect(onEnd).toHaveBeenCalledTimes(3);
  expect(send).toHaveBeenCalledTimes(4);
});

test('while nothing reaches the back end, lost requests are not repeated at once: until a response arrives, or after a break', async () => {
  jest.useFakeTimers();
  nativeDevice.emitConnection(true);
  const send = jest.fn(LOST);
  globalThis.fetch = send as never;
  const timesSent = async (afterMs = 0) => {
    await jest.advanceTimersByTimeAsync(afterMs);
    send.mockClear();
    void createHttpClient()
      .get('https://back.end/v1/rows')
      .catch(() => {});
    await jest.advanceTimersByTimeAsync(5000);
    return send.mock.calls.length;
  };
  expect([await timesSent(), await timesSent(60_000), await timesSent(300_000), await timesSent(300_000)]).toEqual([
    2, 1, 1, 1,
  ]);
  send.mockImplementationOnce(REFUSED as never);
  expect([await timesSent(), await timesSent(), await timesSent()]).toEqual([1, 2, 1]);
  // The next failure may only mean that the phone is still connecting, as after a tunnel.
  nativeDevice.emitConnection(false);
  await jest.advanceTimersByTimeAsync(4000);
  nativeDevice.emitConnection(true);
  expect([await timesSent(), await timesSent()]).toEqual([2, 1]);
  expect(await timesSent(360_000)).toBe(2);
});
