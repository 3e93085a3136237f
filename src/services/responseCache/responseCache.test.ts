import { keyValueStorage } from 'src/platform/keyValueStorage';
import { type BackEndSession, bindSession } from 'src/services/http/session';
import { listOf, text } from 'src/services/records/readers';
import { cacheResponse, clearResponseCache, getCachedResponse, networkFirst } from './responseCache';

let viewer = 'anna';
bindSession({ getViewer: () => viewer } as BackEndSession);

const read = listOf(text);
const load = (respond: () => unknown, varyBy?: string) =>
  networkFirst({ service: 'segments', varyBy, request: async () => respond(), read });
const outage = () => {
  throw new Error('out of order');
};

beforeEach(async () => {
  viewer = 'anna';
  await clearResponseCache();
});

test('while a service fails or sends nonsense, its last good response is used', async () => {
  jest.useFakeTimers();
  await expect(load(outage)).rejects.toThrow('out of order');
  expect(await load(() => ['sport'])).toEqual({ value: ['sport'], isFresh: true });
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
  // Writes run one after another, so the response is stored when this write is done.
  await cacheResponse('texts', []);

  for (const failure of [outage, () => ({}), () => undefined]) {
    expect(await load(failure)).toMatchObject({ value: ['sport'], isFresh: false });
  }
  await expect(load(outage, 'another profile')).rejects.toThrow('out of order');
});

test('a response is only for its own viewer, even if another one signs in while it is written or read', async () => {
  await cacheResponse('segments', ['anna’s']);
  viewer = 'bo';
  expect(await getCachedResponse('segments', read)).toBeUndefined();

  const isWritten = cacheResponse('segments', ['bo’s']);
  viewer = 'anna';
  await isWritten;
  expect(await getCachedResponse('segments', read)).toEqual(['anna’s']);

  const loading = load(outage);
  viewer = 'bo';
  await expect(loading).rejects.toThrow('out of order');
});

test('responses for several profiles are stored side by side, and a sign-out removes all', async () => {
  await Promise.all([cacheResponse('places', ['a'], 'first'), cacheResponse('places', ['b'], 'second')]);
  expect(await getCachedResponse('places', read, 'first')).toEqual(['a']);
  expect(await getCachedResponse('places', read, 'second')).toEqual(['b']);
  await clearResponseCache();
  expect(await getCachedResponse('places', read, 'first')).toBeUndefined();
});

test('what an earlier version stored for all profiles together is taken over, and a sign-out leaves nothing behind', async () => {
  const replies = { first: ['a'], second: ['b'] };
  localStorage.setItem('lastReply:places', JSON.stringify({ viewer, replies }));
  expect(await getCachedResponse('places', read, 'second')).toEqual(['b']);
  await cacheResponse('places', ['new'], 'first');
  expect(await getCachedResponse('places', read, 'first')).toEqual(['new']);
  expect(await getCachedResponse('places', read, 'second')).toEqual(['b']);
  const write = jest.spyOn(keyValueStorage, 'setItem');
  await cacheResponse('places', ['newer'], 'first');
  expect(write.mock.calls.map(([, entry]) => JSON.parse(entry).replies)).toEqual([{ first: ['newer'] }]);
  write.mockRestore();

  viewer = 'bo';
  await cacheResponse('places', ['c'], 'third');
  expect(await getCachedResponse('places', read, 'third')).toEqual(['c']);
  expect(localStorage.getItem('lastReply:places:second')).toBeNull();
  await clearResponseCache();
  expect(localStorage.length).toBe(0);
});

test('a start uses the stored response after five seconds, and the slow one when it arrives', async () => {
  await cacheResponse('segments', ['old']);
  jest.useFakeTimers();
  const loadSlowly = (isUrgent: boolean) => {
    const respondSlowly = () => new Promise((resolve) => setTimeout(resolve, 8000, ['new']));
    return networkFirst({ service: 'segments', request: respondSlowly, read, isUrgent });
  };
  const [urgent, patient] = [loadSlowly(true), loadSlowly(false)];
  await jest.advanceTimersByTimeAsync(5000);
  const { slowResponse, ...first } = await urgent;
  expect(first).toEqual({ value: ['old'], isFresh: false });
  await jest.advanceTimersByTimeAsync(6000);
  expect(await slowResponse).toEqual(['new']);
  expect(await patient).toEqual({ value: ['new'], isFresh: true });
  expect(await getCachedResponse('segments', read)).toEqual(['new']);
  jest.useRealTimers();
});

test('a slow response is not used if it lacks a change by the viewer, or if the viewer has signed out', async () => {
  jest.useFakeTimers();
  const loadSlowly = async (meanwhile: () => unknown) => {
    await cacheResponse('segments', ['old']);
    const request = () => new Promise((resolve) => setTimeout(resolve, 8000, ['new']));
    const loading = networkFirst({ service: 'segments', request, read, isUrgent: true });
    await jest.advanceTimersByTimeAsync(5000);
    const onResponse = jest.fn();
    void (await loading).slowResponse?.then(onResponse);
    await meanwhile();
    await jest.advanceTimersByTimeAsync(5000);
    return onResponse.mock.calls;
  };
  expect(await loadSlowly(() => {})).toEqual([[['new']]]);
  expect(await loadSlowly(() => cacheResponse('segments', ['changed']))).toEqual([[undefined]]);
  const signOut = () => {
    viewer = 'bo';
  };
  expect(await loadSlowly(signOut)).toEqual([]);
  jest.useRealTimers();
});

test('a caller with a default value gets it after a failure, or after five seconds without a response', async () => {
  const options = { service: 'segments' as const, read, fallback: ['none'] };
  const nothing = { value: ['none'], isFresh: false };
  expect(await networkFirst({ ...options, request: async () => outage() })).toMatchObject(nothing);
  jest.useFakeTimers();
  const loading = networkFirst({ ...options, request: () => new Promise(() => {}), isUrgent: true });
  await jest.advanceTimersByTimeAsync(5000);
  expect(await loading).toMatchObject(nothing);
  jest.useRealTimers();
});

test('a late response replaces neither a newer one nor a change by the viewer', async () => {
  jest.useFakeTimers();
  const loadIn = (ms: number, ...response: string[]) =>
    load(() => new Promise((respond) => setTimeout(respond, ms, response)));
  const isStored = async () => (await load(outage)).value;
  void loadIn(2000, 'late');
  void loadIn(1000, 'newest');
  await jest.advanceTimersByTimeAsync(2000);
  // This is the last response even before it is written to the device.
  expect(await isStored()).toEqual(['newest']);

  void loadIn(1000, 'before');
  void cacheResponse('segments', ['changed']);
  await jest.advanceTimersByTimeAsync(5000);
  expect(await isStored()).toEqual(['changed']);

  // The first response is written while the second request is on its way.
  void loadIn(0, 'first');
  await jest.advanceTimersByTimeAsync(1000);
  void loadIn(4000, 'second');
  await jest.advanceTimersByTimeAsync(8000);
  expect(await isStored()).toEqual(['second']);
  jest.useRealTimers();
});
