/*
 * Runs the real Swrve system and client against a local server that checks the key, the token and
 * the format of requests, and stores the batches it accepts. startRun loads the modules afresh and
 * leaves the storage alone, so several calls in one test act like successive starts of the app on
 * one device. The clock is mocked and moves only when until or a test advances it, and until holds
 * it still while the wrapped fetch has a request under way.
 */
import { createHash } from 'node:crypto';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { buildSettings } from 'src/environments/buildSettings';
import { appState } from 'src/platform/appState';
import type { TrackingProps } from '../service/types';

const KEYS = { SWRVE_APP_ID: 1234, SWRVE_API_KEY: 'api-key' };

interface Entry {
  type: string;
  name?: string;
  seqnum: number;
  time: number;
  payload?: object;
  attributes?: object;
}

/**
 * Also contains the batches whose response was lost, since the service did receive those.
 */
const batches: { user: string; data: Entry[] }[] = [];
const identifiedUsers: { external_user_id: string }[] = [];
/** What the mocked service does with a batch. */
let service: 'responds' | 'fails' | 'loses the response' = 'responds';

const md5 = (text: string) => createHash('md5').update(text).digest('hex');

/** The service rejects requests without a valid token. */
function isSigned({ user, session_token }: { user: string; session_token: string }): boolean {
  // The token consists of the app id, the user, the time in seconds and a hash, joined by equals
  // signs.
  const [appId, tokenUser, seconds = '', signature] = session_token.split('=');
  const isFresh = Math.abs(Date.now() / 1000 - Number(seconds)) < 48 * 3600;
  // The hash covers the user, the time and the key, so a token made for another user or with
  // another key doesn't match.
  return appId === '1234' && tokenUser === user && isFresh && signature === md5(user + seconds + KEYS.SWRVE_API_KEY);
}

const server = createServer(async (request, response) => {
  let text = '';
  for await (const chunk of request) text += chunk;
  const body = JSON.parse(text);
  if (request.url === '/identify') {
    // Recorded before the key is checked, so the tests that expect no request would notice a
    // refused one too.
    identifiedUsers.push(body);
    const isAllowed = body.api_key === KEYS.SWRVE_API_KEY && body.swrve_id && body.unique_device_id;
    response.writeHead(isAllowed ? 200 : 403).end(JSON.stringify({ swrve_id: `swrve-${body.external_user_id}` }));
    return;
  }
  const isRight = request.url === '/1/batch' && body.version === 3 && body.unique_device_id && isSigned(body);
  if (!isRight) response.writeHead(403).end();
  else if (service === 'fails') response.writeHead(503).end();
  else {
    // When the response is to be lost, the batch is stored and the connection then cut. To the
    // client this looks like a failure, so it has to send the batch again.
    batches.push(body);
    if (service === 'responds') response.writeHead(200).end();
    else response.destroy();
  }
});

const propsOf = (userId: string, keys = KEYS): TrackingProps => ({
  consents: [],
  monitoringConfig: [{ systemName: 'MSGGEAR', enabled: true, userId, attributes: { Country: 'SE' } }],
  customUserProps: { account_country: 'se', envConfig: { ...buildSettings, ...keys } },
  isGuest: false,
});

/**
 * Without an entry for the system, initialize takes the path of a sign-out. The envConfig still
 * has the keys, which are needed to send what is left from the user before.
 */
const guestProps: TrackingProps = { ...propsOf(''), monitoringConfig: [], isGuest: true };

/** Simulates a start of the client. Only the storage is left from the run before. */
async function startRun(userId: string, keys = KEYS, props = propsOf(userId, keys)) {
  let system!: import('./SwrveTrackingSystem').SwrveTrackingSystem;
  // A fresh module registry drops everything that the modules kept in memory, as the end of the
  // app would. The callback must be synchronous, hence require.
  jest.isolateModules(() => {
    const { SwrveTrackingSystem } = require('./SwrveTrackingSystem');
    system = new SwrveTrackingSystem();
  });
  await system.initialize(props);
  return system;
}

let requestsUnderWay = 0;
/**
 * Must be read before the next line replaces fetch, or the mock would call itself.
 */
const send = globalThis.fetch;
jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
  requestsUnderWay++;
  try {
    const response = await send(...request);
    // Reading the body here keeps the request under way until the response is complete. A body can
    // be read only once, so the caller gets a new response with the same text, status and headers.
    return new Response(await response.text(), response);
  } finally {
    requestsUnderWay--;
  }
});

/**
 * Advances the mocked time until the condition holds. During a request, the time stands still: on a busy machine, the
 * request would otherwise time out.
 */
async function until(isReached: () => boolean) {
  while (!isReached() || requestsUnderWay > 0) {
    if (requestsUnderWay === 0) jest.advanceTimersByTime(1000);
    // This sleep comes from node:timers/promises and passes in real time, whereas the global
    // setTimeout is mocked.
    await sleep(50);
  }
  // The client now removes the sent events from the storage. If the next run started before that, it would send them
  // again.
  await sleep(50);
}

const events = () => batches.flatMap(({ data }) => data).filter(({ type }) => type === 'event');

beforeAll(async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask'] });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  jest.replaceProperty(buildSettings, 'SWRVE_URL', `http://127.0.0.1:${(server.address() as AddressInfo).port}`);
});
beforeEach(() => {
  localStorage.clear();
  batches.length = 0;
  identifiedUsers.length = 0;
  service = 'responds';
});
afterAll(() => {
  server.close();
  server.closeAllConnections();
});

test('the user is identified only once, and the reports contain numbers, texts and a valid token', async () => {
  const system = await startRun('user-7');
  // The mocked clock hasn't moved since the start, so all four entries below carry this same time.
  const startMs = Date.now();
  await system.track('Page View', { page_name: 'HOME', count: 2, genres: ['A', 'B'], missing: undefined });
  await system.track('Search');
  await until(() => events().length >= 2);
  expect(batches).toHaveLength(1);
  expect(batches[0]?.user).toBe('swrve-user-7');
  const preferences = { country: 'SE', account_country: 'se', external_user_id: 'user-7' };
  // Both track calls pass the same properties to userUpdate, yet there is only one user entry. It
  // keeps the original name Country, while the event payloads have it in snake case, numbers and
  // lists as text, and no undefined value.
  expect(batches[0]?.data).toEqual([
    { type: 'session_start', seqnum: 1, time: startMs },
    {
      type: 'user',
      seqnum: 2,
      time: startMs,
      attributes: { Country: 'SE', account_country: 'se', external_user_id: 'user-7' },
    },
    {
      type: 'event',
      seqnum: 3,
      time: startMs,
      name: 'Page View',
      payload: { page_name: 'HOME', count: '2', genres: 'A,B', ...preferences },
    },
    { type: 'event', seqnum: 4, time: startMs, name: 'Search', payload: preferences },
  ]);

  await (await startRun('user-7')).track('App Open');
  await until(() => events().length >= 3);
  // The numbers continue over runs: after the four entries above, the new run adds session_start
  // as 5, user as 6 and the event as 7. For another user they begin at 1 again.
  expect(events()[2]?.seqnum).toBe(7);
  await (await startRun('user-8')).track('App Open');
  await until(() => events().length >= 4);
  expect(batches.at(-1)).toMatchObject({ user: 'swrve-user-8', data: [{ seqnum: 1 }, { seqnum: 2 }, { seqnum: 3 }] });
  // Three runs lead to two requests, because the second run of user-7 finds the id in the storage.
  expect(identifiedUsers.map(({ external_user_id }) => external_user_id)).toEqual(['user-7', 'user-8']);
});

test('events that the service fails to accept are sent in the next run, and a lost response repeats the same numbers', async () => {
  service = 'fails';
  const system = await startRun('user-7');
  await system.track('first');
  for (let round = 0; round < 520; round++) await system.track('later', { round });
  await sleep(50);
  // Ends the first run. Its timers would otherwise go on sending next to those of the second run.
  jest.clearAllTimers();

  service = 'loses the response';
  await (await startRun('user-7')).track('last');
  await until(() => batches.length >= 1);
  service = 'responds';
  await until(() => batches.length >= 2);
  const [lost, repeated] = batches;
  // Only the token may differ, as it contains the time. The equal numbers show that the entries
  // are the same ones.
  expect(repeated).toEqual({ ...lost, session_token: expect.any(String) });
  expect(repeated?.data).toHaveLength(500);
  // The first run makes 3 + 520 = 523 entries, and the second adds session_start, user and this
  // event, which gets number 526. With room for 500, the oldest 26 are dropped.
  expect(repeated?.data.at(-1)).toMatchObject({ name: 'last', seqnum: 526 });
  await (await startRun('user-7')).track('next');
  await until(() => batches.length >= 3);
  expect(events().at(-1)?.name).toBe('next');
  // Only session_start, user and the event of this run: nothing of the accepted batch was left in
  // the storage.
  expect(batches[2]?.data).toHaveLength(3);
});

test.each<[string, (system: Awaited<ReturnType<typeof startRun>>) => unknown]>([
  ['at once', (system) => system.initialize(guestProps)],
  [
    'at the next start, if the app ends before that',
    () => {
      jest.clearAllTimers();
      return startRun('', KEYS, guestProps);
    },
  ],
])('after a sign-out, the last events are sent %s, and don’t stay on the device', async (_when, signOut) => {
  const system = await startRun('user-7');
  await system.track('Search', { keyword_searched: 'a secret film' });
  await sleep(50);
  // Without this check, the last assertion would also pass if the event had never been stored.
  expect(localStorage.getItem('swrve/1234')).toContain('a secret film');
  await signOut(system);
  const signedOutMs = Date.now();
  // The limit of five mocked seconds ends the wait if nothing is sent, so the next line fails with
  // a clear difference instead of a timeout.
  await until(() => batches.length >= 1 || Date.now() - signedOutMs > 5000);
  expect(batches.map(({ user }) => user)).toEqual(['swrve-user-7']);
  expect(localStorage.getItem('swrve/1234')).not.toContain('a secret film');
});

test('a return to the app after more than 30 seconds starts a new session', async () => {
  const subscribed = jest.spyOn(appState, 'subscribe');
  const system = await startRun('user-7');
  const emitAppState = subscribed.mock.lastCall![0];
  // One absence lies below the limit and one above it, so exactly one further session_start may
  // appear, after the second event.
  for (const awayMs of [20_000, 40_000]) {
    await system.track('Search');
    await sleep(50);
    emitAppState('background');
    jest.advanceTimersByTime(awayMs);
    emitAppState('active');
  }
  await system.track('Search');
  await until(() => events().length >= 3);
  const types = batches.flatMap(({ data }) => data).map(({ type }) => type);
  expect(types).toEqual(['session_start', 'user', 'event', 'event', 'session_start', 'event']);
});

test.each([
  ['an e-mail address is no user id', 'ola@example.no', KEYS],
  ['an environment without its keys reports to the collector', 'user-7', { SWRVE_APP_ID: 1234, SWRVE_API_KEY: '' }],
])('%s: nothing is sent to the service', async (_why, userId, keys) => {
  const system = await startRun(userId, keys);
  if (!system.isDisabled) await system.track('App Open');
  // Leaves plenty of time for a waiting batch to be sent, so that empty lists mean something.
  jest.advanceTimersByTime(100_000);
  await sleep(50);
  expect([batches, identifiedUsers]).toEqual([[], []]);
  // The two cases differ here: with the e-mail address the system is disabled, whereas without the
  // keys it keeps running.
  expect(system.isDisabled).toBe(userId.includes('@'));
});
