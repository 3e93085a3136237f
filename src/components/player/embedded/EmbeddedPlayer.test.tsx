import { act } from '@testing-library/react-native';
import { useEffect, useImperativeHandle } from 'react';
import { showComponent } from 'src/components/testing/showComponent';
import type { VideoViewProps } from 'src/platform/video';
import { hidePlayer, showPlayerSetItem } from 'src/store/player/actions';
import { EmbeddedPlayer } from './EmbeddedPlayer';

jest.mock('src/platform/video', () => ({ VideoView: (props: VideoViewProps) => <MockVideo {...props} /> }));

/** What the video is told, as long as there is one. */
let shown: VideoViewProps | undefined;
const seek = jest.fn();
function MockVideo(props: VideoViewProps) {
  useImperativeHandle(props.ref, () => ({ seek }));
  shown = props;
  useEffect(() => {
    shown?.onLoadStart?.();
    return () => {
      shown = undefined;
    };
  }, []);
  return null;
}

test('a player on a page has no video while the full-screen player covers it, and goes on at its place', async () => {
  const programme = { id: 'p', title: 'Nordlys', playback_urls: [{ url: 'https://a/p.mpd' }] };
  const { dispatch } = showComponent(<EmbeddedPlayer videoItem={programme} isLive={false} />);
  act(() => shown?.onProgress?.({ currentTime: 90, contentTime: 90, playableDuration: 90, seekableDuration: 900 }));
  expect(seek).not.toHaveBeenCalled();
  await dispatch(showPlayerSetItem({ videoItem: { id: 'film' } }));
  expect(shown).toBeUndefined();
  await dispatch(hidePlayer());
  expect(shown).toMatchObject({ source: 'https://a/p.mpd', paused: false });
  expect(seek.mock.calls).toEqual([[90]]);
});
