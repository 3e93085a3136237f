import { simulatedReceiver } from 'src/platform/cast/simulatedReceiver';
import { type OsName, overrideOs } from 'src/platform/os';
import { setActiveProfile } from 'src/store/profiles/actions';
import { aChannel, aProgram, NOW_MS, type WatchedPlayer, watchedPlayer } from './testing/watchedPlayer';

const MINUTE = 60;
const channel = aChannel('7');

let watched: WatchedPlayer;
beforeEach(() => {
  jest.useFakeTimers({ now: NOW_MS });
});
afterEach(() => {
  watched.end();
  overrideOs(undefined);
  jest.useRealTimers();
});

/** Plays a channel for a child. `adultFrom` is when the channel's programme for adults begins, in minutes from now. */
async function watchAsChild(adultFrom: number) {
  const evening = [
    [-60, adultFrom],
    [adultFrom, adultFrom + 4, 18],
    [adultFrom + 4, 60],
  ] as const;
  const programs = evening.map(([from, to, parental_rating]) => aProgram('7', from, to, { parental_rating }));
  watched = watchedPlayer([channel], programs);
  watched.store.dispatch(setActiveProfile({ id: 'child', parentalLevel: 12 } as never));
  watched.play(channel);
  await watched.wait(5);
}

test('an Android phone returns to live after a sleep, although its video at first counts from the old window', async () => {
  await watchAsChild(2);
  const { seconds: live } = watched.screen.position;
  jest.setSystemTime(Date.now() + 10 * MINUTE * 1000);
  await watched.wait(3);
  expect(watched.player.state.currentItem?.id).toBe('7@6');
  // The video reads the manifest again, and finds that the window has moved on.
  watched.screen.position.seconds -= 10 * MINUTE;
  await watched.wait(3);
  expect(watched.screen.position.seconds).toBeCloseTo(live, -1);
});

test.each<[OsName, number]>([
  ['android', 0],
  ['ios', 5 * MINUTE],
])('on %s, a picture from before the current programme is left for live', async (os, windowMovesBy) => {
  overrideOs(os);
  await watchAsChild(-5);
  const live = watched.screen.position.seconds + windowMovesBy;
  watched.screen.end();
  await watched.wait(5 * MINUTE);
  const report = (currentTime: number) => watched.player.onProgress({ currentTime, seekableDuration: 3600 });
  report(live - 5 * MINUTE);
  expect(watched.player.state.seek.isSeeking).toBe(false);
  report(live - 7 * MINUTE);
  expect(watched.screen.position.seconds).toBeCloseTo(live, -1);
});

test('an iPhone that was locked while a channel opened shows the programme of its return', async () => {
  overrideOs('ios');
  await watchAsChild(2);
  watched.player.onRetry();
  await watched.wait(0.1);
  expect(watched.sees()).toBe('spinner');
  watched.player.set({ appState: 'background' });
  jest.setSystemTime(Date.now() + 10 * MINUTE * 1000);
  watched.player.set({ appState: 'active' });
  await watched.wait(5);
  expect(watched.player.state.currentItem?.id).toBe('7@6');
});

test('a television that somebody else has wound back into an earlier programme returns to live', async () => {
  await watchAsChild(-5);
  const receiver = simulatedReceiver(async () => ({}));
  watched.player.set({ castClient: receiver, isCastConnected: true });
  await receiver.loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE' } });
  await watched.wait(5);
  const live = (await receiver.getStreamPosition())!;
  await receiver.seek({ position: live - 3 * MINUTE });
  await watched.wait(3);
  expect(await receiver.getStreamPosition()).toBeCloseTo(live, -1);
});

test('a stream that has become shorter is not mistaken for an old picture', async () => {
  await watchAsChild(-5);
  watched.screen.end();
  watched.player.onProgress({ currentTime: 40, seekableDuration: 60 });
  expect(watched.player.state.seek.isSeeking).toBe(false);
});

test('a channel that has only just gone on air returns to now, not to where the viewer tuned in', async () => {
  watched = watchedPlayer([channel], [aProgram('7', 5, 60)]);
  watched.play(channel);
  await watched.wait(5);
  const now = watched.screen.position.seconds + 10 * MINUTE;
  watched.screen.end();
  await watched.wait(10 * MINUTE);
  watched.player.onProgress({ currentTime: now - 6 * MINUTE, seekableDuration: now });
  expect(watched.screen.position.seconds).toBeCloseTo(now, -1);
});

test('"start over" finds the beginning of the programme also on a channel that has only just gone on air', async () => {
  watched = watchedPlayer([channel], [aProgram('7', -10, 60)]);
  watched.play(channel);
  await watched.wait(1);
  const now = watched.screen.position.seconds + 10 * MINUTE;
  watched.screen.end();
  await watched.wait(10 * MINUTE);
  watched.player.onProgress({ currentTime: now, seekableDuration: now });
  watched.player.onStartOver();
  await watched.wait(1);
  watched.player.onProgress({ currentTime: watched.screen.position.seconds, seekableDuration: now });
  expect(watched.screen.position.seconds).toBeCloseTo(now - 20 * MINUTE, -1);
});
