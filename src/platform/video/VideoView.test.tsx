import './testing/nativeVideo';
import { act, render, screen } from '@testing-library/react-native';
import { airPlay } from '../airPlay';
import { VideoView } from '.';

// The part of the component that is native, and is told by properties.
const native = () => screen.UNSAFE_root.find(({ type }) => (type as string) === 'RCTVideo').props;
const tell = (event: string, nativeEvent: object = {}) => act(() => native()[event]({ nativeEvent }));

test('each return from the small window is confirmed to iOS', () => {
  render(<VideoView source="https://films/1.m3u8" allowsPictureInPicture />);
  for (let round = 0; round < 2; round++) {
    tell('onPictureInPictureStatusChanged', { isActive: true });
    expect(native().restoreUserInterfaceForPIPStopCompletionHandler).toBe(false);
    tell('onRestoreUserInterfaceForPictureInPictureStop');
    expect(native().restoreUserInterfaceForPIPStopCompletionHandler).toBe(true);
  }
});

test('only a video without a sound of its own leaves the sound and the television to others', () => {
  render(<VideoView source="https://films/1.m3u8" muted />);
  expect(native().disableFocus).toBeFalsy();
  expect(native().allowsExternalPlayback).toBe(true);
  screen.rerender(<VideoView source="https://films/1.m3u8" muted letsMusicPlay />);
  expect(native().disableFocus).toBe(true);
  expect(native().allowsExternalPlayback).toBe(false);
});

test('a stream counts as on AirPlay once its own view says so, and no longer than that', () => {
  const isOnAirPlay = (isExternalPlaybackActive: boolean) =>
    tell('onVideoExternalPlaybackChange', { isExternalPlaybackActive });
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
