/*
 * Tests how `InternetHandler` combines the device's connection state, pings and network events. A
 * fake pinger decides whether the internet can be reached and counts its calls, and fake timers
 * control the check interval and the ping's timeout. Network events are dispatched by hand, and
 * `settled` then waits until the handler has processed them.
 */
import { CONNECTION, SYSTEM_EVENTS } from './deviceConstants';
import { InternetHandler } from './internetHandler';
import { dispatchNetworkEvent } from './networkEvents';
import { NetworkState } from './networkState';
import { NetworkStateChecker } from './networkStateChecker';
import { IpPinger } from './pinger';

const { CONNECTED, DISCONNECTED } = NetworkState;

class FakePinger {
  isOnline = true;
  pings = 0;

  async ping() {
    this.pings += 1;
    return this.isOnline;
  }
}

const deviceReporting = (connectionType: string) =>
  new NetworkStateChecker(async () => ({
    getConnectionStatus: async () => ({ connectionType, ssid: '' }),
    subscribeToNetworkEvents: () => {},
  }));

/**
 * Promise callbacks run before `setImmediate`, so those already pending have finished by then.
 */
const settled = () => new Promise((resolve) => setImmediate(resolve));

let pinger: FakePinger;

beforeEach(() => {
  pinger = new FakePinger();
  // These three stay real, because `settled` would otherwise wait forever for a faked
  // `setImmediate`.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});

afterEach(() => jest.useRealTimers());

test('the connection is checked once per interval, or each time if there is no interval', async () => {
  const handler = new InternetHandler(5000, pinger);
  expect(await handler.checkInternet()).toBe(true);
  pinger.isOnline = false;
  jest.advanceTimersByTime(1000);
  // Only 1000 of the 5000 ms have passed, so the old result is returned although the pinger is
  // offline by now.
  expect(await handler.checkInternet()).toBe(true);
  jest.advanceTimersByTime(4000);
  // Exactly 5000 ms have passed, which is enough for a new check.
  expect(await handler.checkInternet()).toBe(false);
  expect(pinger.pings).toBe(2);

  const withoutInterval = new InternetHandler(0, pinger);
  await withoutInterval.checkInternet();
  await withoutInterval.checkInternet();
  expect(pinger.pings).toBe(4);
});

test.each([
  [CONNECTION.DISCONNECTED, false, 0],
  [CONNECTION.UNKNOWN, true, 1],
  ['carrier pigeon', true, 1],
])('if the device reports "%s", the result is %s after %d pings', async (connectionType, expected, pings) => {
  expect(await new InternetHandler(0, pinger, deviceReporting(connectionType)).checkInternet()).toBe(expected);
  expect(pinger.pings).toBe(pings);
});

test('a ping succeeds with any response, and fails after an error or five seconds without a response', async () => {
  const fetchMock = jest.spyOn(globalThis, 'fetch');
  // Even an error status proves that a server was reached.
  fetchMock.mockResolvedValueOnce(new Response('', { status: 500 }));
  expect(await new IpPinger().ping()).toBe(true);
  fetchMock.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect(await new IpPinger().ping()).toBe(false);
  // Never settles, so only the timeout can end this ping.
  fetchMock.mockReturnValueOnce(new Promise(() => {}));
  const silent = new IpPinger().ping();
  jest.advanceTimersByTime(5000);
  expect(await silent).toBe(false);
});

test('if a ping throws an error, subscribers get the state of the network, and also its later changes', async () => {
  const internet: NetworkState[] = [];
  const failing = { ping: () => Promise.reject(new Error('no response')) };
  new InternetHandler(0, failing).subscribeToInternetChanges((state) => internet.push(state));
  await settled();
  dispatchNetworkEvent(SYSTEM_EVENTS.DISCONNECT);
  await settled();
  // The failed ping leaves the network's own state, CONNECTED, as the result. DISCONNECTED is
  // passed on without a ping.
  expect(internet).toEqual([CONNECTED, DISCONNECTED]);
});

test('each change is emitted once, whether the network, a ping or a check has noticed it', async () => {
  const handler = new InternetHandler(0, pinger);
  const network: NetworkState[] = [];
  const internet: NetworkState[] = [];
  pinger.isOnline = false;
  handler.subscribeToNetworkChanges((state) => network.push(state));
  handler.subscribeToInternetChanges((state) => internet.push(state));
  await settled();
  dispatchNetworkEvent(SYSTEM_EVENTS.CONNECT);
  await settled();
  // The first state and the event both lead to CONNECTED for the network and DISCONNECTED for the
  // internet, but repeats are dropped.
  expect([network, internet]).toEqual([[CONNECTED], [DISCONNECTED]]);

  pinger.isOnline = true;
  // No network event occurs here, so only the subscriber to internet changes learns of the result.
  await handler.checkInternet();
  dispatchNetworkEvent(SYSTEM_EVENTS.DISCONNECT);
  await settled();
  expect([network, internet]).toEqual([
    [CONNECTED, DISCONNECTED],
    [DISCONNECTED, CONNECTED, DISCONNECTED],
  ]);

  const running = handler.isInternetAvailable();
  // Clearing comes before the check has ended, so its promise is rejected and the later result has
  // no effect.
  handler.clear();
  await expect(running).rejects.toThrow('cancelled');
  await expect(handler.isInternetAvailable()).rejects.toThrow('cancelled');
  dispatchNetworkEvent(SYSTEM_EVENTS.CONNECT);
  await settled();
  // The subscription has ended, so the last event adds nothing to the two earlier states.
  expect(network).toHaveLength(2);
});
