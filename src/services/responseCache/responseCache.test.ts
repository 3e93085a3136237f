import { type BackEndSession, bindSession } from 'src/services/http/session';
import { listOf, text } from 'src/services/records/readers';
import { cacheResponse, clearResponseCache, getCachedResponse, networkFirst } from './responseCache';

let viewer = 'anna';
bindSession({ getViewer: () => viewer } as BackEndSession);

const read = listOf(text);
const ask = (answer: () => unknown, varyBy?: string) =>
  networkFirst({ service: 'segments', varyBy, request: async () => answer(), read });
const outage = () => {
  throw new Error('out of order');
};

beforeEach(async () => {
  viewer = 'anna';
  await clearResponseCache();
});

test('while a service fails or answers nonsense, its last good reply is used', async () => {
  jest.useFakeTimers();
  await expect(ask(outage)).rejects.toThrow('out of order');
  expect(await ask(() => ['sport'])).toEqual({ value: ['sport'], isFresh: true });
  jest.runOnlyPendingTimers();
  jest.useRealTimers();
  // Writes run one after another, so the reply is stored when this write is done.
  await cacheResponse('texts', []);

  for (const failure of [outage, () => ({}), () => undefined]) {
    expect(await ask(failure)).toEqual({ value: ['sport'], isFresh: false });
  }
  await expect(ask(outage, 'another profile')).rejects.toThrow('out of order');
});

test('a reply is only for its own viewer, even if another one signs in while it is written or read', async () => {
  await cacheResponse('segments', ['anna’s']);
  viewer = 'bo';
  expect(await getCachedResponse('segments', read)).toBeUndefined();

  const isWritten = cacheResponse('segments', ['bo’s']);
  viewer = 'anna';
  await isWritten;
  expect(await getCachedResponse('segments', read)).toEqual(['anna’s']);

  const answer = ask(outage);
  viewer = 'bo';
  await expect(answer).rejects.toThrow('out of order');
});

test('replies for several profiles are kept side by side, and a sign-out removes all', async () => {
  await Promise.all([cacheResponse('places', ['a'], 'first'), cacheResponse('places', ['b'], 'second')]);
  expect(await getCachedResponse('places', read, 'first')).toEqual(['a']);
  expect(await getCachedResponse('places', read, 'second')).toEqual(['b']);
  await clearResponseCache();
  expect(await getCachedResponse('places', read, 'first')).toBeUndefined();
});

test('a start uses the stored reply after five seconds, and a late reply is stored for the next time', async () => {
  await cacheResponse('segments', ['old']);
  jest.useFakeTimers();
  const slowly = (isUrgent: boolean) => {
    const replyLater = () => new Promise((resolve) => setTimeout(resolve, 8000, ['new']));
    return networkFirst({ service: 'segments', request: replyLater, read, isUrgent });
  };
  const [answer, patientAnswer] = [slowly(true), slowly(false)];
  await jest.advanceTimersByTimeAsync(5000);
  expect(await answer).toEqual({ value: ['old'], isFresh: false });
  await jest.advanceTimersByTimeAsync(6000);
  expect(await patientAnswer).toEqual({ value: ['new'], isFresh: true });
  expect(await getCachedResponse('segments', read)).toEqual(['new']);
  jest.useRealTimers();
});

test('a caller with a default value gets it after a failure, or after five seconds without a reply', async () => {
  const question = { service: 'segments' as const, read, fallback: ['none'] };
  const nothing = { value: ['none'], isFresh: false };
  expect(await networkFirst({ ...question, request: async () => outage() })).toEqual(nothing);
  jest.useFakeTimers();
  const answer = networkFirst({ ...question, request: () => new Promise(() => {}), isUrgent: true });
  await jest.advanceTimersByTimeAsync(5000);
  expect(await answer).toEqual(nothing);
  jest.useRealTimers();
});

test('a change by the viewer is not overwritten by an older reply', async () => {
  jest.useFakeTimers();
  await ask(() => ['before']);
  void cacheResponse('segments', ['changed']);
  expect(await getCachedResponse('segments', read)).toEqual(['changed']);
  await jest.advanceTimersByTimeAsync(5000);
  expect(await getCachedResponse('segments', read)).toEqual(['changed']);
  jest.useRealTimers();
});
