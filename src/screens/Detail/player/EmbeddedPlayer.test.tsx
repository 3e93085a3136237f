import { act, fireEvent, screen } from '@testing-library/react-native';
import { useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { type AppStateName, appState } from 'src/platform/appState';
import { orientation } from 'src/platform/orientation';
import type { OrientationName } from 'src/platform/orientation/types';
import { isIos } from 'src/platform/os';
import * as reachability from 'src/platform/reachability';
import type { VideoLoad, VideoViewProps } from 'src/platform/video';
import { VIDEO_QUALITIES } from 'src/services/locale/videoQualities';
import { hidePlayer, showPlayerSetItem } from 'src/store/player/actions';
import { setActiveProfile } from 'src/store/profiles/actions';
import { GET_PROGRAMS, getProgramsSuccess } from 'src/store/programs/actions';
import { getChannelsStripeSuccess } from 'src/store/stripe/actions';
import { setVideoQuality } from 'src/store/user/actions';
import { EmbeddedPlayer } from './EmbeddedPlayer';

jest.mock('src/platform/video', () => ({ VideoView: (props: VideoViewProps) => <MockVideo {...props} /> }));

/** The props of the mounted video, or undefined while no video is mounted. */
let shown: VideoViewProps | undefined;
let timesOpened = 0;
const seek = jest.fn();
function MockVideo(props: VideoViewProps) {
  useImperativeHandle(props.ref, () => ({ seek, preview: () => {} }));
  shown = props;
  useEffect(() => {
    timesOpened += 1;
    shown?.onLoadStart?.();
    return () => {
      shown = undefined;
    };
  }, []);
  return null;
}

const LOAD = { currentTime: 0, duration: 900, nielsenDuration: 0, naturalSize: { width: 0, height: 0 } };
const load = (more?: Partial<VideoLoad>) =>
  act(() => shown?.onLoad?.({ ...LOAD, audioTracks: [], textTracks: [], ...more }));
const playTo = (currentTime: number) =>
  act(() => shown?.onProgress?.({ currentTime, contentTime: currentTime, playableDuration: 0, seekableDuration: 900 }));
function start() {
  load();
  playTo(1);
}

test('an embedded player removes its video while the full-screen player is open, and then continues at its position', async () => {
  const program = { id: 'p', title: 'Nordlys', playback_urls: [{ url: 'https://a/p.mpd' }] };
  const { dispatch } = showComponent(<EmbeddedPlayer videoItem={program} isLive={false} />);
  load();
  playTo(90);
  expect(seek).not.toHaveBeenCalled();
  await dispatch(showPlayerSetItem({ videoItem: { id: 'film' } }));
  expect(shown).toBeUndefined();
  await dispatch(hidePlayer());
  load();
  expect(shown).toMatchObject({ source: 'https://a/p.mpd', paused: false });
  expect(seek.mock.calls).toEqual([[90]]);
});

test.each([
  ['plays', 'continues', false],
  ['is paused', 'stays paused', true],
])('a video that %s when the user leaves the client %s after the return', (_before, _after, isPaused) => {
  const listeners = jest.spyOn(appState, 'subscribe');
  listeners.mockClear();
  const program = { id: 'p', playback_urls: [{ url: 'https://a/p.mpd' }] };
  showComponent(<EmbeddedPlayer videoItem={program} isLive={false} />);
  const goTo = (state: AppStateName) =>
    act(() => {
      for (const [listener] of listeners.mock.calls) listener(state);
    });
  start();
  if (isPaused) fireEvent.press(screen.getByTestId('player_pause_button', { includeHiddenElements: true }));
  for (let round = 0; round < 2; round++) {
    goTo('inactive');
    goTo('background');
    // Another app plays sound.
    act(() => shown?.onAudioInterruption?.());
    expect(shown?.paused).toBe(true);
    goTo('active');
    expect(shown?.paused).toBe(isPaused);
  }
});

describe('a page whose stream fails', () => {
  const program = { id: 'p', title: 'Nordlys', playback_urls: [{ url: 'https://a/p.mpd' }] };
  const fail = () => act(() => shown?.onError?.({ error: { errorCode: 6000 } }));
  const sees = () => ({
    error: !!screen.queryByText(/went wrong/),
    controls: !!screen.queryByTestId('player_progress_bar', { includeHiddenElements: true }),
  });

  test.each([
    ['before it has loaded', () => {}],
    ['before it has played', () => [load(), playTo(0)]],
  ])('%s only shows its picture, also if the phone is held in landscape', (_when, begin) => {
    const turns = jest.spyOn(orientation, 'onDeviceOrientation');
    const { rerender } = showComponent(<EmbeddedPlayer videoItem={program} isLive={false} />);
    // A paused video doesn't stop the user's music.
    expect(shown?.paused).toBe(true);
    act(() => turns.mock.lastCall?.[0]('LANDSCAPE-LEFT'));
    begin();
    fail();
    act(() => turns.mock.lastCall?.[0]('LANDSCAPE-RIGHT'));
    expect([shown, sees()]).toEqual([undefined, { error: false, controls: false }]);
    // The next programme on the page may have a stream that plays.
    const next = { ...program, playback_urls: [{ url: 'https://a/next.mpd' }] };
    rerender(<EmbeddedPlayer videoItem={next} isLive={false} />);
    expect(shown?.source).toBe('https://a/next.mpd');
  });

  test('after it has played shows an error', () => {
    showComponent(<EmbeddedPlayer videoItem={program} isLive={false} />);
    start();
    fail();
    expect(sees()).toEqual({ error: true, controls: false });
  });

  test('in full screen shows an error', () => {
    const turns = jest.spyOn(orientation, 'onDeviceOrientation');
    showComponent(<EmbeddedPlayer videoItem={program} isLive={false} />);
    start();
    act(() => turns.mock.lastCall?.[0]('LANDSCAPE-LEFT'));
    fail();
    expect(sees()).toEqual({ error: true, controls: false });
  });
});

test('the limit for mobile data applies on a page, and stays while there is no network', () => {
  const program = { id: 'p', playback_urls: [{ url: 'https://a/p.mpd' }] };
  const player = () => <EmbeddedPlayer videoItem={program} isLive={false} />;
  const network = jest.spyOn(reachability, 'useReachability');
  const connect = (type: reachability.ConnectionType) =>
    network.mockReturnValue({ type, isConnected: type !== 'none', details: null });
  connect('wifi');
  const { rerender } = showComponent(player(), { actions: [setVideoQuality(VIDEO_QUALITIES[1])] });
  const limits = (['wifi', 'cellular', 'none', 'cellular', 'none', 'wifi'] as const).map((type) => {
    connect(type);
    rerender(player());
    return shown?.maxBitRate;
  });
  const low = VIDEO_QUALITIES[1].numericValue;
  expect(limits).toEqual([0, low, low, low, low, 0]);
  network.mockRestore();
});

test('turning the phone opens full screen only while the player is visible on its page', async () => {
  const turns = jest.spyOn(orientation, 'onDeviceOrientation');
  const lock = jest.spyOn(orientation, 'lock').mockImplementation(() => {});
  const turnTo = (held: OrientationName) => act(() => turns.mock.lastCall?.[0](held));
  const program = { id: 'p', playback_urls: [{ url: 'https://a/p.mpd' }] };
  const { dispatch } = showComponent(<EmbeddedPlayer videoItem={program} isLive={false} />);
  await dispatch(showPlayerSetItem({ videoItem: { id: 'film' } }));
  turnTo('LANDSCAPE-LEFT');
  expect(lock).not.toHaveBeenCalled();
  await dispatch(hidePlayer());
  load();
  // Full screen also opens for a paused video.
  act(() => shown?.onAudioInterruption?.());
  expect(lock).not.toHaveBeenCalled();
  turnTo('PORTRAIT');
  turnTo('LANDSCAPE-LEFT');
  expect(lock).toHaveBeenCalledWith('LANDSCAPE');
});

test('turning the phone also opens full screen for a channel, whose position in browsers stays the same', () => {
  const turns = jest.spyOn(orientation, 'onDeviceOrientation');
  const lock = jest.spyOn(orientation, 'lock').mockImplementation(() => {});
  lock.mockClear();
  const channel = { id: 'nrk', playback_urls: [{ url: 'https://a/nrk.mpd' }] };
  showComponent(<EmbeddedPlayer videoItem={{ ...channel, channel_id: 'nrk' }} isLive={false} />, {
    actions: [getChannelsStripeSuccess({ items: [channel] })],
  });
  load({ currentTime: 3600 });
  act(() => turns.mock.lastCall?.[0]('LANDSCAPE-LEFT'));
  expect(lock).not.toHaveBeenCalled();
  playTo(isIos() ? 3601 : 3600);
  expect(lock).toHaveBeenCalledWith('LANDSCAPE');
});

test('a page that was opened from the full-screen player opens no full screen until the phone has been upright', () => {
  const turns = jest.spyOn(orientation, 'onDeviceOrientation');
  const lock = jest.spyOn(orientation, 'lock').mockImplementation(() => {});
  lock.mockClear();
  const turnTo = (held: OrientationName) => act(() => turns.mock.lastCall?.[0](held));
  const program = { id: 'p', playback_urls: [{ url: 'https://a/p.mpd' }] };
  showComponent(<EmbeddedPlayer videoItem={program} isLive={false} isFromPlayer />);
  turnTo('LANDSCAPE-LEFT');
  start();
  expect(lock).not.toHaveBeenCalled();
  turnTo('PORTRAIT');
  turnTo('LANDSCAPE-LEFT');
  expect(lock).toHaveBeenCalledWith('LANDSCAPE');
});

test.each<[string, OrientationName[], string]>([
  ['again after the phone was turned upright in it', ['PORTRAIT'], 'LANDSCAPE'],
  ['only after the phone has been upright, if the user leaves it in landscape', [], 'PORTRAIT'],
  ['only after the phone has been upright, if the user leaves it on a table', ['FACE-UP'], 'PORTRAIT'],
])('turning the phone opens full screen %s', (_when, turnsInFullScreen, lockAfterNextTurn) => {
  const turns = jest.spyOn(orientation, 'onDeviceOrientation');
  const lock = jest.spyOn(orientation, 'lock').mockImplementation(() => {});
  const turnTo = (held: OrientationName) => act(() => turns.mock.lastCall?.[0](held));
  const program = { id: 'p', playback_urls: [{ url: 'https://a/p.mpd' }] };
  showComponent(<EmbeddedPlayer videoItem={program} isLive={false} />);
  turnTo('LANDSCAPE-LEFT');
  start();
  turnsInFullScreen.forEach(turnTo);
  fireEvent.press(screen.getByTestId('player_close', { includeHiddenElements: true }));
  expect(lock).toHaveBeenLastCalledWith('PORTRAIT');
  turnTo('LANDSCAPE-RIGHT');
  expect(lock).toHaveBeenLastCalledWith(lockAfterNextTurn);
});

test('a page that disappears during full screen doesn’t leave the phone in landscape', () => {
  const turns = jest.spyOn(orientation, 'onDeviceOrientation');
  const lock = jest.spyOn(orientation, 'lock').mockImplementation(() => {});
  const program = { id: 'p', playback_urls: [{ url: 'https://a/p.mpd' }] };
  const { rerender } = showComponent(<EmbeddedPlayer videoItem={program} isLive={false} />);
  start();
  act(() => turns.mock.lastCall?.[0]('LANDSCAPE-LEFT'));
  expect(lock).toHaveBeenLastCalledWith('LANDSCAPE');
  rerender(<View />);
  expect(lock).toHaveBeenLastCalledWith('PORTRAIT');
});

test('a live stream that has reported a duration that is too short is as long as it has played', () => {
  showComponent(<EmbeddedPlayer videoItem={{ id: 'p', playback_urls: [{ url: 'https://a/p.mpd' }] }} isLive={false} />);
  load({ currentTime: 275, duration: 277 });
  act(() => shown?.onProgress?.({ currentTime: 279, contentTime: 279, playableDuration: 0, seekableDuration: 284 }));
  const slider = screen.getByTestId('player_progress_bar', { includeHiddenElements: true });
  expect(slider).toHaveProp('aria-valuemax', 279);
});

test('a page that plays a channel hides each programme that the user may not watch', () => {
  const startMs = new Date(2026, 2, 10, 18).getTime();
  const url = 'https://a/nrk.mpd';
  const halfHours = [{ parental_rating: 7 }, { parental_rating: 11 }, {}, { blackedOut: true }, {}];
  const programmes = halfHours.map((more, index) => ({
    id: `p${index}`,
    channel_id: 'nrk',
    air_time_start: startMs / 1000 + index * 1800,
    air_time_end: startMs / 1000 + (index + 1) * 1800,
    ...more,
  }));
  const evening = { prevStartTime: 0, prevEndTime: startMs, startTime: startMs, endTime: startMs + 6 * 3_600_000 };
  jest.useFakeTimers({ now: startMs });
  const channel = <EmbeddedPlayer videoItem={{ ...programmes[0], playback_urls: [{ url }] }} isLive={false} />;
  const { lastDispatched } = showComponent(channel, {
    actions: [
      getChannelsStripeSuccess({ items: [{ id: 'nrk', playback_urls: [{ url }] }] }),
      setActiveProfile({ id: 'kid', name: 'Kid', parentalLevel: 7 }),
      getProgramsSuccess({ ...evening, programsByChannels: { nrk: programmes } }),
    ],
  });
  load({ currentTime: 3600, duration: 3600 });
  const playAt = (minutes: number, behindMinutes = 0) => {
    jest.setSystemTime(startMs + minutes * 60_000);
    const currentTime = 3600 + ((isIos() ? minutes : 0) - behindMinutes) * 60;
    const progress = { currentTime, contentTime: currentTime, playableDuration: 0, seekableDuration: 0 };
    act(() => shown?.onProgress?.(progress));
    const isSeen = !!shown;
    act(() => jest.advanceTimersByTime(1000));
    return isSeen;
  };
  expect([29, 31].map((minutes) => playAt(minutes))).toEqual([true, false]);
  // The programme before may have run over.
  expect(lastDispatched(GET_PROGRAMS)).toMatchObject({ payload: { channelsIds: ['nrk'] } });
  expect(playAt(59)).toBe(false);
  playAt(61);
  expect([62, 91].map((minutes) => playAt(minutes))).toEqual([true, false]);
  playAt(121);
  // A seek back into a blocked programme closes the video, which then opens again at the live edge.
  const before = timesOpened;
  playAt(125, 20);
  expect([!!shown, timesOpened]).toEqual([true, before + 1]);
  jest.useRealTimers();
});
