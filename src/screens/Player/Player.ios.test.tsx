import { screen } from '@testing-library/react-native';
import {
  loaded,
  type NativeEvent,
  nativeVideo,
  pipStatus,
  progress,
  rate,
} from 'src/platform/video/testing/nativeVideo';
import { VIDEO_QUALITIES } from 'src/services/locale/videoQualities';
import type { FakeResponse } from 'src/store/testing/startStore';
import { setVideoQuality } from 'src/store/user/actions';
import {
  channelOfLateShow,
  channelWithAds,
  episode,
  film,
  type PlayerOnPhone,
  playerOnPhone,
} from './testing/playerOnPhone';

const KEY = 'skd://key';

/**
 * Requests a licence like iOS's video component. The component only calls JavaScript if it knows a licence server. If
 * it gets no licence, it reports an error.
 */
async function requestLicense(player: PlayerOnPhone) {
  await player.emit(['onVideoLoadStart']);
  const licenseUrl = nativeVideo.view()?.props.src.drm.licenseServer;
  if (!licenseUrl) return player.emit(['onVideoError', { error: { code: 1001 } }]);
  await player.emit(['onGetLicense', { spcBase64: 'spc', contentId: 'key', licenseUrl, loadedLicenseUrl: KEY }]);
  const [[command, license] = []] = nativeVideo.takeCommands();
  if (command === 'noLicense') await player.emit(['onVideoError', { error: { code: 1000 } }]);
  return command === 'license' ? license : undefined;
}

const responses = (...statuses: number[]): FakeResponse[] =>
  statuses.map((status) => ({ status, body: status === 200 ? { license: 'granted' } : {} }));

test.each<[string, FakeResponse[], string | undefined, string]>([
  ['granted', responses(200), 'granted', 'pause button'],
  ['granted to a renewed session', responses(401, 200), 'granted', 'pause button'],
  ['refused to the renewed session, too', responses(401, 401), undefined, 'PN33'],
  ['refused because the user has no right to the film', responses(403), undefined, 'PN34'],
  ['not available', responses(500, 500, 500, 500), undefined, 'PG01'],
  ['missing from every response', Array(4).fill({ body: {} }), undefined, 'PG01'],
])('opens a protected stream whose licence is %s', async (_fact, licenses, handedOver, shown) => {
  const player = await playerOnPhone(film, licenses);
  expect(await requestLicense(player)).toBe(handedOver);
  await player.emit(loaded());
  expect(player.shows()).toBe(shown);
});

test('plays an unprotected stream on the Simulator, which supports no licences', async () => {
  const player = await playerOnPhone(film);
  await player.emit(['onVideoLoadStart'], ['onVideoError', { error: { code: 1015, domain: 'RCTVideo' } }]);
  await player.emit(loaded());
  expect(player.shows()).toBe('pause button');
});

test("the ad service's data about the user is not sent to the stream's host", async () => {
  await playerOnPhone(channelWithAds);
  expect(nativeVideo.view()?.props.src).toMatchObject({ uri: 'https://a/ads.mpd', type: 'm3u8', requestHeaders: [] });
});

/**
 * Presses a skip button, and returns the event with which the video would report the end of the seek. The test sends
 * that event to the player itself. During a seek, iOS's video component pauses, and for a seek to the current position
 * it sends no event: the tests below imitate both.
 */
async function beginSeek(player: PlayerOnPhone, button: string) {
  await player.press(button);
  await player.wait(1);
  const [[, seekTime] = []] = nativeVideo.takeCommands();
  return { seekTime, currentTime: seekTime };
}

describe('the play and pause button after the video has stopped', () => {
  test.each<[string, (player: PlayerOnPhone) => Promise<void>, string]>([
    ['because headphones were unplugged', (player) => player.emit(rate(0)), 'play button'],
    [
      'for a call',
      async (player) => {
        await player.setAppState('inactive');
        await player.emit(rate(0));
      },
      'play button',
    ],
    [
      'on AirPlay, while the receiver waits for data',
      (player) => player.emit(['onVideoExternalPlaybackChange', { isExternalPlaybackActive: true }], rate(0)),
      'pause button',
    ],
    [
      'during a slow seek',
      async (player) => {
        const seek = await beginSeek(player, 'player_skip_fwd');
        await player.emit(rate(0));
        await player.wait(5);
        expect(nativeVideo.view()?.props.paused).toBe(false);
        await player.emit(rate(1), ['onVideoSeek', seek]);
      },
      'pause button',
    ],
    [
      'for a pause that the user ended at once',
      async (player) => {
        await player.press('player_pause_button');
        await player.press('player_play_button');
        await player.emit(rate(0));
        expect(nativeVideo.view()?.props.paused).toBe(false);
        await player.emit(rate(1));
      },
      'pause button',
    ],
    [
      'because the phone was locked',
      async (player) => {
        await player.setAppState('inactive');
        await player.emit(rate(0));
        await player.setAppState('background');
        await player.wait(60);
        await player.setAppState('active');
      },
      'pause button',
    ],
  ])('%s', async (_fact, stop, shown) => {
    const player = await playerOnPhone(film);
    await player.playTo(300);
    await stop(player);
    await player.wait(1);
    expect(player.shows()).toBe(shown);
    if (shown === 'play button') expect(player.savedPositions()).toEqual([300]);
  });
});

test.each<[string, (player: PlayerOnPhone) => Promise<void>, unknown[], unknown[], string]>([
  ['falls silent', async () => {}, [['setPaused', true]], [['setPaused', false]], 'pause button'],
  ['stays paused', (player) => player.press('player_pause_button'), [], [], 'play button'],
  [
    'plays on if a television shows it',
    (player) => player.emit(['onVideoExternalPlaybackChange', { isExternalPlaybackActive: true }]),
    [],
    [],
    'pause button',
  ],
])('a film on a phone that is locked %s', async (_fact, prepare, onLock, onReturn, shown) => {
  const player = await playerOnPhone(film);
  await player.playTo(300);
  await prepare(player);
  nativeVideo.takeCommands();
  await player.setAppState('inactive');
  await player.setAppState('background');
  await player.wait(2);
  expect(nativeVideo.takeCommands()).toEqual(onLock);
  await player.setAppState('active');
  expect([nativeVideo.takeCommands(), player.shows()]).toEqual([onReturn, shown]);
});

test('a seek to the current position ends', async () => {
  const player = await playerOnPhone(film);
  await player.playTo(300);
  await player.press('player_pause_button');
  await player.emit(rate(0));
  await player.press('player_skip_fwd');
  const seek = await beginSeek(player, 'player_skip_bwd');
  expect(seek.seekTime).toBeCloseTo(300, 0);
  if (seek.seekTime !== 300) await player.emit(['onVideoSeek', seek]);
  await player.wait(60);
  expect(player.shows()).toBe('play button');
});

test('the bitrate of a low quality does not count as a slow connection', async () => {
  const player = await playerOnPhone(film);
  await player.playTo(300);
  await player.emit(['onVideoBandwidthUpdate', { bitrate: 100_000 }], ['onVideoBuffer', { isBuffering: true }]);
  await player.wait(20);
  expect(player.shows()).not.toBe('PN14');
});

test('the chosen quality limits the bitrate on mobile data, but not on Wi-Fi', async () => {
  const player = await playerOnPhone(film);
  await player.dispatch(setVideoQuality(VIDEO_QUALITIES[1]));
  await player.setConnected(true, 'wifi');
  expect(nativeVideo.view()?.props.maxBitRate).toBe(0);
  await player.setConnected(true, 'cellular');
  expect(nativeVideo.view()?.props.maxBitRate).toBe(VIDEO_QUALITIES[1].numericValue);
});

test('a video that a lost connection has paused resumes when the connection returns', async () => {
  const player = await playerOnPhone(film);
  await player.playTo(300);
  await player.setConnected(false);
  await player.emit(rate(0));
  await player.wait(4);
  expect(player.shows()).toBe('PN11');
  await player.setConnected(true);
  await player.wait(1);
  expect(player.shows()).toBe('pause button');
});

test('a channel that was paused during a whole programme continues with the programme that is on air', async () => {
  const player = await playerOnPhone(channelOfLateShow);
  const edgeAtStart = 3600 - Date.now() / 1000;
  await player.playTo(3600);
  await player.press('player_pause_button');
  await player.wait(5 * 60);
  nativeVideo.takeCommands();
  await player.press('player_play_button');
  await player.emit(progress(3661));
  const [[command, position] = []] = nativeVideo.takeCommands();
  expect([command, Number(position) - edgeAtStart]).toEqual(['seek', expect.closeTo(Date.now() / 1000, 0)]);
  await player.emit(['onVideoSeek', { seekTime: position, currentTime: position }]);
  await player.tapRight();
  await player.wait(1);
  expect([player.shows(), screen.queryAllByText('From 4').length]).toEqual(['pause button', 1]);
});

describe('the picture-in-picture window', () => {
  async function playInPip(item = film) {
    const player = await playerOnPhone(item);
    await player.playTo(300);
    await player.setAppState('inactive');
    await player.setAppState('background');
    await player.emit(pipStatus(true));
    return player;
  }

  test('plays on while the user is in another app', async () => {
    const player = await playInPip();
    nativeVideo.takeCommands();
    await player.wait(3);
    expect(nativeVideo.takeCommands()).toEqual([]);
  });

  test('closes the player when the user closes the window', async () => {
    const player = await playInPip();
    await player.emit(rate(0), pipStatus(false));
    expect(player.shows()).toBe('no player');
    expect(player.requestsTo('/stop')).toHaveLength(1);
  });

  test('returns to the player, even if iOS reports it before the app is in front', async () => {
    const player = await playInPip();
    await player.emit(['onRestoreUserInterfaceForPictureInPictureStop']);
    await player.emit(pipStatus(false));
    await player.setAppState('active');
    expect(player.shows()).toBe('pause button');
  });

  test('closes when the user opens the app by its icon, where the controls work as always', async () => {
    const player = await playInPip();
    nativeVideo.takeCommands();
    await player.setAppState('active');
    expect(nativeVideo.takeCommands()).toEqual([['exitWindow']]);
    expect(player.shows()).toBe('pause button');
    await player.emit(pipStatus(false));
    expect([player.shows(), nativeVideo.view()?.props.paused]).toEqual(['pause button', false]);
    await player.press('player_pause_button');
    await player.emit(rate(0));
    await player.setAppState('inactive');
    await player.setAppState('background');
    await player.setAppState('active');
    expect(nativeVideo.view()?.props.paused).toBe(true);
    await player.press('player_close');
    expect(player.shows()).toBe('no player');
  });

  test('closes again if the user is back before it has opened', async () => {
    const player = await playerOnPhone(film);
    await player.playTo(300);
    await player.setAppState('background');
    await player.setAppState('active');
    nativeVideo.takeCommands();
    await player.emit(pipStatus(true));
    expect(nativeVideo.takeCommands()).toEqual([['exitWindow']]);
  });

  test("ends the stream's session with its pause button, and begins a new one with its play button", async () => {
    const player = await playInPip();
    await player.emit(rate(0));
    await player.wait(1);
    expect([nativeVideo.view()?.props.paused, player.requestsTo('/stop').length]).toEqual([true, 1]);
    await player.emit(rate(1));
    expect([nativeVideo.view()?.props.paused, player.requestsTo('/streaming').length]).toEqual([false, 2]);
  });

  test.each<[string, NativeEvent[], string, number]>([
    ['has ended', [], 'no player', 1],
    ['has ended and was wound back', [rate(1), progress(1700)], 'pause button', 2],
  ])('returns to the app after the film %s', async (_fact, events, shown, sessions) => {
    const player = await playInPip();
    await player.emit(progress(1800), ['onVideoEnd'], rate(0));
    await player.wait(1);
    expect(player.requestsTo('/stop')).toHaveLength(1);
    await player.emit(...events);
    await player.emit(['onRestoreUserInterfaceForPictureInPictureStop'], pipStatus(false));
    await player.setAppState('active');
    await player.wait(1);
    expect([player.shows(), player.requestsTo('/streaming').length]).toEqual([shown, sessions]);
  });

  test('isn’t disturbed by the offer of the next episode, and neither are the controls in the app', async () => {
    const player = await playerOnPhone(episode);
    await player.playTo(300);
    await player.emit(progress(1795));
    expect(nativeVideo.view()?.props.selectedTextTrack.type).not.toBe('disabled');
    expect(player.shows()).toBe('no controls');
    await player.emit(pipStatus(true));
    expect(player.shows()).toBe('pause button');
    expect(nativeVideo.view()?.props.selectedTextTrack.type).not.toBe('disabled');
  });

  test('closes at the end of an episode, and the next one waits in the app', async () => {
    const player = await playInPip(episode);
    await player.emit(progress(1795));
    await player.emit(progress(1799));
    await player.playTo(0);
    expect(nativeVideo.view()?.props.src.uri).toBe('https://a/second.mpd');
    expect(nativeVideo.view()?.props.paused).toBe(true);
    await player.setAppState('active');
    expect(player.shows()).toBe('pause button');
  });

  test('closes when the stream fails, which then opens again and waits in the app', async () => {
    const player = await playInPip();
    const inWindow = nativeVideo.view()?.tag;
    await player.emit(['onVideoError', { error: { code: -1005 } }], rate(0));
    await player.setConnected(false);
    await player.wait(4);
    await player.setConnected(true);
    await player.wait(1);
    expect(nativeVideo.view()?.tag).not.toBe(inWindow);
    await player.emit(['onVideoLoadStart'], loaded(300));
    expect(nativeVideo.view()?.props.paused).toBe(true);
    await player.setAppState('active');
    expect([player.shows(), nativeVideo.view()?.props.paused]).toEqual(['pause button', false]);
  });

  test('closes when a blocked programme begins, and the user can close the player in the app', async () => {
    const player = await playInPip(channelOfLateShow);
    await player.wait(70);
    await player.emit(progress(370));
    expect(nativeVideo.view()).toBeUndefined();
    await player.setAppState('active');
    expect(player.shows()).toBe('close button');
  });
});
