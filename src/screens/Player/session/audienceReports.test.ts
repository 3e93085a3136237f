import { overrideOs } from 'src/platform/os';
import { setNielsenIdAction } from 'src/store/player/actions';
import { getMonitoringSystemsSuccess, loginSuccess } from 'src/store/user/actions';
import { aChannel, aProgram, NOW_MS, type WatchedPlayer, watchedPlayer } from './testing/watchedPlayer';

const channel = aChannel('7', { measurementId: 'm7' });

let watched: WatchedPlayer;
const signInFrom = (countryCode: string) =>
  watched.store.dispatch(loginSuccess({ accessToken: 'a', refreshToken: 'r', countryCode }));

beforeEach(() => {
  jest.useFakeTimers({ now: NOW_MS });
  watched = watchedPlayer([channel], [aProgram('7', -120, 90)]);
  signInFrom('se');
});
afterEach(() => {
  watched.end();
  overrideOs(undefined);
  jest.useRealTimers();
});

const allow = (enabled: boolean) =>
  watched.store.dispatch(getMonitoringSystemsSuccess([{ systemName: 'MEASUREMENT', enabled }]));

const positions = () => watched.heard.filter((entry) => typeof entry === 'number');
/** How long ago the last reported picture was on air, in seconds. */
const secondsBehind = () => Date.now() / 1000 - positions().at(-1)!;

test('reports one position per second for live television, and none during a pause', async () => {
  allow(true);
  watched.play(channel);
  await watched.wait(10);
  expect(watched.heard.slice(0, 3)).toEqual(['instance', 'play', 'metadata']);
  expect(positions().length).toBeGreaterThan(7);
  expect(positions()).toEqual(positions().map((_, index) => positions()[0]! + index));
  watched.player.onPlayPause();
  await watched.wait(5);
  expect(watched.heard.at(-1)).toBe('stop');
});

test('reports nothing about a user who doesn’t allow it, and begins when they do', async () => {
  allow(false);
  watched.play(channel);
  await watched.wait(5);
  expect(watched.heard).toEqual([]);
  allow(true);
  await watched.wait(5);
  expect(watched.heard.slice(0, 3)).toEqual(['instance', 'play', 'metadata']);
  allow(false);
  const before = watched.heard.length;
  await watched.wait(5);
  watched.player.closePlayer();
  expect(watched.heard).toHaveLength(before);
});

test('reports nothing from a country without audience measurement, also if it has already started for another user', async () => {
  allow(true);
  signInFrom('no');
  watched.play(channel);
  await watched.wait(5);
  expect(watched.heard).toEqual([]);
  watched.store.dispatch(setNielsenIdAction('the instance of a Swedish user'));
  await watched.wait(5);
  watched.player.onPlayPause();
  expect(watched.heard).toEqual([]);
});

test('a position of live television is the time at which the picture was on air', async () => {
  allow(true);
  watched.play(channel);
  await watched.wait(10);
  expect(secondsBehind()).toBeCloseTo(0, -1);
  watched.player.skipping.handleSeekStart(watched.screen.position.seconds - 600);
  await watched.wait(10);
  expect(secondsBehind()).toBeCloseTo(600, -1);
  watched.player.onPlayPause();
  await watched.wait(60);
  watched.player.onPlayPause();
  await watched.wait(10);
  expect(secondsBehind()).toBeCloseTo(660, -1);
  // The programme began before the window, so this opens another stream, in which positions count from a fixed time.
  watched.player.onStartOver();
  await watched.wait(60);
  expect(secondsBehind()).toBeCloseTo(120 * 60 + 90, -1);
});

test('on iOS, where positions count from a fixed time, it is the same', async () => {
  overrideOs('ios');
  allow(true);
  watched.play(channel);
  await watched.wait(1);
  watched.screen.end();
  await watched.wait(600);
  const currentTime = watched.screen.position.seconds + 540;
  watched.player.onProgress({ currentTime, seekableDuration: 3600 });
  expect(secondsBehind()).toBeCloseTo(60, -1);
});
