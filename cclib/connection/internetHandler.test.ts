import { CONNECTION, SYSTEM_EVENTS } from './deviceConstants';
import { InternetHandler } from './internetHandler';
import { dispatchNetworkEvent } from './networkEvents';
import { NetworkState } from './networkState';
import { NetworkStateChecker } from './networkStateChecker';
import { IpPinger } from './pinger';

const { CONNECTED, DISCONNECTED } = NetworkState;

class FakePinger {
  answer = true;
  pings = 0;

  async ping() {
    this.pings += 1;
    return this.answer;
  }
}

const deviceSaying = (connectionType: string) =>
  new NetworkStateChecker(async () => ({
    getConnectionStatus: async () => ({ connectionType, ssid: '' }),
    subscribeToNetworkEvents: () => {},
  }));

const settled = () => new Promise((resolve) => setImmediate(resolve));

let pinger: FakePinger;

beforeEach(() => {
  pinger = new FakePinger();
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});

afterEach(() => jest.useRealTimers());

test('asks the network once in each interval, and every time without one', async () => {
  const handler = new InternetHandler(5000, pinger);
  expect(await handler.checkInternet()).toBe(true);
  pinger.answer = false;
  jest.advanceTimersByTime(1000);
  expect(await handler.checkInternet()).toBe(true);
  jest.advanceTimersByTime(4000);
  expect(await handler.checkInternet()).toBe(false);
  expect(pinger.pings).toBe(2);

  const impatient = new InternetHandler(0, pinger);
  await impatient.checkInternet();
  await impatient.checkInternet();
  expect(pinger.pings).toBe(4);
});

test.each([
  [CONNECTION.DISCONNECTED, false, 0],
  [CONNECTION.UNKNOWN, true, 1],
  ['carrier pigeon', true, 1],
])('a device that says "%s" gives %s after %d probes', async (connectionType, expected, pings) => {
  expect(await new InternetHandler(0, pinger, deviceSaying(connectionType)).checkInternet()).toBe(expected);
  expect(pinger.pings).toBe(pings);
});

test('any answer to the probe proves the connection; a refusal or five silent seconds disprove it', async () => {
  const fetchMock = jest.spyOn(globalThis, 'fetch');
  fetchMock.mockResolvedValueOnce(new Response('', { status: 500 }));
  expect(await new IpPinger().ping()).toBe(true);
  fetchMock.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  expect(await new IpPinger().ping()).toBe(false);
  fetchMock.mockReturnValueOnce(new Promise(() => {}));
  const silent = new IpPinger().ping();
  jest.advanceTimersByTime(5000);
  expect(await silent).toBe(false);
});

test('a probe that fails leaves the subscribers what the network says, and later changes reach them', async () => {
  const internet: NetworkState[] = [];
  const failing = { ping: () => Promise.reject(new Error('no answer')) };
  new InternetHandler(0, failing).subscribeToInternetChanges((state) => internet.push(state));
  await settled();
  dispatchNetworkEvent(SYSTEM_EVENTS.DISCONNECT);
  await settled();
  expect(internet).toEqual([CONNECTED, DISCONNECTED]);
});

test('tells its subscribers each change once: by the network, by the probe and by every check', async () => {
  const handler = new InternetHandler(0, pinger);
  const network: NetworkState[] = [];
  const internet: NetworkState[] = [];
  pinger.answer = false;
  handler.subscribeToNetworkChanges((state) => network.push(state));
  handler.subscribeToInternetChanges((state) => internet.push(state));
  await settled();
  dispatchNetworkEvent(SYSTEM_EVENTS.CONNECT);
  await settled();
  expect([network, internet]).toEqual([[CONNECTED], [DISCONNECTED]]);

  pinger.answer = true;
  await handler.checkInternet();
  dispatchNetworkEvent(SYSTEM_EVENTS.DISCONNECT);
  await settled();
  expect([network, internet]).toEqual([
    [CONNECTED, DISCONNECTED],
    [DISCONNECTED, CONNECTED, DISCONNECTED],
  ]);

  const running = handler.isInternetAvailable();
  handler.clear();
  await expect(running).rejects.toThrow('cancelled');
  await expect(handler.isInternetAvailable()).rejects.toThrow('cancelled');
  dispatchNetworkEvent(SYSTEM_EVENTS.CONNECT);
  await settled();
  expect(network).toHaveLength(2);
});
