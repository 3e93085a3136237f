import type { ContentMetadata } from 'src/services/content/types';
import { awaitsEpisode, chooseDisplayedItem, episodeOfPlayer, isStillEmpty } from './displayedItem';

const episode = (season_no: number, episode_no: number): ContentMetadata => ({
  id: `${season_no}x${episode_no}`,
  series_id: 'series',
  season_no,
  episode_no,
  title: 'Own title',
});
const seasons = [
  { seasonNumber: 2, episodes: [episode(2, 1), episode(2, 3)] },
  { seasonNumber: 1, episodes: [episode(1, 2), episode(1, 1)] },
];
const series = { id: 'series', title: 'The series', seasons };
const leftOff = episode(2, 3);

test.each<[string, ContentMetadata, ContentMetadata | undefined, string]>([
  ['without season and episode numbers the page shows the item itself', {}, leftOff, 'series'],
  ['an episode opens, even if another one was watched last', { season_no: 2, episode_no: 1 }, leftOff, '2x1'],
  ['the numbers may be texts, as they are in links', { season_no: '2', episode_no: '1' } as never, undefined, '2x1'],
  ['for an unknown episode the page shows the series', { season_no: 2, episode_no: 30 }, leftOff, 'series'],
  ['a series opens at the episode that was watched last', { season_no: 3 }, leftOff, '2x3'],
  ['an unwatched series opens at the first episode of the lowest season', { season_no: 2 }, undefined, '1x1'],
  ['an episode number without a season finds no episode of a season', { episode_no: 2 }, undefined, 'series'],
])('%s', (_name, routeItem, latestWatched, id) => {
  expect(chooseDisplayedItem(routeItem, series, latestWatched).id).toBe(id);
});

test('a link to a series, which has no numbers, opens at the episode with which the viewer continues', () => {
  const linked = { ...series, type: 'series' };
  expect(chooseDisplayedItem({}, linked, leftOff)).toMatchObject({ id: '2x3', title: 'The series' });
  expect(chooseDisplayedItem({}, linked, undefined)).toEqual(linked);
});

test('a series is empty only if it has neither episodes nor a stream of its own', () => {
  const announced = { ...series, type: 'series', seasons: [{ seasonNumber: 1, episodes: [] }] };
  expect([awaitsEpisode(announced, announced), isStillEmpty(announced, announced)]).toEqual([false, true]);
  const full = { ...announced, seasons };
  expect([awaitsEpisode(full, full), isStillEmpty(full, full)]).toEqual([true, false]);
  const streamed = { ...announced, playback_urls: [{ url: 'https://a.example/whole' }] };
  expect(isStillEmpty(streamed, streamed)).toBe(false);
});

test('the page follows the player to another episode of the series, and takes over its title', () => {
  const displayed = episode(2, 1);
  expect(episodeOfPlayer({ ...episode(2, 3), title: 'Series' }, displayed, seasons)).toMatchObject({
    id: '2x3',
    title: 'Series',
  });
  expect(episodeOfPlayer(episode(1, 1), displayed, seasons)?.id).toBe('1x1');
  expect(episodeOfPlayer(displayed, displayed, seasons)).toBeUndefined();
  expect(episodeOfPlayer({ ...episode(2, 3), series_id: 'other' }, displayed, seasons)).toBeUndefined();
});
