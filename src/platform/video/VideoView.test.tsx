import './testing/nativeVideo';
import { act, render, screen } from '@testing-library/react-native';
import { airPlay } from '../airPlay';
import { isIos } from '../os';
import { VideoView } from '.';
import { nativeVideo, rate } from './testing/nativeVideo';

// The native view. Its props are what the library sends to the phone.
const native = () => screen.UNSAFE_root.find(({ type }) => (type as string) === 'RCTVideo').props;
const emit = (event: string, nativeEvent: object = {}) => act(() => native()[event]({ nativeEvent }));

test('each return from the picture-in-picture window is confirmed to iOS', () => {
  render(<VideoView source="https://films/1.m3u8" allowsPictureInPicture />);
  for (let round = 0; round < 2; round++) {
    emit('onPictureInPictureStatusChanged', { isActive: true });
    expect(native().restoreUserInterfaceForPIPStopCompletionHandler).toBe(false);
    emit('onRestoreUserInterfaceForPictureInPictureStop');
    expect(native().restoreUserInterfaceForPIPStopCompletionHandler).toBe(true);
  }
});

test('only a video that never has sound leaves the audio focus and AirPlay to others', () => {
  render(<VideoView source="https://films/1.m3u8" muted />);
  expect(native().disableFocus).toBeFalsy();
  expect(native().allowsExternalPlayback).toBe(true);
  screen.rerender(<VideoView source="https://films/1.m3u8" muted mixWithOthers />);
  expect(native().disableFocus).toBe(true);
  expect(native().allowsExternalPlayback).toBe(false);
});

test('a video that has started by itself during a pause continues after it, whatever reaches the native side first', async () => {
  if (isIos()) return;
  const video = (paused: boolean) => <VideoView source="https://films/1.mpd" paused={paused} />;
  render(video(true));
  // A video that has played before the user left the app also plays as soon as the user returns.
  await act(async () => nativeVideo.emit(rate(1), ['onReadyForDisplay']));
  await act(async () => screen.rerender(video(false)));
  expect(nativeVideo.takeCommands()).toEqual([
    ['setPaused', true],
    ['setPaused', false],
  ]);
});

test('AirPlay only counts as connected while the view of the current stream reports it', () => {
  const isOnAirPlay = (isExternalPlaybackActive: boolean) =>
    emit('onVideoExternalPlaybackChange', { isExternalPlaybackActive });
  render(<VideoView source="https://films/1.m3u8" />);
  isOnAirPlay(true);
  expect(airPlay.isConnected()).toBe(true);

  screen.rerender(<VideoView source="https://films/2.m3u8" />);
  expect(airPlay.isConnected()).toBe(false);
  isOnAirPlay(true);
  expect(airPlay.isConnected()).toBe(true);

  screen.unmount();
  expect(airPlay.isConnected()).toBe(false);
});

test('subtitles are hidden under an open panel, and the chosen ones return when it closes', () => {
  const chosen = { type: 'language', value: 'no' } as const;
  const video = (opacity: number) => (
    <VideoView source="https://films/1.m3u8" textTrack={chosen} textStyle={{ opacity }} />
  );
  const isHidden = () => native().subtitleStyle?.opacity === 0 || native().selectedTextTrack.type === 'disabled';
  render(video(1));
  expect([isHidden(), native().selectedTextTrack]).toEqual([false, chosen]);
  screen.rerender(video(0));
  expect(isHidden()).toBe(true);
  // iOS reads the opacity only when a stream opens. If it is 0 at that time, the subtitles of that stream never appear.
  if (isIos()) expect(native().subtitleStyle).toBeUndefined();
  screen.rerender(video(1));
  expect([isHidden(), native().selectedTextTrack]).toEqual([false, chosen]);
});

test('an open panel on the phone leaves the subtitles on a television', () => {
  if (!isIos()) return;
  const chosen = { type: 'language', value: 'no' } as const;
  render(<VideoView source="https://films/1.m3u8" textTrack={chosen} textStyle={{ opacity: 0 }} />);
  expect(native().selectedTextTrack.type).toBe('disabled');
  emit('onVideoExternalPlaybackChange', { isExternalPlaybackActive: true });
  expect(native().selectedTextTrack).toEqual(chosen);
  emit('onVideoExternalPlaybackChange', { isExternalPlaybackActive: false });
  expect(native().selectedTextTrack.type).toBe('disabled');
});

test.each([
  ['no Dolby sound in a language that has other sound, because many phones can’t decode it', false, [1, 2, 3]],
  ['only Dolby sound in such a language if the player has selected it by itself', true, [0, 2, 3]],
])('a stream offers %s', (_what, selected, offered) => {
  const onLoad = jest.fn();
  render(<VideoView source="https://films/1.mpd" onLoad={onLoad} />);
  const audioTracks = [
    { index: 0, language: 'no', type: 'audio/eac3', selected },
    { index: 1, language: 'no', type: 'audio/mp4a-latm' },
    { index: 2, language: 'sv', type: 'audio/ac3' },
    { index: 3, language: 'fi', type: 'audio/mp4a-latm' },
  ];
  emit('onVideoLoad', { currentTime: 0, duration: 1800, audioTracks, textTracks: [] });
  expect(onLoad.mock.lastCall[0].audioTracks.map(({ index }: { index: number }) => index)).toEqual(offered);
});

test('a protected stream that Android plays without a licence, and so without a picture, has failed', () => {
  if (isIos()) return;
  const [onLoad, onError] = [jest.fn(), jest.fn()];
  render(<VideoView source="https://films/1.mpd" onLoad={onLoad} onError={onError} />);
  const load = { currentTime: 0, duration: 1800, audioTracks: [], textTracks: [] };
  emit('onVideoLoad', { ...load, videoTracks: [{ index: 0 }], naturalSize: { orientation: 'square' } });
  expect([onLoad.mock.calls.length, onError.mock.calls.length]).toEqual([0, 1]);
  emit('onVideoLoad', { ...load, videoTracks: [], naturalSize: { orientation: 'square' } });
  expect(onLoad).toHaveBeenCalledTimes(1);
});
