import { type AppStateName, appState } from 'src/platform/appState';
import { reachability } from 'src/platform/reachability';
import { cancelRetries, retryEveryMinute, retryLater, retryNow } from './retryLater';

const MINUTE = 60_000;
const EVENING = Date.UTC(2026, 11, 28, 19);

let state: AppStateName = 'active';
let returnToClient = () => {};
let setConnected = (_isConnected: boolean) => {};
jest.spyOn(appState, 'current').mockImplementation(() => state);
jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
  returnToClient = () => listener('active');
  return () => {};
});
jest.spyOn(reachability, 'subscribe').mockImplementation((listener) => {
  setConnected = (isConnected) => listener({ isConnected, type: 'wifi', details: null });
  return () => {};
});

let isServiceUp = false;
/** The minutes in which each request was sent. */
let sent: Record<string, number[]>;

/** A request that fails at once while the service is down, and is then repeated. */
function request(name: string, repeat = retryLater) {
  sent[name] ??= [];
  sent[name].push((Date.now() - EVENING) / MINUTE);
  if (!isServiceUp) repeat(name, () => request(name, repeat));
}
const pass = (minutes: number) => jest.advanceTimersByTime(minutes * MINUTE);

beforeEach(() => {
  jest.useFakeTimers({ now: EVENING });
  jest.spyOn(Math, 'random').mockReturnValue(0);
  isServiceUp = false;
  sent = {};
});
afterEach(() => {
  cancelRetries();
  jest.useRealTimers();
});

test('a failed request is repeated once after a minute, and a newer one replaces it', () => {
  const [first, second, other] = [jest.fn(), jest.fn(), jest.fn()];
  retryLater('channels', first);
  retryLater('channels', second);
  pass(0.9);
  expect(second).not.toHaveBeenCalled();
  pass(2);
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledTimes(1);

  retryLater('channels', first);
  retryNow('channels');
  retryNow('channels');
  expect(first).toHaveBeenCalledTimes(1);

  retryLater('texts', other);
  cancelRetries();
  pass(2);
  expect(other).not.toHaveBeenCalled();
});

test('the longer an outage lasts, the longer the pauses are, except for the profiles', () => {
  request('channels');
  request('profiles', retryEveryMinute);
  pass(20);
  expect(sent.channels).toEqual([0, 1, 2, 3, 4, 6, 9, 13, 18]);
  expect(sent.profiles).toHaveLength(21);

  isServiceUp = true;
  pass(10);
  isServiceUp = false;
  sent = {};
  request('channels');
  pass(1);
  expect(sent.channels).toEqual([30, 31]);
});

test('requests that have failed at different times are repeated together, so that the radio rests in between', () => {
  for (const name of ['channels', 'texts', 'purchases']) {
    request(name);
    pass(0.4);
  }
  pass(30);
  const moments = new Set(Object.values(sent).flatMap(([, ...repeated]) => repeated));
  expect([...moments].filter((minute) => minute % 1 !== 0)).toEqual([]);
});

test('clients that have failed in the same moment return at different times', () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.8);
  request('channels');
  pass(2);
  expect(sent.channels).toEqual([0, 0.8, 1.8]);
});

test('a return repeats the requests at once, and only after a long absence do the pauses start anew', () => {
  request('channels');
  pass(15);
  const sentAfterReturn = () => {
    sent = {};
    returnToClient();
    pass(5);
    return sent.channels;
  };
  expect(sentAfterReturn()).toEqual([15, 20]);
  state = 'background';
  pass(20);
  state = 'active';
  expect(sentAfterReturn()).toEqual([40, 41, 42, 43, 44]);
});

test('a lost connection is no outage: everything is repeated within a minute after it is back', () => {
  request('channels');
  pass(8);
  setConnected(false);
  pass(30.5);
  setConnected(true);
  isServiceUp = true;
  sent = {};
  pass(10);
  expect(sent.channels).toEqual([39]);
});
