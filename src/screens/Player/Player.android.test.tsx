import { screen } from '@testing-library/react-native';
import {
  loaded,
  type NativeEvent,
  nativeVideo,
  pipStatus,
  progress,
  rate,
} from 'src/platform/video/testing/nativeVideo';
import { showPlayerSetItem } from 'src/store/player/actions';
import { setActiveProfile } from 'src/store/profiles/actions';
import { setAudioLanguage } from 'src/store/user/actions';
import {
  channelOfLateShow,
  channelWithAds,
  channelWithGap,
  episode,
  film,
  HEARTBEAT_SECONDS,
  type PlayerOnPhone,
  playerOnPhone,
} from './testing/playerOnPhone';

const nativeProps = () => nativeVideo.view()?.props;

const pause = (player: PlayerOnPhone) => player.emit(rate(0), ['onReadyForDisplay']);
const play = (player: PlayerOnPhone) => player.emit(rate(1), ['onReadyForDisplay']);

/**
 * Refuses the licence with this HTTP status. The video component tries once more by itself before it reports the error.
 */
async function refuseLicense(player: PlayerOnPhone, status: number) {
  await player.emit(['onVideoLoadStart']);
  await player.emit(rate(0), ['onVideoLoadStart']);
  const errorStackTrace = `ExoPlaybackException: Source error\nCaused by: InvalidResponseCodeException: Response code: ${status}\n`;
  await player.emit(['onVideoError', { error: { errorCode: '26004', errorStackTrace } }], rate(0));
}

test.each([
  [[401, 401], 'PN33', 'Bearer fresh'],
  [[403], 'PN34', 'Bearer access'],
  [[500], 'PN32', 'Bearer access'],
])('a licence that is refused with %j leads to the error %s', async (statuses, shown, lastToken) => {
  const player = await playerOnPhone(film);
  for (const status of statuses) await refuseLicense(player, status);
  expect(player.shows()).toBe(shown);
  expect(nativeProps()?.src.drm.headers).toEqual([{ key: 'Authorization', value: lastToken }]);
});

describe('a video that the component opens again by itself, and always plays, because its licence has failed', () => {
  const openAgain = async (player: PlayerOnPhone) => {
    nativeVideo.takeCommands();
    await player.emit(rate(0), ['onVideoLoadStart']);
    await player.emit(['onReadyForDisplay'], loaded(300), rate(1), ['onReadyForDisplay']);
    return nativeVideo.takeCommands().filter(([name]) => name === 'setPaused');
  };

  test('stays paused', async () => {
    const player = await playerOnPhone(film);
    await player.playTo(300);
    expect(await openAgain(player)).toEqual([]);
    await player.press('player_pause_button');
    await pause(player);
    expect(await openAgain(player)).toEqual([['setPaused', true]]);
    expect(player.shows()).toBe('play button');
  });

  test('is silent behind a locked screen, and continues when the user returns', async () => {
    const player = await playerOnPhone(film);
    await player.playTo(300);
    await player.setAppState('background');
    await pause(player);
    expect(await openAgain(player)).toEqual([['setPaused', true]]);
    await pause(player);
    await player.setAppState('active');
    expect([player.shows(), nativeVideo.takeCommands()]).toEqual(['pause button', [['setPaused', false]]]);
  });
});

test("the ad service's data about the user is not sent to the stream's host", async () => {
  await playerOnPhone(channelWithAds);
  expect(nativeProps()?.src).toMatchObject({ uri: 'https://a/ads.mpd', type: 'mpd', requestHeaders: [] });
});

test('a channel without the chosen audio language plays its own, and the next channel the chosen one again', async () => {
  const player = await playerOnPhone(film);
  await player.dispatch(setAudioLanguage('en'));
  await player.playTo(300, ['sv', 'en']);
  expect(nativeProps()?.selectedAudioTrack).toEqual({ type: 'index', value: '1' });

  await player.dispatch(showPlayerSetItem({ videoItem: channelWithAds }));
  expect(nativeProps()?.selectedAudioTrack).toBeUndefined();
  await player.playTo(300, ['sv']);
  expect(nativeProps()?.selectedAudioTrack).toEqual({ type: 'index', value: '0' });

  await player.dispatch(showPlayerSetItem({ videoItem: channelOfLateShow }));
  await player.playTo(300, ['sv', 'da', 'en']);
  expect(nativeProps()?.selectedAudioTrack).toEqual({ type: 'index', value: '2' });
});

test('a film whose first sound is Dolby plays the other sound of that language', async () => {
  const player = await playerOnPhone(film);
  // The video component selects the first track for any selection that it doesn't know, also for "system".
  expect(nativeProps()?.selectedAudioTrack).toBeUndefined();
  const [name, load] = loaded();
  const audioTracks = ['audio/eac3', 'audio/mp4a-latm'].map((type, index) => ({ index, language: 'no', type }));
  await player.emit(['onVideoLoadStart'], [name, { ...load, audioTracks }]);
  await player.wait(1);
  expect(nativeProps()?.selectedAudioTrack).toEqual({ type: 'index', value: '1' });
});

test('a channel whose programme is not known has no title and no remaining time, which would run below 0', async () => {
  const player = await playerOnPhone(channelWithGap);
  await player.playTo(3600);
  await player.wait(1);
  expect(screen.getByTestId('player_title')).toHaveTextContent('No information');
  expect([screen.queryAllByText('LIVE').length, screen.queryByTestId('player_end_time')]).toEqual([1, null]);
});

/** Android refuses the sound during a call. The video component then doesn't start, and sends no event about it. */
test('a film that is opened during a phone call waits for one press of the play button', async () => {
  const player = await playerOnPhone(film);
  await player.emit(['onVideoLoadStart']);
  await player.emit(rate(0), ['onReadyForDisplay'], loaded());
  await player.wait(3);
  expect(player.shows()).toBe('play button');
  // The call hasn't ended yet.
  await player.press('player_play_button');
  await player.wait(3);
  expect(player.shows()).toBe('play button');

  await player.press('player_play_button');
  expect(nativeProps()?.paused).toBe(false);
  await play(player);
  // The video buffers, and later Android pauses it in the background. Neither is a refusal.
  await player.emit(rate(0), ['onVideoBuffer', { isBuffering: true }]);
  await player.wait(5);
  await play(player);
  await player.setAppState('background');
  await pause(player);
  await player.wait(60);
  await player.setAppState('active');
  await play(player);
  await player.wait(3);
  expect(nativeProps()?.paused).toBe(false);
});

test('a double tap on a channel that still loads does not skip', async () => {
  const player = await playerOnPhone(channelWithAds);
  await player.playTo(3600);
  // The controls disappear.
  await player.wait(5);
  await player.dispatch(showPlayerSetItem({ videoItem: channelOfLateShow }));
  await player.emit(['onVideoLoadStart']);
  await player.tapRight();
  await player.wait(0.3);
  await player.tapRight();
  await player.emit(['onReadyForDisplay'], loaded(3600));
  await player.wait(2);
  expect(nativeVideo.takeCommands()).toEqual([]);
});

describe('live television, which Android plays some seconds before the end of the stream,', () => {
  const at = { currentTime: 3570, playableDuration: 3580, seekableDuration: 3600 };
  async function watchLive() {
    const player = await playerOnPhone(channelOfLateShow);
    await player.dispatch(setActiveProfile({ id: 'adult', name: 'Adult', parentalLevel: 18 }));
    await player.emit(['onVideoLoadStart']);
    await player.emit(['onReadyForDisplay'], ['onVideoLoad', { ...loaded()[1], ...at, duration: 3600 }]);
    await player.emit(rate(1), ['onReadyForDisplay'], ['onVideoProgress', at]);
    return player;
  }

  test('just continues when the next programme begins, without a jump over the end of the last one', async () => {
    const player = await watchLive();
    for (let second = 0; second < 70; second++) {
      await player.wait(1);
      await player.emit(['onVideoProgress', at]);
    }
    await player.tapRight();
    await player.wait(1);
    expect([screen.queryAllByText('From 1').length, nativeVideo.takeCommands()]).toEqual([1, []]);
  });

  test('stays as far behind when the component opens the stream again by itself, at its old position', async () => {
    const player = await watchLive();
    const behind = { ...at, currentTime: 2970 };
    await player.emit(['onVideoProgress', behind]);
    await player.wait(1);
    await player.emit(rate(0), ['onVideoLoadStart']);
    await player.emit(['onReadyForDisplay'], ['onVideoLoad', { ...loaded()[1], ...behind, duration: 3600 }]);
    const [command, position] = nativeVideo.takeCommands().at(-1) ?? [];
    expect(command).toBe('seek');
    expect(position).toBeCloseTo(2970, -1);
  });

  test('jumps to now if the phone has slept during a whole programme', async () => {
    const player = await watchLive();
    player.passTime(5 * 60);
    // The video component doesn't know yet that the stream has moved on.
    await player.emit(['onVideoProgress', { ...at, currentTime: 3571 }]);
    expect(nativeVideo.takeCommands()).toEqual([['seek', 3600, 0]]);
  });
});

test('a channel that is paused behind a locked screen sends no heartbeat', async () => {
  const player = await playerOnPhone(channelWithAds);
  await player.playTo(300);
  await player.setAppState('background');
  await pause(player);
  // The stream's window moves on while the video is paused, and the component reports this as progress.
  for (let half = 1; half <= 4; half++) {
    player.passTime(HEARTBEAT_SECONDS / 2);
    await player.emit(progress(300 - half * 30));
  }
  expect(player.requestsTo('/streaming')).toHaveLength(1);
});

test('a film may continue in the picture-in-picture window, except while it is paused', async () => {
  const player = await playerOnPhone(film);
  const mayContinue = () => nativeProps()?.enterPictureInPictureOnLeave;
  await player.playTo(300);
  await player.press('player_startover_button');
  expect(mayContinue()).toBe(true);
  await player.playTo(10);
  await player.press('player_pause_button');
  expect(mayContinue()).toBe(false);
  await player.dispatch(showPlayerSetItem({ videoItem: channelWithAds }));
  expect(mayContinue()).toBe(true);
});

describe('a stream that the age limit blocks', () => {
  /** How many reports and ends of sessions the back end has received. */
  const reports = (player: PlayerOnPhone) => ['/streaming', '/stop'].map((path) => player.requestsTo(path).length);
  const setLimit = (player: PlayerOnPhone, parentalLevel: number) =>
    player.dispatch(setActiveProfile({ id: 'teen', name: 'Teen', parentalLevel }));

  test('ends its session, and continues at its position in a new one when the limit is raised', async () => {
    const player = await playerOnPhone({ ...film, parental_rating: 12 });
    await player.playTo(300);
    await setLimit(player, 7);
    await player.wait(3 * HEARTBEAT_SECONDS);
    expect(reports(player)).toEqual([1, 1]);

    await setLimit(player, 12);
    await player.emit(['onVideoLoadStart']);
    expect(nativeVideo.takeCommands()).toEqual([['seek', 300, 0]]);
    await player.playTo(300);
    expect([player.shows(), reports(player)]).toEqual(['pause button', [2, 1]]);
  });

  test('is reported again when the next programme on the channel begins', async () => {
    const player = await playerOnPhone(channelOfLateShow);
    await player.playTo(300);
    await player.wait(70);
    await player.emit(progress(300.1));
    const beforeLateShow = reports(player)[0]!;
    await player.wait(2 * HEARTBEAT_SECONDS);
    expect(reports(player)).toEqual([beforeLateShow, 1]);
    await player.wait(90);
    await player.playTo(300);
    expect(reports(player)).toEqual([beforeLateShow + 1, 1]);
  });
});

describe('the picture-in-picture window, while Android runs no timers and renders no changes', () => {
  async function playInPip(item = film) {
    const player = await playerOnPhone(item);
    await player.playTo(300);
    nativeVideo.holdChanges(true);
    await player.setAppState('background');
    await player.emit(pipStatus(true));
    expect(player.shows()).toBe('no controls');
    nativeVideo.takeCommands();
    return player;
  }

  async function comeToFront(player: PlayerOnPhone, afterSeconds: number) {
    // Android now runs the timers that were due while the app was paused.
    await player.wait(afterSeconds);
    nativeVideo.holdChanges(false);
    await player.setAppState('active');
  }

  test('closes the player when the user closes the window', async () => {
    const player = await playInPip();
    await player.emit(pipStatus(false));
    await pause(player);
    expect(player.shows()).toBe('no player');
    expect(player.requestsTo('/stop')).toHaveLength(1);
  });

  test("removes the player's screen at once, before a link can open another one", async () => {
    const player = await playInPip();
    await player.emit(pipStatus(false));
    await pause(player);
    expect(player.timesGoneBack()).toBe(1);
    await comeToFront(player, 60);
    expect(player.timesGoneBack()).toBe(1);
  });

  test('does not remove the page of a link if the user has closed the window during a pause', async () => {
    const player = await playInPip();
    await pause(player);
    await player.emit(pipStatus(false));
    player.leadAway();
    await comeToFront(player, 60);
    expect([player.shows(), player.timesGoneBack()]).toEqual(['no player', 0]);
  });

  test.each([
    ['has returned to the app playing', false, 0.2, 'pause button'],
    ['has returned to the app paused', true, 0.2, 'play button'],
    ['was closed during a pause', true, 60, 'no player'],
  ])('%s, which the app recognises by the time until it is in front', async (_fact, isPaused, afterSeconds, shown) => {
    const player = await playInPip();
    if (isPaused) await pause(player);
    await player.emit(pipStatus(false));
    await comeToFront(player, afterSeconds);
    expect(player.shows()).toBe(shown);
  });

  test('reports when its button pauses and resumes the video, but not when the video buffers', async () => {
    const player = await playInPip();
    const reports = () => ['/streaming', '/stop'].map((path) => player.requestsTo(path).length);
    await player.emit(rate(0), ['onVideoBuffer', { isBuffering: true }]);
    await play(player);
    expect(reports()).toEqual([1, 0]);
    await player.emit(progress(310));
    await pause(player);
    expect([reports(), player.savedPositions().at(-1)]).toEqual([[1, 1], 310]);
    await play(player);
    expect(reports()).toEqual([2, 1]);
  });

  test.each<[string, NativeEvent[]]>([
    ['unplugged headphones', [['onVideoAudioBecomingNoisy']]],
    ["another app's sound", [['onAudioFocusChanged', { hasAudioFocus: false }], rate(0), ['onReadyForDisplay']]],
  ])('pauses for %s', async (_cause, events) => {
    const player = await playInPip();
    await player.emit(...events);
    await pause(player);
    expect(nativeVideo.takeCommands()).toEqual([['setPaused', true]]);
  });

  test("continues to send the stream's heartbeat", async () => {
    const player = await playInPip();
    for (let half = 1; half <= 4; half++) {
      player.passTime(HEARTBEAT_SECONDS / 2);
      await player.emit(progress(300 + half * 30));
    }
    expect(player.requestsTo('/streaming')).toHaveLength(3);
  });

  test('saves the position every five minutes, with one request', async () => {
    const player = await playInPip();
    const before = player.requestsTo('/bookmark').length;
    const playFrom = (start: number) =>
      player.emit(...Array.from({ length: 300 }, (_, second) => progress(start + second)));
    await playFrom(301);
    await playFrom(601);
    expect(player.savedPositions().slice(before)).toEqual([599, 899]);
    expect(player.requestsTo('/bookmark').slice(before)).toHaveLength(2);
  });

  const LEAVING = [['setPaused', true], ['exitWindow']];

  test('closes when the connection is lost, and the app plays the video in a new view', async () => {
    const player = await playInPip();
    const inWindow = nativeVideo.view()?.tag;
    await player.setConnected(false);
    expect(nativeVideo.takeCommands()).toEqual(LEAVING);
    await player.emit(pipStatus(false));
    await pause(player);
    await player.setConnected(true);
    await comeToFront(player, 60);
    expect(nativeVideo.view()?.tag).not.toBe(inWindow);
    await player.playTo(300);
    expect([player.shows(), nativeVideo.takeCommands()]).toEqual(['pause button', [['seek', 300, 0]]]);
  });

  test('closes at the end of an episode, and the next one waits in the app', async () => {
    const player = await playInPip(episode);
    await player.emit(progress(1795));
    await player.emit(progress(1799));
    expect(nativeVideo.takeCommands()).toEqual(LEAVING);
    await comeToFront(player, 60);
    expect([player.shows(), nativeProps()?.src.uri]).toEqual(['pause button', 'https://a/second.mpd']);
  });

  test('closes when a blocked programme begins after a gap in the guide', async () => {
    const player = await playInPip(channelWithGap);
    player.passTime(4 * 60);
    await player.emit(progress(310));
    expect(nativeVideo.takeCommands()).toEqual(LEAVING);
  });

  test('closes when a blocked programme begins, and the user can close the player in the app', async () => {
    const player = await playInPip(channelOfLateShow);
    player.passTime(70);
    await player.emit(progress(300));
    await player.emit(progress(300.1));
    expect(nativeVideo.takeCommands().slice(-2)).toEqual(LEAVING);
    await comeToFront(player, 60);
    expect(nativeVideo.view()).toBeUndefined();
    await player.press('player_close');
    expect(player.shows()).toBe('no player');
  });
});
