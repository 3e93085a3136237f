import type { MonitoringOptions } from './types';

const mockFiles = new Map<string, string>();
jest.mock('expo-file-system', () => ({
  Paths: { document: '' },
  File: jest.fn((_folder: string, name: string) => ({
    exists: mockFiles.has(name),
    textSync: () => mockFiles.get(name),
    write: (text: string) => void mockFiles.set(name, text),
  })),
}));

interface LogRecord {
  eventName: string;
  attributes: { key: string; value: Record<string, string> }[];
}

const send = jest.fn();

/** The crashes in all requests to the collector, including the requests that failed. */
const sentCrashes = () =>
  send.mock.calls
    .flatMap(([, { body }]) => JSON.parse(body).resourceLogs[0].scopeLogs[0].logRecords as LogRecord[])
    .filter(({ eventName }) => eventName === 'Crash')
    .map(({ attributes }) => Object.fromEntries(attributes.map(({ key, value }) => [key, Object.values(value)[0]])));

/** React Native's own handler, which ends the app. */
const endApp = jest.fn();
const options = { crashReportingEnabled: true } as MonitoringOptions;

function startRun() {
  ErrorUtils.setGlobalHandler(endApp);
  jest.isolateModules(() => {
    const { monitoringAgent } = require('src/platform/monitoringAgent') as typeof import('.');
    // Loading the modules again has replaced the global `fetch`, too.
    globalThis.fetch = send;
    monitoringAgent.start('', options);
    monitoringAgent.noticeNavigation('EPG');
  });
}

beforeEach(() => {
  jest.useFakeTimers();
  mockFiles.clear();
  endApp.mockReset();
  send.mockReset().mockResolvedValue({ status: 200, text: async () => '' });
});
afterEach(() => jest.useRealTimers());

test('an error that ends the app is stored on the device first, and sent in the next run', async () => {
  send.mockRejectedValue(new TypeError('offline'));
  startRun();
  let storedBeforeTheEnd = '';
  endApp.mockImplementation(() => {
    storedBeforeTheEnd = [...mockFiles.values()].join();
  });
  const error = new TypeError('No channel for ola@example.no');
  ErrorUtils.getGlobalHandler()(error, true);
  expect(endApp).toHaveBeenCalledWith(error, true);
  expect(storedBeforeTheEnd).toContain('No channel for <hidden>');
  jest.clearAllTimers();

  startRun();
  await jest.advanceTimersByTimeAsync(0);
  expect(sentCrashes()).toMatchObject([
    {
      'exception.type': 'TypeError',
      'exception.message': 'No channel for <hidden>',
      'exception.stacktrace': expect.stringContaining('crashes.test'),
      screen: 'EPG',
      appVersion: expect.any(String),
    },
  ]);
  jest.clearAllTimers();

  // The request of the second run failed, so the third run sends the crash again. The fourth run has nothing left to
  // send.
  send.mockReset().mockResolvedValue({ status: 200, text: async () => '' });
  startRun();
  await jest.advanceTimersByTimeAsync(0);
  startRun();
  await jest.advanceTimersByTimeAsync(15_000);
  expect(sentCrashes()).toHaveLength(1);
});

test('a repeated error is recorded once a minute', async () => {
  startRun();
  const error = new Error('again');
  for (let second = 0; second < 90; second++) {
    ErrorUtils.getGlobalHandler()(error, false);
    await jest.advanceTimersByTimeAsync(1000);
  }
  ErrorUtils.getGlobalHandler()(new Error('another'), false);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sentCrashes().map((crash) => crash['exception.message'])).toEqual(['again', 'again', 'another']);
});

test('a release build also records unhandled promise rejections', async () => {
  const enablePromiseRejectionTracker = jest.fn();
  Object.assign(globalThis, { __DEV__: false, HermesInternal: { enablePromiseRejectionTracker } });
  startRun();
  Object.assign(globalThis, { __DEV__: true, HermesInternal: undefined });
  const [{ allRejections, onUnhandled }] = enablePromiseRejectionTracker.mock.lastCall;
  expect(allRejections).toBe(true);
  onUnhandled(0, 'no reason');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(sentCrashes()).toMatchObject([{ 'exception.type': 'string', 'exception.message': 'no reason' }]);
});
