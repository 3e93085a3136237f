import { fireEvent, screen } from '@testing-library/react-native';
import { nativeVideo } from 'src/platform/video/testing/nativeVideo';
import { PlaybackTypes } from 'src/services/content/enumerations';
import type { SeriesDetails } from 'src/services/content/types';
import { showPlayerSetItem } from 'src/store/player/actions';
import { NOW_MS } from './session/testing/watchedPlayer';
import { episode, letHappen, playerOnPhone } from './testing/playerOnPhone';

const streamOf = (id: string, availableTo: number) => [
  { type: PlaybackTypes.movie, url: `https://a/${id}.mpd`, streamId: id, availableFrom: NOW_MS - 2000, availableTo },
];
const first = { ...episode, season_no: 1, episode_no: 1 };
const expired = { ...first, id: 'expired', episode_no: 2, playback_urls: streamOf('expired', NOW_MS - 1000) };
const second = { ...first, id: 'second', episode_no: 3, playback_urls: streamOf('second', NOW_MS * 2) };
const seasonsData: SeriesDetails = {
  id: 'series',
  type: 'series',
  title: 'Series',
  seasons: [{ seasonNumber: 1, episodes: [first, expired, second] }],
};

test('the episode that plays stays open if the viewer chooses one that has expired', async () => {
  const player = await playerOnPhone(first);
  await player.dispatch(showPlayerSetItem({ videoItem: first, seasonsData }));
  await player.playTo(300);
  await player.press('episode_list_button');
  const choose = (place: number) =>
    letHappen(() => fireEvent.press(screen.getAllByLabelText('Play', { includeHiddenElements: true })[place]!));

  await choose(1);
  expect(screen.getByText('AM01 Content not available')).toBeVisible();
  expect(nativeVideo.view()?.props.src.uri).toBe('https://a/film.mpd');

  await letHappen(() => fireEvent.press(screen.getByText('OK')));
  await choose(2);
  expect(nativeVideo.view()?.props.src.uri).toBe('https://a/second.mpd');
});
