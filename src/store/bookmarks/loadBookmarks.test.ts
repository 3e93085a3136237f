import type { SeriesDetails } from 'src/services/content/types';
import type { Profile } from 'src/services/profiles/profileTypes';
import { showPlayerSetItem } from '../player/actions';
import type { PlayerItemConfig } from '../player/types';
import { setActiveProfile } from '../profiles/actions';
import { delayedResponse, type FakeResponse, type SentRequest, startStore } from '../testing/startStore';
import { loadBookmarks, removeBookmark, saveBookmark } from './loadBookmarks';

const NOW = Date.UTC(2026, 2, 10, 20);
const outage = (): FakeResponse => ({ status: 503 });
const settle = () => jest.advanceTimersByTimeAsync(0);

/**
 * Starts the client with what earlier starts have stored on the device, and mocks a back end that responds with
 * `respondAtFirst` until the test calls `respondWith`.
 */
async function start(
  respondAtFirst: (request: SentRequest) => FakeResponse | Promise<FakeResponse>,
  profileId = 'anna',
) {
  const keys = Array.from({ length: localStorage.length }, (_, index) => localStorage.key(index) ?? '');
  const stored = keys.map((key) => [key, localStorage.getItem(key) ?? ''] as const);
  let respond = respondAtFirst;
  const client = startStore({ Vod: { bookmark: '/bookmark' } }, { '/bookmark': (request) => respond(request) });
  for (const [key, value] of stored) localStorage.setItem(key, value);
  const watchAs = async (id: string) => {
    client.dispatch(setActiveProfile({ id } as Profile));
    void loadBookmarks();
    await settle();
  };
  await watchAs(profileId);
  return {
    watchAs,
    play: (config: PlayerItemConfig) => client.dispatch(showPlayerSetItem(config)),
    positions: () =>
      Object.values(client.state().bookmarks.bookmarks ?? {}).map(({ assetId, currentPosition }) => [
        assetId,
        currentPosition,
      ]),
    respondWith(next: typeof respondAtFirst) {
      respond = next;
    },
    requests: () => client.sent.map(({ method }) => method),
    saved: () =>
      client.sent
        .filter(({ method }) => method === 'POST')
        .map(({ body }) => body as Record<string, unknown>)
        .map(({ profileId: of, assetId, currentPosition }) => [of, assetId, currentPosition]),
  };
}

const listed = (...items: object[]) => ({ body: { items } });
/** A bookmark that another device has saved, `seconds` after the start of the test. */
const watched = (assetId: string, seconds: number) => ({ assetId, lastWatchedTime: NOW + seconds * 1000 });
const save = async (assetId: string, currentPosition: number) => {
  await saveBookmark({ assetId, currentPosition, sessionId: `${assetId} ${currentPosition}`, deviceId: 'phone' });
  await jest.advanceTimersByTimeAsync(1000);
};

beforeEach(() => {
  localStorage.clear();
  jest.useFakeTimers({ now: NOW });
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => jest.useRealTimers());

test.each<[string, () => FakeResponse | Promise<FakeResponse>]>([
  ['fails', outage],
  ['sends the description of an error', () => ({ body: { errorCode: 1500, message: 'Try later' } })],
  ['is silent', () => new Promise(() => {})],
])(
  'after a restart, films continue at the last known position while the back end %s',
  async (_failure, respondAtFirst) => {
    await start(() => listed({ assetId: 'film', currentPosition: 600 }));
    const { positions, watchAs, respondWith } = await start(respondAtFirst);
    expect(positions()).toEqual([['film', 600]]);

    await watchAs('child');
    expect(positions()).toEqual([]);
    await watchAs('anna');
    expect(positions()).toEqual([['film', 600]]);

    respondWith(() => listed({ assetId: 'film', currentPosition: 900 }));
    await jest.advanceTimersByTimeAsync(80_000);
    expect(positions()).toEqual([['film', 900]]);
  },
);

test.each([{}, { items: null }])('after the last title was removed elsewhere, the list %j is empty', async (body) => {
  const { positions, respondWith } = await start(() => listed({ assetId: 'film', currentPosition: 600 }));
  respondWith(() => ({ body }));
  await loadBookmarks();
  expect(positions()).toEqual([]);
});

test('after a restart, the latest unsaved bookmark of each title is sent in order, for its own profile', async () => {
  const first = await start(outage);
  await save('first', 200);
  await save('second', 300);
  await save('first', 400);
  await first.watchAs('child');
  await save('cartoon', 500);

  const { positions, saved, respondWith, watchAs } = await start(({ method }) => (method === 'GET' ? listed() : {}));
  expect(positions()).toEqual([
    ['second', 300],
    ['first', 400],
  ]);
  expect(saved()).toEqual([
    ['anna', 'second', 300],
    ['anna', 'first', 400],
  ]);
  respondWith(() => listed());
  await watchAs('child');
  expect(saved().slice(2)).toEqual([['child', 'cartoon', 500]]);
  await jest.advanceTimersByTimeAsync(120_000);
  expect(saved()).toHaveLength(3);
});

test.each([
  ['a number', (ms: number) => ms],
  ['a date', (ms: number) => new Date(ms).toISOString()],
])('a newer bookmark from another device is not overwritten if its time is %s', async (_, sentAs) => {
  await start(outage);
  await save('film', 200);
  await save('other', 300);
  const elsewhere = { assetId: 'film', currentPosition: 5000, lastWatchedTime: sentAs(NOW + 60_000) };
  const older = { assetId: 'other', currentPosition: 10, lastWatchedTime: sentAs(NOW - 60_000) };
  const { positions, saved } = await start(() => listed(elsewhere, older));
  expect(positions()).toEqual([
    ['film', 5000],
    ['other', 300],
  ]);
  expect(saved()).toEqual([['anna', 'other', 300]]);
});

test.each<[string, string, object[], object[], boolean]>([
  ['of an episode is not sent if a later one was watched', 'two', [], [watched('three', 60)], false],
  ['of an episode is sent if only something else was watched', 'two', [], [watched('film', 60)], true],
  [
    'of an episode that stays unfinished otherwise is sent',
    'two',
    [],
    [watched('two', -60), watched('three', 60)],
    true,
  ],
  ['in a film that was removed is not sent', 'film', [watched('film', -60)], [], false],
  ['in a series that was removed is not sent', 'two', [watched('one', -60)], [], false],
  ['in a new film is sent', 'film', [watched('two', -60)], [], true],
])('after an outage, the last bookmark %s', async (_, title, before, after, isSent) => {
  const first = await start(({ method }) => (method === 'GET' ? listed(...before) : outage()));
  const seasons = [{ episodes: [{ id: 'one' }, { id: 'two' }] }, { episodes: [{ id: 'three' }] }];
  first.play({ seasonsData: { seasons } as SeriesDetails });
  await save(title, 3000);
  const { saved } = await start(({ method }) => (method === 'GET' ? listed(...after) : {}));
  expect(saved()).toEqual(isSent ? [['anna', title, 3000]] : []);
});

test('a checkpoint costs one request, also during an outage, after which the last one is sent', async () => {
  const { saved, requests, respondWith } = await start(({ method }) => (method === 'GET' ? listed() : {}));
  const saveCheckpoint = async (currentPosition: number) => {
    await saveBookmark({ assetId: 'film', currentPosition, sessionId: `${currentPosition}`, deviceId: 'phone' }, true);
    await jest.advanceTimersByTimeAsync(300_000);
  };
  await saveCheckpoint(300);
  respondWith(outage);
  await saveCheckpoint(600);
  await saveCheckpoint(900);
  expect(requests()).toEqual(['GET', 'POST', 'POST', 'POST']);

  const next = await start(({ method }) => (method === 'GET' ? listed(watched('film', -60)) : {}));
  expect([saved().length, next.saved()]).toEqual([3, [['anna', 'film', 900]]]);
});

test('a bookmark that the back end refuses is not sent again and again', async () => {
  const { saved } = await start(({ method }) => (method === 'GET' ? listed() : { status: 404 }));
  await save('gone', 200);
  await jest.advanceTimersByTimeAsync(600_000);
  expect(saved()).toEqual([
    ['anna', 'gone', 200],
    ['anna', 'gone', 200],
  ]);
});

test('a list that was requested before a change, or before a newer list, doesn’t replace it', async () => {
  const { positions, respondWith } = await start(() => listed({ assetId: 'film', currentPosition: 600 }));
  const arriveLate = async (change: () => unknown) => {
    const late = delayedResponse();
    respondWith(() => late.response);
    void loadBookmarks();
    await settle();
    respondWith(() => new Promise(() => {}));
    await change();
    late.arrive(listed({ assetId: 'film', currentPosition: 600 }));
    await settle();
  };
  await arriveLate(async () => {
    respondWith(({ method }) => (method === 'POST' ? {} : new Promise(() => {})));
    await save('film', 900);
  });
  expect(positions()).toEqual([['film', 900]]);
  await arriveLate(async () => {
    respondWith(() => listed({ assetId: 'film', currentPosition: 1200 }));
    await loadBookmarks();
  });
  expect(positions()).toEqual([['film', 1200]]);
  await arriveLate(() => removeBookmark('film'));
  expect(positions()).toEqual([]);
});
