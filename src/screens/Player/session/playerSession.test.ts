import { simulatedReceiver } from 'src/platform/cast/simulatedReceiver';
import { deviceInfo } from 'src/platform/device';
import { overrideOs } from 'src/platform/os';
import type { ContentMetadata } from 'src/services/content/types';
import { BLACKOUT_ERROR } from 'src/services/errors/playerErrors';
import { setBookmarks } from 'src/store/bookmarks/actions';
import { getConfigSuccess } from 'src/store/config/actions';
import { RequestStatus } from 'src/store/core/types';
import { setPlayer, showPlayerSetItem } from 'src/store/player/actions';
import { setActiveProfile } from 'src/store/profiles/actions';
import { getPrograms } from 'src/store/programs/actions';
import { getPurchasedContentsSuccess } from 'src/store/stripe/actions';
import { selectStartPurchsedVideo } from 'src/store/stripe/selectors';
import type { FakeResponse, SentRequest } from 'src/store/testing/startStore';
import { logoutRequest } from 'src/store/user/actions';
import type { NextEpisodeTrigger } from './player';
import type { PlayerState } from './playerState';
import {
  aChannel,
  aProgram,
  film,
  LIVE_WINDOW,
  NOW_MS,
  otherFilm,
  type WatchedPlayer,
  watchedPlayer,
} from './testing/watchedPlayer';

let watched: WatchedPlayer;
beforeEach(() => {
  jest.useFakeTimers({ now: NOW_MS });
});
afterEach(() => {
  watched.end();
  overrideOs(undefined);
  jest.useRealTimers();
});

const channels = [aChannel('7'), aChannel('8')];
const aReceiver = () => simulatedReceiver(async () => ({}));
const programs = [
  aProgram('7', -30, 30),
  aProgram('7', 30, 60),
  aProgram('8', -30, 30, { parental_rating: 18 }),
  aProgram('8', 30, 60),
];

test('plays an item that arrives after the screen has opened', async () => {
  watched = watchedPlayer();
  await watched.wait(2);
  expect(watched.sees()).toBe('spinner');
  watched.play(film);
  await watched.wait(3);
  expect(watched.sees()).toBe('plays');
  expect(watched.player.state.playerCurrentTime).toBeGreaterThan(0);
});

test('continues at the bookmark, and saves the position when the player closes', async () => {
  watched = watchedPlayer();
  watched.store.dispatch(setBookmarks({ bookmarks: [{ assetId: 'film', currentPosition: 600 }] }));
  watched.play(film);
  await watched.wait(5);
  expect(watched.player.state.playerCurrentTime).toBeGreaterThan(600);
  watched.player.closePlayer();
  await watched.wait(1);
  expect(watched.bookmarks).toMatchObject([{ assetId: 'film', currentPosition: expect.any(Number) }]);
  expect(watched.bookmarks[0]?.currentPosition).toBeGreaterThan(600);
  expect(watched.left).toEqual(['back']);
});

test.each<[string, () => void]>([
  ['another film', () => watched.store.dispatch(showPlayerSetItem({ videoItem: otherFilm }))],
  ['a channel', () => watched.store.dispatch(showPlayerSetItem({ videoItem: programs[0], nowNextItem: channels[0] }))],
  ['a page that replaces the player', () => watched.end()],
  ['a logout', () => watched.store.dispatch(logoutRequest())],
])('saves the position when the film is interrupted by %s', async (_what, come) => {
  watched = watchedPlayer(channels, programs);
  watched.play({ videoItem: film, playbackType: 'movie' as const, swrveData: { playedFrom: 'Home' } });
  await watched.wait(200);
  const { playerCurrentTime } = watched.player.state;
  come();
  expect(watched.bookmarks).toMatchObject([{ assetId: 'film', currentPosition: playerCurrentTime }]);
  await watched.wait(2);
  expect(watched.events.filter((event) => event === 'Video End')).toHaveLength(1);
  expect(watched.attributes[watched.events.indexOf('Video End')]).toMatchObject({
    asset_id: 'film',
    screen_selected_from: 'Home',
  });
});

test('saves the position when the app goes to the background, where the phone may end it', async () => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(200);
  watched.player.set({ appState: 'background' });
  expect(watched.bookmarks).toMatchObject([{ assetId: 'film' }]);
});

test('saves the position every five minutes from a random moment on, and nothing while the film is paused', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.2);
  watched = watchedPlayer();
  watched.play(film);
  const positions = () => watched.checkpoints.map(({ currentPosition }) => currentPosition);
  await watched.wait(10 * 60 + 5);
  expect(positions()).toEqual([240, 540]);
  watched.player.onPlayPause();
  await watched.wait(60 * 60);
  watched.player.onPlayPause();
  await watched.wait(3 * 60);
  expect(positions()).toHaveLength(2);
  await watched.wait(60);
  expect(positions()).toHaveLength(3);
});

test('reports the start of a rented film, but not of one that the subscription includes', async () => {
  watched = watchedPlayer();
  watched.store.dispatch(getPurchasedContentsSuccess({ activeTvods: [{ assetId: 'other' }] }));
  const reported = () => selectStartPurchsedVideo(watched.store.state()).status !== RequestStatus.IDLE;
  watched.play(film);
  await watched.wait(3);
  expect(reported()).toBe(false);
  watched.play(otherFilm);
  await watched.wait(3);
  expect(reported()).toBe(true);
});

test('saves the position of a recording when the user changes to the live channel', async () => {
  watched = watchedPlayer(channels, programs);
  watched.play(recording('https://a/own.m3u8'));
  await watched.wait(200);
  const { playerCurrentTime } = watched.player.state;
  watched.player.onJumpToLive();
  await watched.wait(2);
  expect(watched.bookmarks).toMatchObject([{ airingId: '7@-90', currentPosition: playerCurrentTime }]);
  expect(watched.events.filter((event) => event === 'Video End')).toHaveLength(1);
  expect(watched.player.derived.isLive).toBe(true);
});

test('reports no view for a film that is left at once, nor for the time without an item', async () => {
  watched = watchedPlayer();
  watched.play(film);
  while (!watched.player.state.readyToPlay) await watched.wait(0.1);
  watched.player.onMiniEpgPress();
  await watched.wait(1);
  watched.play(otherFilm);
  await watched.wait(3);
  expect(watched.views).toEqual([otherFilm.id]);
});

test('saves no position for a trailer that is replaced by a film', async () => {
  watched = watchedPlayer();
  const trailer = { type: 'trailer', url: 'https://a/trailer.mpd', streamId: 'trailer' } as const;
  watched.play({ videoItem: { ...film, playback_urls: [trailer] }, playbackType: 'trailer' });
  await watched.wait(200);
  watched.play(otherFilm);
  expect(watched.bookmarks).toEqual([]);
});

test('the tracking systems never get the address of a stream, because it may be signed', async () => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(3);
  watched.player.closePlayer();
  expect(watched.events).toContain('Video Played');
  expect(JSON.stringify(watched.attributes)).not.toContain('https://a/');
});

test.each([
  ['the next one', [aProgram('7', 3, 60)], '7@3'],
  ['what follows, although the guide has a gap', [], '7'],
])("when a programme that was started over ends, the channel's normal stream plays %s", async (_next, next, id) => {
  watched = watchedPlayer(channels, [aProgram('7', -120, 3), ...next]);
  watched.play(channels[0]!);
  await watched.wait(15);
  const { url } = watched.player.state;
  watched.player.onStartOver();
  await watched.wait(3);
  expect(watched.player.state).toMatchObject({ url: expect.stringContaining('?t='), isStartOver: true });
  watched.player.onSlidingComplete(122 * 60);
  await watched.wait(5 * 60);
  expect(watched.player.state).toMatchObject({ url, isStartOver: false, currentItem: { id } });
  expect(watched.sees()).toBe('plays');
});

test.each<[string, number, () => unknown]>([
  ['its stream has failed', 30, () => watched.player.onError({ error: { errorCode: 2001 } })],
  [
    'its stream has failed again before it was back in its place',
    30,
    async () => {
      watched.player.onError({ error: { errorCode: 2001 } });
      watched.player.onRetry();
      await watched.wait(0.4);
      watched.player.onProgress({ currentTime: LIVE_WINDOW, seekableDuration: LIVE_WINDOW });
      watched.player.onError({ error: { errorCode: 2001 } });
      watched.player.onRetry();
    },
  ],
  [
    'a television has played it, where it was started over 10 minutes later',
    40,
    async () => {
      const receiver = aReceiver();
      watched.player.set({ castClient: receiver, isCastConnected: true });
      await receiver.loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE' } });
      await watched.wait(5);
      watched.player.onStartOver();
      await watched.wait(600);
      watched.player.set({ castClient: undefined, isCastConnected: false });
    },
  ],
])(
  'a programme that was started over within the live stream keeps its place after %s',
  async (_event, minutesBehind, interrupt) => {
    watched = watchedPlayer(channels, [aProgram('7', -30, 60)]);
    watched.play(channels[0]!);
    await watched.wait(15);
    watched.player.onStartOver();
    await watched.wait(600);
    await interrupt();
    await watched.wait(60);
    if (watched.sees() === 'error') watched.player.onRetry();
    await watched.wait(5);
    expect([watched.sees(), watched.player.state.timeshift]).toEqual(['plays', true]);
    const behind = LIVE_WINDOW - watched.screen.position.seconds;
    expect(Math.abs(behind - minutesBehind * 60)).toBeLessThan(90);
  },
);

describe('a programme that was started over', () => {
  /** Starts a programme over that has been on air for two hours, and plays its first ten minutes. */
  async function startOver() {
    watched = watchedPlayer(channels, [aProgram('7', -120, 3), aProgram('7', 3, 60)]);
    watched.play(channels[0]!);
    await watched.wait(15);
    watched.player.onStartOver();
    await watched.wait(10 * 60);
    expect(watched.player.state.playerCurrentTime).toBeCloseTo(10 * 60, -2);
  }
  const tv = () => watched.player.state.castClient!;
  async function connectTv() {
    watched.player.set({ castClient: aReceiver(), isCastConnected: true });
    await tv().loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE' } });
    await watched.wait(5);
  }

  test('keeps its place if its stream has to be opened again, even after its end', async () => {
    await startOver();
    watched.player.onRetry();
    await watched.wait(5);
    expect([watched.sees(), watched.player.state.currentItem?.id]).toEqual(['plays', '7@-120']);
    expect(watched.player.state.playerCurrentTime).toBeCloseTo(10 * 60, -2);
  });

  test('keeps its place within the live stream, too, if that is opened again after the end', async () => {
    watched = watchedPlayer(channels, [aProgram('7', -30, 3), aProgram('7', 3, 60)]);
    watched.play(channels[0]!);
    await watched.wait(15);
    watched.player.onStartOver();
    await watched.wait(10 * 60);
    watched.player.onRetry();
    await watched.wait(5);
    expect(watched.player.state).toMatchObject({ currentItem: { id: '7@-30' }, timeshift: true });
    await watched.wait(25 * 60);
    expect(watched.player.state).toMatchObject({ currentItem: { id: '7@3' }, timeshift: false });
  });

  test('stays paused at its place if its stream fails behind a locked screen', async () => {
    await startOver();
    watched.player.onPlayPause();
    watched.player.set({ appState: 'background' });
    watched.player.onError({ error: { errorCode: 2001 } });
    await watched.wait(60);
    watched.player.set({ appState: 'active' });
    await watched.wait(5);
    expect(watched.sees()).toBe('paused');
    expect(watched.player.state.playerCurrentTime).toBeCloseTo(10 * 60, -2);
  });

  test('skips from its place after a long pause', async () => {
    await startOver();
    watched.player.onPlayPause();
    await watched.wait(5 * 60);
    watched.player.onSkip(-10);
    await watched.wait(2);
    expect(watched.screen.position.seconds).toBeCloseTo(10 * 60 - 10, -2);
  });

  test('begins at its start, and ends live, also if the old stream plays on until the new address is known', async () => {
    watched = watchedPlayer([aChannel('7', { psum: true })], [aProgram('7', -120, 60)]);
    watched.play(aChannel('7'));
    await watched.wait(15);
    watched.responses.playout = () => new Promise(() => {});
    const press = async (button: 'onStartOver' | 'onJumpToLive') => {
      watched.player[button]();
      watched.player.set({ appState: 'inactive' });
      watched.player.set({ appState: 'active' });
      await watched.wait(20);
      expect(watched.sees()).toBe('plays');
    };
    await press('onStartOver');
    expect([watched.player.state.isStartOver, watched.screen.position.seconds < 20]).toEqual([true, true]);
    watched.player.onSlidingComplete(100 * 60);
    await watched.wait(5);
    await press('onJumpToLive');
    expect([watched.player.state.isStartOver, watched.player.state.timeshift]).toEqual([false, false]);
  });

  test.each([0, 1])('begins at its start, also if the user has skipped back %s s before', async (seconds) => {
    watched = watchedPlayer([aChannel('7', { psum: true })], [aProgram('7', -120, 60)]);
    watched.play(aChannel('7'));
    await watched.wait(15);
    watched.responses.playout = () => new Promise((resolve) => setTimeout(resolve, 2000));
    watched.player.onSkip(-10);
    await watched.wait(seconds);
    watched.player.onStartOver();
    await watched.wait(10);
    expect([watched.sees(), watched.player.state.playerCurrentTime < 20]).toEqual(['plays', true]);
  });

  test('begins at its start, also if the operator wants no padding before it', async () => {
    watched = watchedPlayer(channels, [aProgram('7', -120, 60)]);
    const { api, app, envConfiguration } = watched.store.state().config;
    const player_settings = { ...app.player_settings, start_over_pre_padding_time: 0 };
    const known = { api_config: api, envConfiguration, feature_control: {}, layout_config: {}, content_config: {} };
    watched.store.dispatch(getConfigSuccess({ ...known, app_config: { ...app, player_settings } } as never));
    watched.play(channels[0]!);
    await watched.wait(15);
    watched.player.onStartOver();
    await watched.wait(5);
    expect([watched.player.state.isStartOver, watched.screen.position.seconds < 10]).toEqual([true, true]);
  });

  test('plays to its end and no further, also if the stream lacks its first half hour', async () => {
    const channel = aChannel('7', { startOverWindowLength: 90 * 60 });
    watched = watchedPlayer([channel], [aProgram('7', -120, 3), aProgram('7', 3, 200)]);
    const report = jest.spyOn(watched.player, 'nielsenPlayReport');
    watched.play(channel);
    await watched.wait(15);
    watched.player.onStartOver();
    await watched.wait(60);
    expect(report).toHaveBeenLastCalledWith(NOW_MS / 1000 + 15 - 90 * 60);
    watched.player.onSkip(-10);
    await watched.wait(2);
    expect(watched.screen.position.seconds).toBeLessThan(65);

    await watched.wait(90 * 60);
    expect(watched.player.state).toMatchObject({ isStartOver: true, currentItem: { id: '7@-120' } });
    await watched.wait(4 * 60);
    expect(watched.player.state).toMatchObject({ isStartOver: false, currentItem: { id: '7@3' } });
  });

  test('plays live on a television, which then continues with the next programme', async () => {
    await startOver();
    await connectTv();
    expect(watched.cast).toEqual(['7 live']);
    expect(watched.player.state).toMatchObject({ isStartOver: false, currentItem: { id: '7@3' } });
  });

  test('plays on at its place on a television, even if the phone was locked past the end of the programme', async () => {
    watched = watchedPlayer(channels, [aProgram('7', -120, 10), aProgram('7', 10, 200)]);
    watched.play(channels[0]!);
    await watched.wait(15);
    await connectTv();
    watched.player.onStartOver();
    await watched.wait(60);
    const position = (await tv().getStreamPosition())! + 65 * 60;
    jest.setSystemTime(Date.now() + 65 * 60_000);
    await tv().seek({ position });
    await watched.wait(5);
    expect(await tv().getStreamPosition()).toBeCloseTo(position + 5, -1);
    expect(watched.player.state).toMatchObject({ isStartOver: true, currentItem: { id: '7@-120' } });
  });

  test('continues on the phone where the television was', async () => {
    watched = watchedPlayer(channels, [aProgram('7', -120, 60)]);
    watched.play(channels[0]!);
    await watched.wait(15);
    await connectTv();
    watched.player.onStartOver();
    await watched.wait(10 * 60);
    const { playerCurrentTime } = watched.player.state;
    watched.player.set({ castClient: undefined, isCastConnected: false });
    await watched.wait(5);
    expect([watched.sees(), watched.player.state.isStartOver]).toEqual(['plays', true]);
    expect(watched.player.state.playerCurrentTime).toBeCloseTo(playerCurrentTime + 5, -1);
  });
});

const noResponse = new Promise<FakeResponse>(() => {});
const football = aProgram('7', -30, 2);
const lateFilm = aProgram('7', 2, 6, { parental_rating: 18 });

test.each<[string, ContentMetadata[] | undefined, FakeResponse | Promise<FakeResponse>]>([
  ['the guide has a gap', [football, lateFilm], {}],
  ["the guide can't be loaded", undefined, { status: 500 }],
  ['the guide is still loading', undefined, noResponse],
])('a viewer who has paused during a whole programme never sees it, even if %s', async (_fact, guide, response) => {
  watched = watchedPlayer(channels, guide);
  watched.responses.guide = () => response;
  watched.play(football);
  await watched.wait(5);
  watched.player.onPlayPause();
  await watched.wait(10 * 60);
  watched.player.onPlayPause();
  await watched.wait(100);
  const { seconds: inFootball } = watched.screen.position;
  await watched.wait(20);
  expect(watched.screen.position.seconds - inFootball).toBeCloseTo(10 * 60, -1);
  expect(watched.player.state).toMatchObject({ currentItem: { id: '7' }, timeshift: false });
  expect(watched.sees()).toBe('plays');
});

test('jumps to now if the guide only arrives when the programme on the screen is over', async () => {
  watched = watchedPlayer(channels);
  watched.play(channels[0]!);
  await watched.wait(30);
  const { seconds: edge } = watched.screen.position;
  watched.player.onPlayPause();
  await watched.wait(10 * 60);
  watched.loadPrograms([lateFilm, aProgram('7', 6, 60)]);
  await watched.wait(5);
  expect(watched.sees()).toBe('paused');
  watched.player.onPlayPause();
  await watched.wait(5);
  expect(watched.player.state.currentItem?.id).toBe('7@6');
  expect(watched.screen.position.seconds).toBeGreaterThan(edge - 10);
});

test('a viewer who has gone back while the guide had a gap continues live when the next programme begins', async () => {
  watched = watchedPlayer(channels, [football, aProgram('7', 4, 60)]);
  watched.play(channels[0]!);
  await watched.wait(3 * 60);
  const { seconds: edge } = watched.screen.position;
  watched.player.onSlidingStart();
  watched.player.onSlidingComplete(edge - 1000);
  await watched.wait(30);
  expect(watched.screen.position.seconds).toBeCloseTo(edge - 1000, -1);
  await watched.wait(60);
  expect(watched.screen.position.seconds).toBeCloseTo(edge, -1);
  expect([watched.sees(), watched.player.state.currentItem?.id]).toEqual(['plays', '7@4']);
});

test('a viewer who has gone back while no programme is known can return to live with one press', async () => {
  watched = watchedPlayer(channels);
  watched.play(channels[0]!);
  await watched.wait(30);
  const { seconds: live } = watched.screen.position;
  watched.player.onSlidingStart();
  watched.player.onSlidingComplete(live - 1000);
  await watched.wait(5);
  expect(watched.player.state.timeshift).toBe(true);
  watched.player.onJumpToLive();
  await watched.wait(5);
  expect(watched.screen.position.seconds).toBeCloseTo(live, -1);
  expect(watched.player.state.timeshift).toBe(false);
});

test('a programme that is chosen before it begins plays its channel, also if the phone sleeps past its end', async () => {
  const next = aProgram('7', 6, 16);
  watched = watchedPlayer(channels, [next]);
  watched.play(next);
  await watched.wait(5);
  expect([watched.sees(), watched.player.state.currentItem?.id]).toEqual(['plays', '7']);
  jest.setSystemTime(Date.now() + 20 * 60 * 1000);
  await watched.wait(5);
  expect(watched.sees()).toBe('plays');
});

test('offers no "start over" after the end of a programme if the next one is not known', async () => {
  watched = watchedPlayer(channels, [football]);
  watched.play(channels[0]!);
  await watched.wait(60);
  expect(watched.player.state.isStartOverAvailable).toBe(true);
  await watched.wait(2 * 60);
  expect(watched.player.state.isStartOverAvailable).toBe(false);
});

test.each([
  ['a child', 12, 310],
  ['an adult', 18, 1000],
])(
  'during a gap in the guide, %s can go back, but not into a blocked programme',
  async (_viewer, parentalLevel, back) => {
    watched = watchedPlayer(channels, [aProgram('7', -30, -5, { parental_rating: 18 }), aProgram('7', 60, 90)]);
    watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel } as never));
    watched.play(channels[0]!);
    await watched.wait(10);
    const { seconds: edge } = watched.screen.position;
    watched.player.onSkip(-1000);
    await watched.wait(3);
    expect(Math.abs(edge - back - watched.screen.position.seconds)).toBeLessThan(10);
  },
);

test('a phone that was locked until the paused programme has left the stream resumes at the live edge', async () => {
  watched = watchedPlayer(channels, [football, lateFilm, aProgram('7', 6, 300)]);
  watched.play(channels[0]!);
  await watched.wait(5);
  const { seconds: edge } = watched.screen.position;
  watched.player.onPlayPause();
  watched.player.set({ appState: 'background' });
  await watched.wait(2 * 3600);
  watched.player.set({ appState: 'active' });
  await watched.wait(3);
  expect(watched.screen.position.seconds).toBeCloseTo(edge, -1);
  expect([watched.sees(), watched.player.state.currentItem?.id]).toEqual(['plays', '7@6']);
});

test('a receiver that was paused during a whole programme does not show it either', async () => {
  watched = watchedPlayer(channels, [football, lateFilm, aProgram('7', 6, 60)]);
  watched.play(channels[0]!);
  await watched.wait(5);
  const receiver = aReceiver();
  watched.player.set({ castClient: receiver, isCastConnected: true });
  await receiver.loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE' } });
  const edge = (await receiver.getStreamPosition())! - Date.now() / 1000;
  await watched.wait(5);
  watched.player.onPlayPause();
  await watched.wait(10 * 60);
  watched.player.onPlayPause();
  await watched.wait(130);
  expect((await receiver.getStreamPosition())! - Date.now() / 1000).toBeCloseTo(edge, -1);
  expect(watched.player.state.currentItem?.id).toBe('7@6');
});

test('returns to live after the end of a paused programme without showing the one that was skipped', async () => {
  watched = watchedPlayer(channels, [football, lateFilm, aProgram('7', 6, 60)]);
  watched.play(channels[0]!);
  await watched.wait(5);
  const { seconds: edge } = watched.screen.position;
  watched.player.onPlayPause();
  await watched.wait(10 * 60);
  watched.player.onJumpToLive();
  expect(watched.player.state.currentItem?.id).toBe('7@6');
  expect(watched.screen.position.seconds).toBeCloseTo(edge, -1);
  await watched.wait(3);
  expect(watched.sees()).toBe('plays');
});

const recording = (url: string): ContentMetadata =>
  aProgram('7', -90, -60, { catchup: true, catchupInstance: { url, streamId: 'c' } });
const filmAt = (url: string): ContentMetadata => ({ ...film, playback_urls: [{ ...film.playback_urls![0]!, url }] });

test.each([
  ['film', filmAt],
  ['recording', recording],
])("after casting, a %s continues at the receiver's position, with a stream for this device", async (_what, itemAt) => {
  watched = watchedPlayer(channels);
  watched.play(itemAt('https://a/own.m3u8'));
  await watched.wait(3);
  watched.player.set({ castClient: aReceiver(), isCastConnected: true });
  watched.store.dispatch(setPlayer({ videoItem: itemAt('https://a/receivers.mpd') }));
  watched.player.set({ playerCurrentTime: 900 });
  watched.player.set({ castClient: undefined, isCastConnected: false });
  expect(watched.player.state.url).toBe('https://a/own.m3u8');
  watched.store.dispatch(setPlayer({ videoItem: itemAt('https://a/own.m3u8?signed=again') }));
  await watched.wait(3);
  expect(watched.player.state.url).toBe('https://a/own.m3u8?signed=again');
  expect(watched.player.state.playerCurrentTime).toBeGreaterThan(899);
  expect(watched.sees()).toBe('plays');
});

test('shows an error if a seek with the slider never ends, but not while the user still holds the slider', async () => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(3);
  watched.screen.connection.isStalled = true;
  watched.player.onSlidingStart();
  watched.player.onSlidingValueChanged(600);
  await watched.wait(40);
  expect(watched.sees()).toBe('spinner');
  watched.player.onSlidingComplete(600);
  await watched.wait(31);
  expect(watched.player.state.errorMessage).toBe('SLOW_INTERNET_ERROR');
  watched.screen.connection.isStalled = false;
  watched.player.onRetry();
  await watched.wait(3);
  expect(watched.player.state.playerCurrentTime).toBeGreaterThan(599);
  expect(watched.sees()).toBe('plays');
});

test('reports a slow connection after 10 s of buffering, until the film plays again', async () => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(3);
  watched.player.onBandwidth(100_000);
  watched.screen.connection.isStalled = true;
  watched.player.onBuffer(true);
  await watched.wait(9);
  expect(watched.sees()).toBe('spinner');
  await watched.wait(2);
  expect(watched.player.state.errorMessage).toBe('SLOW_INTERNET_ERROR');
  watched.screen.connection.isStalled = false;
  await watched.wait(2);
  expect(watched.sees()).toBe('plays');
});

test('requests the stream of a channel only once, although its programmes change', async () => {
  watched = watchedPlayer([aChannel('7', { psum: true })], programs);
  watched.responses.playout = async () => 'https://b/7.mpd';
  watched.play(channels[0]!);
  await watched.wait(5);
  expect(watched.player.state.currentItem?.id).toBe('7@-30');
  await watched.wait(31 * 60);
  expect(watched.player.state.currentItem?.id).toBe('7@30');
  expect(watched.sees()).toBe('plays');
  expect(watched.lookups).toEqual(['7']);
});

test('shows the programme of a channel even if another screen has loaded it', async () => {
  watched = watchedPlayer(channels);
  watched.play(channels[0]!);
  await watched.wait(5);
  watched.loadPrograms(programs);
  await watched.wait(2);
  expect(watched.player.state.currentItem?.id).toBe('7@-30');
  expect(watched.player.state.videoDuration).toBe(60 * 60);
});

test('a link to another programme of the channel that plays opens the stream again', async () => {
  watched = watchedPlayer(channels);
  for (const programme of [aProgram('7', -30, 30), aProgram('7', -10, 20)]) {
    watched.play(programme);
    await watched.wait(3);
    expect(watched.sees()).toBe('plays');
  }
});

test('plays a channel again if the user leaves it and returns at once', async () => {
  watched = watchedPlayer(channels, programs);
  watched.play(channels[0]!);
  await watched.wait(5);
  const same = watched.player.state.currentItem;
  watched.player.onMiniEpgPress();
  watched.store.dispatch(setPlayer({ videoItem: same }));
  await watched.wait(3);
  expect(watched.sees()).toBe('plays');
});

test('ignores the address of a channel that the user has already left', async () => {
  watched = watchedPlayer([aChannel('7', { psum: true }), aChannel('8')], []);
  let respond: (url: string) => void = () => {};
  watched.responses.playout = () =>
    new Promise((resolve) => {
      respond = resolve;
    });
  watched.play(channels[0]!);
  await watched.wait(1);
  watched.player.onMiniEpgPress();
  watched.store.dispatch(setPlayer({ videoItem: channels[1] }));
  await watched.wait(3);
  respond('https://b/7.mpd');
  await watched.wait(1);
  expect(watched.player.state.url).toBe('https://a/8.mpd');
});

test.each<[string, Partial<PlayerState>, object]>([
  ['when its stream opens again', { maxForceRetryNumber: 1 }, { playerCurrentTime: 0 }],
  ['on a television', { castClient: aReceiver(), isCastConnected: true }, { cast: ['film 0'] }],
])(
  'a film that the viewer has dragged back to its start begins there, and not at its bookmark, %s',
  async (_where, change, expected) => {
    watched = watchedPlayer();
    watched.store.dispatch(setBookmarks({ bookmarks: [{ assetId: 'film', currentPosition: 600 }] }));
    watched.play(film);
    await watched.wait(5);
    watched.player.onPlayPause();
    watched.player.onSlidingStart();
    watched.player.onSlidingComplete(0);
    await watched.wait(1);
    watched.player.set(change);
    await watched.wait(3);
    expect({ ...watched.player.state, cast: watched.cast }).toMatchObject(expected);
  },
);

test('casts a finished film from its start, or from its current position if it plays again', async () => {
  watched = watchedPlayer();
  watched.store.dispatch(
    setBookmarks({ bookmarks: [{ assetId: 'film', currentPosition: 1790, finished: true } as never] }),
  );
  const receiver = { castClient: aReceiver(), isCastConnected: true };
  watched.player.set(receiver);
  watched.play(film);
  watched.player.set({ castClient: undefined, isCastConnected: false });
  await watched.wait(60);
  const { playerCurrentTime } = watched.player.state;
  expect(playerCurrentTime).toBeGreaterThan(50);
  watched.player.set(receiver);
  expect(watched.cast).toEqual(['film 0', `film ${playerCurrentTime}`]);
});

test('shows a message for a programme above the age limit, and plays the next one', async () => {
  watched = watchedPlayer(channels, programs);
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  watched.play(channels[1]!);
  await watched.wait(5);
  expect(watched.player.state.errorMessage).toBe('PROFILE_BLOCK_PROGRAM_MESSAGE');
  watched.player.set({ castClient: aReceiver(), isCastConnected: true });
  expect(watched.cast).toEqual(['stop']);
  watched.player.set({ castClient: undefined, isCastConnected: false });
  await watched.wait(30 * 60);
  // A stream that opens now would begin with the end of the blocked programme.
  expect(watched.player.derived.isParentalBlocked).toBe(true);
  await watched.wait(60);
  expect(watched.sees()).toBe('plays');
});

test('shows the message for each of several films above the age limit', async () => {
  watched = watchedPlayer();
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  for (const item of [film, otherFilm]) {
    watched.play({ ...item, parental_rating: 18 });
    await watched.wait(5);
    expect(watched.player.state.errorMessage).toBe('PROFILE_BLOCK_PROGRAM_MESSAGE');
  }
});

test('stops the receiver during a programme above the age limit, and plays the next one there', async () => {
  const evening = [aProgram('7', -30, 1), aProgram('7', 1, 3, { parental_rating: 18 }), aProgram('7', 3, 60)];
  watched = watchedPlayer(channels, evening);
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  watched.play(channels[0]!);
  await watched.wait(5);
  const receiver = aReceiver();
  watched.player.set({ castClient: receiver, isCastConnected: true });
  await receiver.loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE' } });
  await watched.wait(60);
  expect(watched.cast).toEqual(['7 live', 'stop']);
  await watched.wait(150);
  expect(watched.cast).toEqual(['7 live', 'stop', '7 live']);
});

test('stops a receiver that opens a programme above the age limit late, after it was already told to stop', async () => {
  watched = watchedPlayer(channels, [aProgram('7', -30, 60, { parental_rating: 18 })]);
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  watched.play(channels[0]!);
  const receiver = aReceiver();
  watched.player.set({ castClient: receiver, isCastConnected: true });
  await watched.wait(5);
  expect(watched.cast).toEqual(['stop']);
  const customData = { channelId: '7', deviceId: deviceInfo.uniqueId };
  await receiver.loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE', customData } });
  await watched.wait(5);
  expect(watched.cast).toEqual(['stop', 'stop']);
});

const HOUR_MS = 3_600_000;
const guideOf = (channelId: string, parentalRating: number): FakeResponse => {
  const onAir = { startTimeMillis: Date.now() - HOUR_MS, endTimeMillis: Date.now() + HOUR_MS };
  return { body: { items: [{ airingId: `on ${channelId}`, channelId, parentalRating, ...onAir }] } };
};
const lateShow = () => guideOf('7', 18);

test('applies the age limit as soon as the guide can be loaded again after a failure', async () => {
  watched = watchedPlayer(channels);
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  watched.play(channels[0]!);
  await watched.wait(30);
  expect(watched.sees()).toBe('plays');
  watched.responses.guide = lateShow;
  await watched.wait(20);
  expect(watched.player.derived.isParentalBlocked).toBe(true);
});

test.each<[string, number, (request: SentRequest) => FakeResponse | Promise<FakeResponse>]>([
  ['takes 14 s to respond', 15, () => new Promise((resolve) => setTimeout(resolve, 14_000, lateShow()))],
  [
    'lists the programme only where it began',
    5,
    ({ query }) => (Number(query.endTs) < Date.now() ? lateShow() : { body: { items: [] } }),
  ],
])('applies the age limit if the guide %s', async (_fact, seconds, respond) => {
  jest.setSystemTime(new Date(2026, 2, 14, 20, 30));
  watched = watchedPlayer(channels);
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  watched.responses.guide = respond;
  watched.play(channels[0]!);
  await watched.wait(seconds);
  expect(watched.player.derived.isParentalBlocked).toBe(true);
});

/** The guide's response for a match that began 50 minutes before the test, and for a film for adults after it. */
const eveningOf = (matchEnd: number, filmStart = matchEnd, matchId = 'match'): FakeResponse => ({
  body: {
    items: [
      [matchId, -50, matchEnd, 0],
      ['film', filmStart, 200, 18],
    ].map(([airingId, from, to, parentalRating]) => ({
      airingId,
      channelId: '7',
      parentalRating,
      startTimeMillis: NOW_MS + Number(from) * 60_000,
      endTimeMillis: NOW_MS + Number(to) * 60_000,
    })),
  },
});

test('a child sees the end of a match that runs over, but not the film after it', async () => {
  watched = watchedPlayer(channels);
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  const airs = () => [watched.sees(), watched.player.state.liveProgram?.id];
  watched.responses.guide = () => eveningOf(10);
  watched.play(channels[0]!);
  await watched.wait(8 * 60);
  // This time, the guide is corrected just before the planned end, and the next time only after it.
  watched.responses.guide = () => eveningOf(25);
  await watched.wait(10 * 60);
  expect(airs()).toEqual(['plays', 'match']);
  await watched.wait(8 * 60);
  expect(airs()).toEqual(['error', 'film']);
  watched.responses.guide = () => eveningOf(40);
  await watched.wait(65);
  expect(airs()).toEqual(['plays', 'match']);
  await watched.wait(15 * 60);
  expect(airs()).toEqual(['error', 'film']);
});

test.each<[string, [number, FakeResponse][], [number, string | undefined][]]>([
  [
    'is extended, and then ends earlier',
    [
      [8, eveningOf(45)],
      [12, eveningOf(15)],
    ],
    [
      [14, 'match'],
      [21, 'film'],
    ],
  ],
  ['is missing from the guide for a moment', [[8, { body: { items: [] } }]], [[12, 'film']]],
  [
    'ends on time, but the film is moved',
    [[12, eveningOf(10, 40)]],
    [
      [14, undefined],
      [42, 'film'],
    ],
  ],
  [
    'ends early, before a gap in the guide',
    [
      [0, eveningOf(45)],
      [12, eveningOf(13, 20)],
    ],
    [
      [17, undefined],
      [22, 'film'],
    ],
  ],
  [
    'ends early, and gets another id',
    [
      [0, eveningOf(45)],
      [6, eveningOf(7, 7, 'short match')],
    ],
    [[12, 'film']],
  ],
])('a child never sees the film after a match that %s', async (_what, changes, expected) => {
  watched = watchedPlayer(channels);
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  const planned = changes.find(([at]) => at === 0)?.[1] ?? eveningOf(10);
  watched.responses.guide = () => planned;
  watched.play(channels[0]!);
  const seen: [number, string | undefined][] = [];
  for (let minute = 1; minute <= 45; minute++) {
    await watched.wait(60);
    const change = changes.find(([at]) => at === minute)?.[1];
    if (change) watched.responses.guide = () => change;
    const id = watched.player.state.liveProgram?.id;
    if (expected.some(([at]) => at === minute)) seen.push([minute, id]);
    expect([id, watched.sees()]).toEqual([id, id === 'film' ? 'error' : 'plays']);
  }
  expect(seen).toEqual(expected);
});

test('the title and "start over" belong to the match again when the guide is corrected after its planned end', async () => {
  watched = watchedPlayer(channels);
  watched.responses.guide = () => eveningOf(10);
  watched.play(channels[0]!);
  await watched.wait(10.5 * 60);
  expect(watched.player.state.currentItem?.id).toBe('film');
  watched.responses.guide = () => eveningOf(30);
  await watched.wait(5 * 60);
  const { currentItem, liveProgram } = watched.player.state;
  expect([currentItem?.id, liveProgram?.id]).toEqual(['match', 'match']);
  watched.player.onStartOver();
  expect(watched.player.state.startOverFrom).toBe(NOW_MS / 1000 - 50 * 60);
});

test('a film that begins early replaces the programme before it, except for viewers who are behind live', async () => {
  for (const [minutesBack, shown] of [
    [0, 'film'],
    [20, 'match'],
  ] as const) {
    watched?.end();
    watched = watchedPlayer(channels);
    watched.responses.guide = () => eveningOf(20);
    watched.play(channels[0]!);
    await watched.wait(60);
    if (minutesBack) watched.player.onSkip(-minutesBack * 60);
    watched.responses.guide = () => eveningOf(18);
    await watched.wait(18.5 * 60);
    expect(watched.player.state.liveProgram?.id).toBe(shown);
    jest.setSystemTime(NOW_MS);
  }
});

test('viewers behind live also see the extra time of a match', async () => {
  watched = watchedPlayer(channels);
  watched.responses.guide = () => eveningOf(10);
  watched.play(channels[0]!);
  await watched.wait(60);
  watched.player.onSkip(-20 * 60);
  await watched.wait(11 * 60);
  watched.responses.guide = () => eveningOf(40);
  await watched.wait(25 * 60);
  const { liveProgram, timeshift } = watched.player.state;
  expect([liveProgram?.id, timeshift]).toEqual(['match', true]);
});

test('a viewer who has paused in extra time continues there, although the guide is only corrected after it', async () => {
  watched = watchedPlayer(channels);
  watched.responses.guide = () => eveningOf(10);
  watched.play(channels[0]!);
  await watched.wait(13 * 60);
  watched.player.onPlayPause();
  watched.responses.guide = () => eveningOf(14);
  await watched.wait(8 * 60);
  watched.player.onPlayPause();
  await watched.wait(60);
  expect(watched.player.state).toMatchObject({ timeshift: true, liveProgram: { id: 'film' } });
});

test('a child doesn’t see a film that begins early, even if another screen has loaded the change', async () => {
  watched = watchedPlayer(channels);
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  watched.responses.guide = () => eveningOf(50);
  watched.play(channels[0]!);
  await watched.wait(18 * 60);
  watched.responses.guide = () => eveningOf(20);
  watched.store.dispatch(getPrograms(Date.now(), ['7', '8']));
  await watched.wait(3 * 60);
  expect([watched.sees(), watched.player.state.liveProgram?.id]).toEqual(['error', 'film']);
});

test('the guide is loaded again a minute before the end of a programme, and five minutes after a start', async () => {
  watched = watchedPlayer(channels);
  const askedAt: number[] = [];
  watched.responses.guide = () => {
    askedAt.push(Math.floor((Date.now() - NOW_MS) / 60_000));
    return eveningOf(10);
  };
  watched.play(channels[0]!);
  await watched.wait(199.5 * 60);
  expect(askedAt).toEqual([0, 9, 15, 199]);
});

test("continues with the channel after the end of a programme if the guide can't be loaded", async () => {
  watched = watchedPlayer(channels);
  watched.play(aProgram('7', -30, 1));
  await watched.wait(100);
  expect(watched.player.derived.isLive).toBe(true);
  expect(watched.sees()).toBe('plays');
});

test('plays a trailer from its start, and saves no position for it', async () => {
  watched = watchedPlayer();
  watched.store.dispatch(setBookmarks({ bookmarks: [{ assetId: 'film', currentPosition: 600 }] }));
  const trailer = { type: 'trailer', url: 'https://a/trailer.mpd', streamId: 'trailer' } as const;
  const videoItem = { ...film, playback_urls: [...film.playback_urls!, trailer] };
  watched.play({ videoItem, playbackType: 'trailer' });
  await watched.wait(200);
  expect(watched.player.state.url).toBe(trailer.url);
  expect(watched.player.state.playerCurrentTime).toBeLessThan(201);
  watched.player.closePlayer();
  expect(watched.bookmarks).toEqual([]);
});

test.each([
  ['no response at all', () => new Promise<undefined>(() => {}), 'SLOW_INTERNET_ERROR'],
  ['no address', async () => undefined, { error: { code: -996, errorCode: 996 } }],
])('shows an error if the lookup of the address gives %s', async (_reason, playout, error) => {
  watched = watchedPlayer([aChannel('7', { psum: true, playback_urls: [] })]);
  watched.responses.playout = playout;
  watched.play(channels[0]!);
  await watched.wait(31);
  expect(watched.player.state.errorMessage).toEqual(error);
});

test('plays a channel from its known address if the lookup gets no response', async () => {
  watched = watchedPlayer([aChannel('7', { psum: true })]);
  watched.responses.playout = () => new Promise(() => {});
  watched.play(channels[0]!);
  await watched.wait(15);
  expect(watched.player.state.url).toBe('https://a/7.mpd');
  expect(watched.sees()).toBe('plays');
});

describe('a channel whose stream addresses expire', () => {
  const psum = { psum: true, daiSystem: 'YoSpace', daiStream: { url: 'https://ads/' } };
  const recording = aProgram('7', -90, -60, {
    catchup: true,
    catchupInstance: { url: 'https://a/cu.mpd', streamId: 'c' },
  });
  const programStart = new Date(NOW_MS - 120 * 60_000).toISOString();
  /** Plays for ten minutes. Then all addresses that have been looked up so far are refused. */
  async function playUntilExpiry(item: ContentMetadata, startOver = false) {
    watched = watchedPlayer([aChannel('7', psum)], [aProgram('7', -120, 60)]);
    const { lookups, responses, screen } = watched;
    const found: string[] = [];
    responses.playout = async () => {
      found.push(`https://cdn/${lookups.length}.mpd${startOver && found.length ? `?t=${programStart}` : ''}`);
      return found.at(-1);
    };
    watched.play(item);
    await watched.wait(5);
    if (startOver) watched.player.onStartOver();
    await watched.wait(10 * 60);
    for (const url of found) screen.failing.add(url);
    return lookups.length;
  }
  // The component on iOS can report the same failure twice.
  function fail() {
    for (const code of [2004, 2004]) watched.player.onError({ error: { errorCode: code } });
  }

  test.each<[string, ContentMetadata, boolean]>([
    ['a recording', recording, false],
    ['a programme that was started over', aChannel('7'), true],
  ])('%s continues at its place with a new address, which is looked up once', async (_what, item, startOver) => {
    const lookups = await playUntilExpiry(item, startOver);
    fail();
    await watched.wait(5);
    expect([watched.sees(), watched.lookups.length]).toEqual(['plays', lookups + 1]);
    expect(watched.player.state.playerCurrentTime).toBeCloseTo(10 * 60, -2);

    // The new address doesn't help, so this is another failure.
    watched.screen.failing.add(watched.player.state.url!);
    fail();
    await watched.wait(5);
    expect([watched.sees(), watched.lookups.length]).toEqual(['error', lookups + 1]);
  });

  test('a channel that was paused behind a locked screen plays when the user returns', async () => {
    const lookups = await playUntilExpiry(aChannel('7'));
    watched.player.set({ appState: 'background' });
    fail();
    await watched.wait(60);
    expect(watched.lookups.length).toBe(lookups);
    watched.player.set({ appState: 'active' });
    await watched.wait(5);
    expect([watched.sees(), watched.lookups.length]).toEqual(['plays', lookups + 1]);
  });

  test('the error appears if no new address is found, and "Try again" looks for one later', async () => {
    await playUntilExpiry(recording);
    const { playout } = watched.responses;
    watched.responses.playout = async () => undefined;
    fail();
    await watched.wait(5);
    expect(watched.sees()).toBe('error');
    watched.responses.playout = playout;
    await watched.wait(2 * 60);
    watched.player.onRetry();
    await watched.wait(5);
    expect(watched.sees()).toBe('plays');
  });
});

test('"Try again" plays a film that has failed', async () => {
  watched = watchedPlayer();
  watched.screen.failing.add('https://a/film.mpd');
  watched.play(film);
  await watched.wait(2);
  expect(watched.sees()).toBe('error');
  watched.screen.failing.clear();
  watched.player.onRetry();
  await watched.wait(3);
  expect(watched.sees()).toBe('plays');
});

test.each([
  ['plays after the session has been renewed', { body: { accessToken: 'new', refreshToken: 'new' } }, 'plays'],
  ["shows an error if the session can't be renewed", { status: 401 }, 'error'],
])('a film whose licence was refused %s', async (_end, session, seen) => {
  watched = watchedPlayer();
  watched.responses.session = session;
  watched.play(film);
  await watched.wait(3);
  watched.player.onError({ error: { errorCode: '6004_401' } });
  await watched.wait(5);
  expect(watched.sees()).toBe(seen);
});

test('a film plays on each time its session has expired, but not if the new token is refused, too', async () => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(3);
  const refuse = async () => {
    watched.player.onError({ error: { errorCode: '6004_401' } });
    await watched.wait(5);
    return watched.sees();
  };
  expect(await refuse()).toBe('error');
  watched.responses.session = { body: { accessToken: 'new', refreshToken: 'new' } };
  watched.player.onRetry();
  await watched.wait(1);
  expect(await refuse()).toBe('plays');
  await watched.wait(10 * 60);
  expect([await refuse(), await refuse()]).toEqual(['plays', 'error']);
});

test('plays a stream without ads after the one with ads has failed three times', async () => {
  const dai = { daiSystem: 'YoSpace', daiStream: { url: 'https://ads/' } };
  watched = watchedPlayer([aChannel('7', dai)], programs);
  watched.screen.failing.add('https://a/7.mpd');
  watched.play(channels[0]!);
  const seen: (string | undefined)[] = [];
  for (let step = 0; step < 8; step++) {
    await watched.wait(0.2);
    seen.push(watched.player.state.source?.headers?.retryCount);
    if (!watched.player.state.source?.headers) watched.screen.failing.clear();
  }
  await watched.wait(3);
  expect([...new Set(seen)]).toEqual(['0', '1', '2', undefined]);
  expect(watched.sees()).toBe('plays');
});

test.each<[string, Step]>([
  ['opening the stream again', (player) => player.onRetry()],
  ['moving to a receiver', (player) => player.set({ castClient: aReceiver(), isCastConnected: true })],
])('%s ends the running ad break', async (_what, step) => {
  watched = watchedPlayer(channels, programs);
  watched.play(channels[0]!);
  await watched.wait(3);
  watched.player.onAd({ type: 'breakStart', count: 2 });
  watched.player.onAd({ type: 'adStart', ad: { index: 0 } });
  step(watched.player);
  await watched.wait(3);
  expect(watched.player.state).toMatchObject({ adBreak: { isAdBreakPlaying: false }, adItem: undefined });
});

test('plays again when the connection returns, even after an error', async () => {
  watched = watchedPlayer();
  watched.play(film);
  watched.player.set({ isOnline: false });
  await watched.wait(5);
  watched.player.set({ isOnline: true });
  await watched.wait(5);
  expect(watched.sees()).toBe('plays');
});

test('plays again if the video only fails right after the connection has returned, but reports a second failure', async () => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(3);
  watched.player.set({ isOnline: false });
  await watched.wait(30);
  watched.player.set({ isOnline: true });
  await watched.wait(3);
  watched.player.onError({ error: { errorCode: 2001 } });
  await watched.wait(3);
  expect(watched.sees()).toBe('plays');
  watched.player.onError({ error: { errorCode: 2001 } });
  expect(watched.player.state.errorMessage).toEqual({ error: { errorCode: 2001 } });
});

test.each<[string, Step, Step]>([
  ['the connection was lost', (player) => player.set({ isOnline: false }), (player) => player.set({ isOnline: true })],
  [
    'it had stalled, and was opened again',
    (player) => player.set({ errorMessage: 'SLOW_INTERNET_ERROR' }),
    (player) => player.onRetry(),
  ],
])(
  'when %s, taps on the progress bar count again four seconds after the film is back',
  async (_what, fail, recover) => {
    watched = watchedPlayer();
    watched.play(film);
    await watched.wait(10);
    expect(watched.player.state.ignoresBarTaps).toBe(false);
    fail(watched.player);
    await watched.wait(10);
    expect(watched.player.state.ignoresBarTaps).toBe(true);
    recover(watched.player);
    await watched.wait(3.9);
    expect(watched.sees()).toBe('plays');
    expect(watched.player.state.ignoresBarTaps).toBe(true);
    await watched.wait(2);
    expect(watched.player.state.ignoresBarTaps).toBe(false);
  },
);

test.each([
  ['', false],
  [' right after an outage', true],
])(
  'a video that has failed behind a locked screen%s is loaded again when the user returns',
  async (_when, hasOutage) => {
    watched = watchedPlayer();
    watched.play(film);
    await watched.wait(3);
    if (hasOutage) {
      watched.player.set({ isOnline: false });
      await watched.wait(30);
      watched.player.set({ isOnline: true });
      await watched.wait(3);
    }
    watched.player.set({ appState: 'background' });
    watched.player.onError({ error: { errorCode: 2001 } });
    await watched.wait(60);
    // Android opens no stream in the background.
    expect(watched.player.state.errorMessage).toEqual({ error: { errorCode: 2001 } });
    watched.player.set({ appState: 'active' });
    await watched.wait(3);
    expect(watched.sees()).toBe('plays');
  },
);

test.each<[string, () => unknown]>([
  [
    'before it has failed behind a locked screen',
    async () => {
      watched.player.onPlayPause();
      watched.player.set({ appState: 'background' });
      watched.player.onError({ error: { errorCode: 2001 } });
      await watched.wait(60);
      watched.player.set({ appState: 'active' });
    },
  ],
  [
    'while it loads again after a failure',
    async () => {
      watched.player.onError({ error: { errorCode: 2001 } });
      watched.player.onRetry();
      await watched.wait(0.1);
      watched.player.onPlayPause();
    },
  ],
])('a film that the user pauses %s stays paused', async (_when, pause) => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(3);
  await pause();
  await watched.wait(3);
  expect(watched.sees()).toBe('paused');
});

test('plays if the user presses the play button just when the connection returns', async () => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(3);
  watched.player.set({ isOnline: false });
  watched.player.onPlayPause();
  watched.player.set({ isOnline: true });
  watched.player.onPlayPause();
  await watched.wait(3);
  expect(watched.sees()).toBe('plays');
});

test.each([
  ['a lock', { appState: 'background' }, { appState: 'active' }],
  ['a lost connection', { isOnline: false }, { isOnline: true }],
] as const)('the message of a blackout stays after %s', async (_event, begin, end) => {
  watched = watchedPlayer([aChannel('7')], [aProgram('7', -5, 60, { blackedOut: true })]);
  watched.play(aChannel('7'));
  await watched.wait(3);
  watched.player.set(begin);
  await watched.wait(10);
  watched.player.set(end);
  await watched.wait(10);
  expect(watched.player.state.errorMessage).toBe(BLACKOUT_ERROR);
});

test('continues when the list of episodes closes, even if the connection was lost while it was open', async () => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(3);
  watched.player.toggleSeasons();
  watched.player.set({ isOnline: false });
  await watched.wait(1);
  watched.player.set({ isOnline: true });
  await watched.wait(1);
  watched.player.toggleSeasons();
  await watched.wait(1);
  expect(watched.sees()).toBe('plays');
});

const episode = { ...film, type: 'episode', series_id: 's', title: 'Series' };

test('the list of episodes, which covers the controls, closes when a link opens another item', async () => {
  watched = watchedPlayer(channels, programs);
  watched.play({ videoItem: episode, seasonsData: { seasons: [{ id: 's1' }] } as never });
  await watched.wait(3);
  watched.player.toggleSeasons();
  watched.play(channels[0]!);
  await watched.wait(3);
  expect([watched.sees(), watched.player.state.showSeasons]).toEqual(['plays', false]);
});

test('dragging the slider to the end of an episode saves that position and plays the next episode', async () => {
  watched = watchedPlayer();
  watched.play(episode);
  await watched.wait(3);
  watched.player.set({ hasNextEpisode: true, nextEpisodeData: { ...otherFilm, title: undefined } });
  watched.player.onSlidingStart();
  watched.player.onSlidingComplete(1800);
  await watched.wait(3);
  expect(watched.bookmarks).toMatchObject([{ assetId: 'film', currentPosition: 1800 }]);
  expect(watched.player.state.currentItem).toMatchObject({ id: 'other', series_id: 's', title: 'Series' });
  expect(watched.sees()).toBe('plays');
});

test.each<[NextEpisodeTrigger, number, number[], boolean, true | undefined]>([
  ['chosen', 3, [], false, true],
  ['chosen', 200, [200], false, true],
  ['ranOut', 200, [200], true, true],
  ['skippedToEnd', 3, [1800], true, undefined],
])(
  'saves the position and reports how the viewer got to the next episode: %s after %s seconds',
  async (trigger, seconds, saved, isAutoplay, isBinge) => {
    watched = watchedPlayer();
    watched.play({ videoItem: episode, swrveData: { playedFrom: 'Home' } });
    await watched.wait(3);
    watched.player.set({ playerCurrentTime: seconds });
    watched.player.playNextEpisode(otherFilm, trigger);
    expect(watched.bookmarks.map(({ currentPosition }) => currentPosition)).toEqual(saved);
    expect(watched.events.filter((event) => event === 'Video End')).toHaveLength(1);
    expect(watched.player.state.isAutoplay).toBe(isAutoplay);
    expect(watched.player.derived.swrveData).toEqual({ playedFrom: 'Home', ...(isBinge && { isBingeWatching: true }) });
    watched.play(film);
    expect(watched.player.state.isAutoplay).toBe(false);
  },
);

test('a skip after a long pause starts at the picture on the screen', async () => {
  watched = watchedPlayer(channels, programs);
  watched.play(channels[0]!);
  await watched.wait(3);
  watched.player.onPlayPause();
  await watched.wait(300);
  const paused = watched.screen.position.seconds;
  watched.player.onSkip(-10);
  await watched.wait(0.99);
  expect(watched.screen.position.seconds).toBeCloseTo(paused - 10, -1);
});

test.each([
  ['the paused position is lost', () => watched.wait(3700)],
  [
    'the connection returns',
    async () => {
      watched.player.set({ isOnline: false });
      await watched.wait(5);
      watched.player.set({ isOnline: true });
    },
  ],
])('stays paused until the user returns from the background, even if %s', async (_what, happen) => {
  watched = watchedPlayer(channels, programs);
  watched.play(channels[0]!);
  await watched.wait(3);
  watched.player.onPlayPause();
  watched.player.set({ appState: 'background' });
  await happen();
  await watched.wait(3);
  expect(watched.player.state.isPaused).toBe(true);
  watched.player.set({ appState: 'active' });
  await watched.wait(3);
  expect(watched.sees()).toBe('plays');
});

test.each<[string, Partial<PlayerState>, Partial<PlayerState>]>([
  ['there is no connection', { isOnline: false }, { isOnline: true }],
  ['an iPhone shows a phone call', { appState: 'inactive' }, { appState: 'active' }],
])('stays paused while %s, even if the paused position is lost', async (_fact, trouble, end) => {
  watched = watchedPlayer(channels, [aProgram('7', -30, 120)]);
  watched.play(channels[0]!);
  await watched.wait(3);
  watched.player.set(trouble);
  watched.player.onPlayPause();
  await watched.wait(3700);
  expect(watched.player.state.isPaused).toBe(true);
  watched.player.set(end);
  await watched.wait(5);
  expect(watched.sees()).toBe('plays');
});

test('a pause whose position is lost at once still reaches the video before it ends', async () => {
  watched = watchedPlayer(channels, [aProgram('7', -120, 120)]);
  watched.play(channels[0]!);
  await watched.wait(3);
  watched.player.set({ playerCurrentTime: 0 });
  watched.player.onAudioSessionInterruption();
  await watched.wait(0.2);
  expect(watched.sees()).toBe('paused');
  await watched.wait(2);
  expect(watched.sees()).toBe('plays');
});

test('a channel that the user pauses while it opens again stays paused, and continues with one press', async () => {
  watched = watchedPlayer(channels, programs);
  watched.play(channels[0]!);
  await watched.wait(3);
  watched.player.onRetry();
  await watched.wait(0.1);
  watched.player.onPlayPause();
  await watched.wait(60);
  expect([watched.sees(), watched.player.state.timeshift]).toEqual(['paused', true]);
  const paused = watched.screen.position.seconds;
  watched.player.onPlayPause();
  await watched.wait(5);
  expect(watched.sees()).toBe('plays');
  expect(watched.screen.position.seconds).toBeCloseTo(paused, -1);
});

test('reports each film on AirPlay once, when its own video has started', async () => {
  watched = watchedPlayer();
  const reported = () => watched.attributes.filter((_, index) => watched.events[index] === 'Screencast Used');
  for (const item of [film, otherFilm]) {
    watched.play(item);
    // The previous film's video disappears, and AirPlay ends with it.
    watched.player.set({ hasAirPlay: false });
    await watched.wait(3);
    watched.player.set({ hasAirPlay: true });
  }
  expect(reported()).toMatchObject([{ asset_id: film.id }, { asset_id: otherFilm.id }]);
});

test('reports a channel as viewed only after a minute', async () => {
  watched = watchedPlayer(channels, programs);
  watched.play(channels[0]!);
  await watched.wait(40);
  watched.player.onMiniEpgPress();
  watched.store.dispatch(setPlayer({ videoItem: channels[1] }));
  await watched.wait(40);
  expect(watched.events).not.toContain('Live-TV Viewed');
  await watched.wait(30);
  expect(watched.events.filter((event) => event === 'Live-TV Viewed')).toHaveLength(1);
});

test('a channel on a receiver shows the live position, and a skip during a pause ends', async () => {
  watched = watchedPlayer(channels, programs);
  watched.play(channels[0]!);
  await watched.wait(3);
  const { playerCurrentTime: local } = watched.player.state;
  const receiver = aReceiver();
  watched.player.set({ castClient: receiver, isCastConnected: true });
  await receiver.loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE' } });
  await watched.wait(60);
  expect(watched.player.state.playerCurrentTime).toBeCloseTo(local, -1);

  watched.player.onPlayPause();
  await watched.wait(5);
  const paused = (await receiver.getStreamPosition())!;
  watched.player.onSkip(-10);
  await watched.wait(3);
  expect(await receiver.getStreamPosition()).toBeCloseTo(paused - 10, -1);
  expect(watched.player.state).toMatchObject({ isBuffering: false, seek: { isSeeking: false } });
});

test.each(['android', 'ios'] as const)(
  'on %s, a skip in live television that was already paused on a receiver starts from its picture',
  async (os) => {
    overrideOs(os);
    watched = watchedPlayer(channels, programs);
    const receiver = aReceiver();
    await receiver.loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE' } });
    await receiver.pause();
    const paused = (await receiver.getStreamPosition())!;
    await watched.wait(600);
    watched.player.set({ castClient: receiver, isCastConnected: true });
    watched.play({ ...channels[0], ignoreCast: true });
    await watched.wait(5);
    watched.player.onSkip(-10);
    await watched.wait(3);
    expect(await receiver.getStreamPosition()).toBeCloseTo(paused - 10, -1);
  },
);

async function castChannel(programs?: ContentMetadata[]) {
  watched = watchedPlayer(channels, programs);
  watched.play(channels[0]!);
  await watched.wait(3);
  const receiver = aReceiver();
  watched.player.set({ castClient: receiver, isCastConnected: true });
  await receiver.loadMedia({ mediaInfo: { contentId: '7', streamType: 'LIVE' } });
  await watched.wait(60);
  return receiver;
}

test.each<[string, number, (player: WatchedPlayer['player']) => void]>([
  ['"start over"', 60, (player) => player.onStartOver()],
  ['"to live"', 60, (player) => player.onJumpToLive()],
  ['"to live" after the end of the programme', 40 * 60, (player) => player.onJumpToLive()],
])('%s plays a paused television', async (_button, pausedFor, press) => {
  const receiver = await castChannel(programs);
  watched.player.onPlayPause();
  await watched.wait(pausedFor);
  press(watched.player);
  await watched.wait(3);
  expect(await receiver.getMediaStatus()).toMatchObject({ playerState: 'PLAYING' });
  expect(watched.player.state.isPaused).toBe(false);
});

test.each([3, 2])(
  'a television starts a programme over at its beginning, even %s s before that leaves its window',
  async (secondsLeft) => {
    const receiver = await castChannel([aProgram('7', -58.9, 60)]);
    await watched.wait(3 - secondsLeft);
    const live = (await receiver.getStreamPosition())!;
    const onAirFor = Date.now() / 1000 - watched.player.state.liveProgram!.air_time_start!;
    watched.player.onStartOver();
    expect(live - (await receiver.getStreamPosition())!).toBeCloseTo(onAirFor, -1);
  },
);

test('the picture for a television changes with each programme, without sending the channel again', async () => {
  const evening = [aProgram('7', -30, 2), aProgram('7', 2, 5), aProgram('7', 5, 9, { parental_rating: 18 })];
  await castChannel(evening);
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  const item = () => watched.store.state().player.castItem?.id;
  expect(item()).toBe('7@-30');
  await watched.wait(2 * 60);
  expect([item(), watched.cast]).toEqual(['7@2', ['7 live']]);
  await watched.wait(3 * 60);
  expect([item(), watched.cast]).toEqual([undefined, ['7 live', 'stop']]);
});

test('a skip from just before casting does not reach the television', async () => {
  watched = watchedPlayer(channels, programs);
  watched.play(channels[0]!);
  await watched.wait(3);
  const receiver = aReceiver();
  const seek = jest.spyOn(receiver, 'seek');
  watched.player.onSkip(-10);
  watched.player.set({ castClient: receiver, isCastConnected: true });
  await watched.wait(5);
  expect(seek).not.toHaveBeenCalled();
});

test('a television that an iPhone controls still counts as live when the guide has a gap', async () => {
  overrideOs('ios');
  await castChannel([aProgram('7', -30, 3)]);
  await watched.wait(5 * 60);
  expect(watched.player.state).toMatchObject({ currentItem: { id: '7' }, timeshift: false });
});

test('dragging the slider to its end keeps a television live, even if no programme is known', async () => {
  const receiver = await castChannel();
  const live = (await receiver.getStreamPosition())!;
  watched.player.onSlidingStart();
  watched.player.onSlidingComplete(watched.player.state.maxSliderValue!);
  await watched.wait(3);
  expect(await receiver.getStreamPosition()).toBeCloseTo(live, -1);
});

test('a television that plays from the start of its live window still continues live at the end of the programme', async () => {
  const receiver = await castChannel([aProgram('7', -90, 5), aProgram('7', 5, 20), aProgram('7', 20, 200)]);
  const secondsBehindLive = async () => Date.now() / 1000 - (await receiver.getStreamPosition())!;
  const atFirst = await secondsBehindLive();
  watched.player.onSlidingStart();
  watched.player.onSlidingComplete(0);
  await watched.wait(50 * 60);
  expect(watched.player.state).toMatchObject({ currentItem: { id: '7@-90' }, timeshift: true });
  await watched.wait(20 * 60);
  expect(watched.player.state.currentItem?.id).toBe('7@20');
  expect(await secondsBehindLive()).toBeCloseTo(atFirst, -1);
});

test('a television whose channel another phone changes gets the new age limit, even if the guide fails at first', async () => {
  const receiver = await castChannel();
  watched.store.dispatch(setActiveProfile({ id: 'p', parentalLevel: 12 } as never));
  watched.responses.guide = () => guideOf('7', 0);
  await watched.wait(20);
  expect(watched.player.state.liveProgram?.id).toBe('on 7');

  watched.responses.guide = () => ({ status: 500 });
  await receiver.loadMedia({ mediaInfo: { contentId: '8', streamType: 'LIVE', customData: { channelId: '8' } } });
  watched.store.dispatch(setPlayer({ videoItem: { ...channels[1]!, ignoreCast: true }, nowNextItem: channels[1]! }));
  await watched.wait(5);
  watched.responses.guide = () => guideOf('8', 18);
  await watched.wait(20);
  expect(watched.player.derived.isParentalBlocked).toBe(true);
});

test('notices that another phone has sent a film while the receiver was still loading this one', async () => {
  watched = watchedPlayer();
  watched.play(film);
  await watched.wait(3);
  const receiver = simulatedReceiver(() => new Promise(() => {}));
  watched.player.set({ castClient: receiver, isCastConnected: true });
  for (const id of ['film', 'other']) {
    void receiver.loadMedia({ mediaInfo: { contentId: id, customData: { assetId: id, deviceId: `phone of ${id}` } } });
    await watched.wait(1);
  }
  await watched.wait(3);
  expect(watched.cast).toContain('other sender');
});

type Step = (player: WatchedPlayer['player']) => void;
const zapTo =
  (item: ContentMetadata): Step =>
  (player) => {
    player.onMiniEpgPress();
    player.ports.store.dispatch(setPlayer({ videoItem: item }));
  };
const steps: Record<string, Step> = {
  pause: (player) => player.onPlayPause(),
  pauseKey: (player) => player.onAudioSessionInterruption(),
  playKey: (player) => player.onResume(),
  forward: (player) => player.onSkip(10),
  back: (player) => player.onSkip(-10),
  drag(player) {
    player.onSlidingStart();
    player.onSlidingValueChanged(player.state.playerCurrentTime / 2);
    setTimeout(() => player.onSlidingComplete(player.state.playerCurrentTime / 2), 700);
  },
  startOver: (player) => player.onStartOver(),
  jumpToLive: (player) => player.onJumpToLive(),
  seven: zapTo(channels[0]!),
  eight: zapTo(channels[1]!),
  recording: zapTo(
    aProgram('7', -90, -60, { catchup: true, catchupInstance: { url: 'https://a/cu?t=1', streamId: 'c' } }),
  ),
  film: zapTo(film),
  offline: (player) => player.set({ isOnline: false }),
  online: (player) => player.set({ isOnline: true }),
  background: (player) => player.set({ appState: 'background' }),
  foreground: (player) => player.set({ appState: 'active' }),
  cast: (player) => player.set({ castClient: aReceiver(), isCastConnected: true }),
  uncast: (player) => player.set({ castClient: undefined, isCastConnected: false }),
  retry: (player) => player.onRetry(),
  seasons: (player) => player.toggleSeasons(),
  slow: (player) => player.onBandwidth(100_000),
  fast: (player) => player.onBandwidth(5_000_000),
  fails: (player) => player.onError({ error: { errorCode: 1002 } }),
};

/** Returns random steps with pauses. The same `seed` always gives the same steps. */
function order(seed: number, length: number): [string, number][] {
  let state = seed * 2_654_435_761;
  const draw = (below: number) => {
    state = (Math.imul(state ^ (state >>> 15), 2_246_822_519) + 0x9e3779b9) >>> 0;
    return state % below;
  };
  const names = Object.keys(steps);
  return Array.from({ length }, () => [names[draw(names.length)]!, [0, 0.05, 0.4, 1.5, 5][draw(5)]!]);
}

test('after any order of events, the viewer sees a picture or an error message', async () => {
  const stuck: string[] = [];
  for (let seed = 1; seed <= 200; seed++) {
    watched?.end();
    watched = watchedPlayer(channels, programs);
    watched.play(seed % 2 ? channels[0]! : film);
    const happened = order(seed, 8);
    for (const [name, pause] of happened) {
      steps[name]!(watched.player);
      await watched.wait(pause);
    }
    for (const calm of ['online', 'foreground', 'uncast', 'fast']) steps[calm]!(watched.player);
    await watched.wait(20);
    const before = watched.screen.position.seconds;
    await watched.wait(20);
    const seen = watched.sees();
    const isStopped = seen === 'plays' && !watched.player.derived.isLive && watched.screen.position.seconds === before;
    if (isStopped || ['spinner', 'stands still'].includes(seen)) {
      stuck.push(`${seed} ${seen}: ${happened.map(([name, pause]) => `${name} ${pause}`).join(', ')}`);
    }
  }
  expect(stuck).toEqual([]);
});
