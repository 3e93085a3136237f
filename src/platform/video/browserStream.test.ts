import { toFailure } from './browserFailure';
import { isStream } from './browserStream';

const licenseRefused = (status: number) => ({ category: 6, code: 6007, data: [{ data: ['/licence', status] }] });

test.each([
  ['no connection', { category: 1, code: 1002 }, 2001],
  ['a connection that stalls', { category: 1, code: 1003 }, 2002],
  ['a missing stream', { category: 1, code: 1001, data: ['/a.mpd', 404] }, 2004],
  ['a live stream that has moved on', { category: 1, code: 1001, isLive: true, data: ['/a.m4s', 404] }, 1002],
  ['a live stream whose server fails', { category: 1, code: 1001, isLive: true, data: ['/a.m4s', 503] }, 2004],
  ['a broken manifest', { category: 4, code: 4001 }, 3002],
  ['a licence that the user may not have', licenseRefused(403), '6004_403'],
  ['a licence server that fails', licenseRefused(500), 6004],
  ['anything else', new Error('out of luck'), 1000],
])("%s gets the code of Android's player", (_reason, error, errorCode) => {
  expect(toFailure(error).error.errorCode).toBe(errorCode);
});

test('a stream is recognised by its type or by the end of its path', () => {
  const streams = ['https://a/live.mpd?t=1', 'https://a/live.M3U8'].map((uri) => isStream({ uri }));
  expect(streams).toEqual([true, true]);
  expect(isStream({ uri: 'https://a/play', type: 'mpd' })).toBe(true);
  expect(isStream({ uri: '/assets/logo.mp4?from=live.mpd.html' })).toBe(false);
});
