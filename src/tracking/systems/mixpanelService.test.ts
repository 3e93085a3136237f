/*
 * Runs the real Mixpanel clients and checks what leaves them. The first tests send real requests
 * to a local server, which keeps the accepted bodies for sentEvents to parse, while roundsUntil
 * moves the mocked interval forward until enough has arrived. The tests in the describe block
 * replace fetch instead, so that they can hold back, refuse or accept a request at a chosen
 * moment. The stored bodies are emptied before each test, but the switch for the outage and its
 * counter are not, so a test that turns the outage on must turn it off again.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { buildSettings } from 'src/environments/buildSettings';
import { phoneSettings } from 'src/environments/phoneSettings';
import * as collector from 'src/platform/collector';
import { keyValueStorage } from 'src/platform/keyValueStorage';
import * as platform from 'src/platform/mixpanel';
import { CollectedMixpanel } from 'src/platform/mixpanel/CollectedMixpanel';
import { ServiceMixpanel } from 'src/platform/mixpanel/ServiceMixpanel';
import type { TrackingProps } from '../service/types';
import { MixpanelTrackingSystem } from './MixpanelTrackingSystem';

const KEY = 'project-key';

interface Sent {
  event: string;
  properties: Record<string, unknown>;
}

/**
 * Holds the decoded text of accepted requests only, each a JSON array of events or profile
 * updates. A refused request is counted in failures instead, so an event that is found here has
 * really been accepted.
 */
const bodies: string[] = [];
let isFailing = false;
let failures = 0;
const server = createServer(async (request, response) => {
  let body = '';
  for await (const chunk of request) body += chunk;
  if (isFailing) failures += 1;
  else bodies.push(decodeURIComponent(body.replace(/^data=/, '')));
  // There is no await between the check above and this line, so the status always agrees with
  // whether the body was stored or counted as a failure.
  response.writeHead(isFailing ? 503 : 200, { 'Content-Type': 'application/json' }).end('1');
});

/**
 * Profile updates arrive in the same list but have no event name, so the first half of the filter
 * drops them.
 */
const sentEvents = () =>
  bodies
    .flatMap((body) => JSON.parse(body) as Sent[])
    // The library adds this event when a user is identified.
    .filter(({ event }) => event && event !== '$identify');

/** Advances the time until the condition holds. The library sends its events every ten seconds. */
async function roundsUntil(isReached: () => boolean) {
  // Reading the properties waits until all earlier events are in the queue.
  await new ServiceMixpanel(KEY).getSuperProperties();
  // The mocked interval triggers the sending, and the 50 ms are real time in which the request can
  // reach the server. This works only while setTimeout isn't mocked, so the tests in the describe
  // block below can't use it. There is no limit of its own: a condition that never holds ends with
  // the time limit of the test.
  while (!isReached()) {
    jest.advanceTimersByTime(10_000);
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
}

beforeAll(async () => {
  // setInterval stays mocked, while the timers that Node's network code needs run normally. Date
  // is real as well, which is why visit has to mock Date.now itself.
  jest.useFakeTimers({
    doNotFake: ['setTimeout', 'clearTimeout', 'setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask', 'Date'],
  });
  // Port 0 lets the system choose a free port, which is known only once the server listens. The
  // address can therefore be set only after this.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  jest.replaceProperty(phoneSettings, 'MIXPANEL_URL', `http://127.0.0.1:${port}`);
});
beforeEach(() => {
  bodies.length = 0;
});
afterAll(() => {
  server.close();
  // close only stops new connections. Those that fetch keeps open for reuse have to be ended
  // separately, or they could keep the process alive.
  server.closeAllConnections();
});

/** All the data that the client has about a signed-in user. */
const subscriber: TrackingProps = {
  consents: [],
  monitoringConfig: [
    {
      systemName: 'MIXPANEL',
      enabled: true,
      userId: 'user-7',
      attributes: { 'Product Category': 'Go', Country: 'SE' },
    },
  ],
  customUserProps: {
    account_country: 'se',
    last_login_date: '',
    last_open_date: '',
    envConfig: { ...buildSettings, MIXPANEL_KEY: KEY, SWRVE_API_KEY: 'secret-1', CC_ANDROID_API_KEY: 'secret-2' },
    numberOfProfiles: 2,
  },
  isGuest: false,
};

/** Simulates the visit of a subscriber. */
async function visit() {
  // Both visits get the same fixed clock, so their events can be compared including the times.
  // Between the start and the end of the video, 1_012_500 - 1_000_000 = 12_500 ms pass, which
  // gives the $duration of 12.5 seconds.
  const now = jest.spyOn(Date, 'now').mockReturnValue(1_000_000);
  const system = new MixpanelTrackingSystem();
  await system.initialize(subscriber);
  await system.track('App Open');
  await system.track('Video Played', { asset_id: '1' }, { 'Number of Videos Played in Session': 1 });
  now.mockReturnValue(1_012_500);
  await system.track('Video End', { asset_id: '1' });
  now.mockRestore();
}

test('the service gets the same events, properties and times as the collector, and no secrets', async () => {
  const collected: Sent[] = [];
  // The payload is copied, so that a later change to the object can't alter what was collected.
  const collect = jest.spyOn(collector, 'collect').mockImplementation((_system, type, event, payload) => {
    if (type === 'event') collected.push({ event, properties: { ...payload } });
  });
  await visit();
  // The first visit's reports must be through before the calls are cleared, since a late one would
  // break the last assertion. Clearing removes only the calls: the collected events remain as the
  // expected result for the second visit.
  await platform.createMixpanel(KEY).getSuperProperties();
  collect.mockClear();

  jest.spyOn(platform, 'createMixpanel').mockImplementation((key) => new ServiceMixpanel(key));
  await visit();
  // Events and profile updates may come in separate requests, so the wait is for three events and
  // for one update.
  await roundsUntil(() => sentEvents().length >= 3 && bodies.some((body) => body.includes('"$set":')));

  expect(collected.map(({ event }) => event)).toEqual(['App Open', 'Video Played', 'Video End']);
  expect(collected[2]?.properties).toMatchObject({ distinct_id: 'user-7', 'Product Category': 'Go', $duration: 12.5 });
  expect(sentEvents()).toMatchObject(collected);
  // These are the times of the track calls, not of the sending, which happens after the clock has
  // been restored.
  expect(sentEvents().map(({ properties }) => properties.time)).toEqual([1_000_000, 1_000_000, 1_012_500]);
  expect(bodies.join()).toContain('"$set":{"Last Open Date"');
  // Both foreign keys in the subscriber's envConfig begin with this word, so one check covers
  // them.
  expect(bodies.join()).not.toContain('secret');
  expect(collect).not.toHaveBeenCalled();
});

test.each([
  ['the service', ServiceMixpanel],
  ['the collector', CollectedMixpanel],
])('for %s, a guest is a new visitor if the last run ended while its user signed out', async (_, Client) => {
  jest.spyOn(platform, 'createMixpanel').mockImplementation((key) => new Client(key));
  const key = 'sign-out';
  const client = new Client(key);
  const { customUserProps } = subscriber;
  const envConfig = { ...customUserProps.envConfig, MIXPANEL_KEY: key };
  // A new system has no memory of the run before, so it can learn about the previous user only
  // from what the client has stored under the key. Only isGuest differs between the runs.
  const start = (isGuest: boolean) =>
    new MixpanelTrackingSystem().initialize({
      ...subscriber,
      customUserProps: { ...customUserProps, envConfig },
      isGuest,
    });
  await start(false);
  client.registerSuperProperties({ 'Number of Visits': 3 });
  await start(true);
  expect(await client.getSuperProperties()).not.toHaveProperty('Number of Visits');

  // The second half checks the opposite case: a guest who follows a guest keeps the counter.
  client.registerSuperProperties({ 'Number of Visits': 1 });
  await start(true);
  expect(await client.getSuperProperties()).toMatchObject({ 'User Type': 'Guest', 'Number of Visits': 1 });
});

test('events from an outage of the service arrive exactly once', async () => {
  const client = new ServiceMixpanel(KEY);
  isFailing = true;
  client.track('first');
  // Ensures that the first event has been refused at least once before the outage ends. Without
  // this wait, the test could pass without any repeated request.
  await roundsUntil(() => failures > 0);
  client.track('second');
  isFailing = false;
  client.track('third');
  await roundsUntil(() => sentEvents().length >= 3);
  expect(sentEvents().map(({ event }) => event)).toEqual(['first', 'second', 'third']);
});

test('events after a reset say nothing about the previous visitor', async () => {
  const client = new ServiceMixpanel(KEY);
  client.identify('user-8');
  client.registerSuperProperties({ 'User Type': 'Authenticated' });
  client.reset();
  client.registerSuperProperties({ 'Product Category': 'Guest' });
  client.track('App Open');
  await roundsUntil(() => sentEvents().length > 0);
  const [event] = sentEvents();
  expect(event?.properties).toMatchObject({ 'Product Category': 'Guest' });
  expect(event?.properties).not.toHaveProperty('User Type');
  // Searches the whole event as text, so the old id is found in whichever property it might be
  // left.
  expect(JSON.stringify(event)).not.toContain('user-8');
});

describe('while the service is out of reach', () => {
  /** The events or profile updates in each request. */
  let requests: Record<string, unknown>[][];
  // Is read anew at each request, so a test can change the answer between two requests of the same
  // client.
  let respond: (signal?: AbortSignal | null) => Promise<Response>;
  const accept = async () => new Response('1');
  // Like a real fetch, the promise rejects when the signal is aborted. Without an abort it stays
  // pending forever.
  const ignore: typeof respond = (signal) =>
    new Promise((_, reject) => signal?.addEventListener('abort', () => reject(new Error('late'))));

  beforeEach(() => {
    // Unlike above, setTimeout and Date are mocked too. No real network is involved here, so the
    // client's own time limits can be reached by advancing the clock.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'clearImmediate', 'nextTick', 'queueMicrotask'] });
    requests = [];
    jest.spyOn(globalThis, 'fetch').mockImplementation((_url, init) => {
      // The request is recorded before it is answered, so refused and unanswered requests are in
      // the list as well.
      requests.push(JSON.parse(decodeURIComponent(String(init?.body).replace(/^data=/, ''))));
      return respond(init?.signal);
    });
  });

  test('a request without a response is given up, and its events are sent again with the same ids', async () => {
    const client = new ServiceMixpanel('without-response');
    respond = ignore;
    client.track('Search');
    await client.getSuperProperties();
    await jest.advanceTimersByTimeAsync(60_000);
    respond = accept;
    await jest.advanceTimersByTimeAsync(60_000);
    expect(requests).toHaveLength(2);
    expect(requests[1]).toEqual(requests[0]);
  });

  test('at most 500 events wait, and those that are left arrive once', async () => {
    const client = new ServiceMixpanel('blocked');
    const trackUpTo = async (last: number, first: number) => {
      for (let index = first; index <= last; index++) client.track(`${index}`);
      await client.getSuperProperties();
    };
    let acceptLate = () => {};
    // The first request stays open until acceptLate is called. Meanwhile 540 more events come in,
    // so 600 compete for 500 places while some of them are already on their way.
    respond = () =>
      new Promise((resolve) => {
        acceptLate = () => resolve(new Response('1'));
      });
    await trackUpTo(60, 1);
    await jest.advanceTimersByTimeAsync(10_000);
    await trackUpTo(600, 61);
    respond = accept;
    acceptLate();
    await jest.advanceTimersByTimeAsync(10_000);
    const arrived = requests.flat().map(({ event }) => Number(event));
    expect(arrived.length).toBeLessThanOrEqual(500);
    // Fails for duplicates and for a wrong order: [1, 2, 2] would be compared with [1, 2], and [2,
    // 1] with [1, 2].
    expect(arrived).toEqual([...new Set(arrived)].sort((one, other) => one - other));
    expect([arrived[0], arrived.at(-1)]).toEqual([1, 600]);
  });

  test('the events that wait never take much of the storage, however long they are', async () => {
    const write = jest.spyOn(keyValueStorage, 'setItem');
    const client = new ServiceMixpanel('long-events');
    respond = () => Promise.reject(new TypeError('blocked'));
    // As JSON, the 500 names take about 12,900 characters, so 150 events come to roughly 1.9
    // million, nearly twice what a single write may contain.
    const names = Array.from({ length: 500 }, (_, index) => `Episode ${index} of a series`);
    for (let index = 1; index <= 150; index++) client.track(`${index}`, { 'List of Video Names Played': names });
    await client.getSuperProperties();
    expect(Math.max(...write.mock.calls.map(([, text]) => text.length))).toBeLessThan(1_001_000);
    respond = accept;
    await jest.advanceTimersByTimeAsync(100_000);
    const arrived = requests.flat().map(({ event }) => event);
    expect([arrived[0], arrived.at(-1)]).toEqual(['1', '150']);
  });

  test('waiting profile updates stay with their user, even if somebody else signs in next', async () => {
    const client = new ServiceMixpanel('two-users');
    respond = () => Promise.reject(new TypeError('offline'));
    for (const user of ['anna', 'ola']) {
      client.identify(user);
      client.getPeople().set({ name: user });
      // Only the first user signs out, and does so before the update has been delivered. It must
      // still go out under the old id.
      if (user === 'anna') client.reset();
      await client.getSuperProperties();
      await jest.advanceTimersByTimeAsync(100_000);
    }
    // Discards the failed attempts, which were recorded too. Only what is sent after the
    // connection is back counts.
    requests = [];
    respond = accept;
    await jest.advanceTimersByTimeAsync(100_000);
    const updates = requests.flat().filter(({ $set }) => $set);
    expect(updates.map(({ $distinct_id, $set }) => [$distinct_id, $set])).toEqual([
      ['anna', { name: 'anna' }],
      ['ola', { name: 'ola' }],
    ]);
  });
});
