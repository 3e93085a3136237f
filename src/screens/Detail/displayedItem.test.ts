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
  ['an item without numbers opens on its details', {}, leftOff, 'series'],
  ['an episode opens, whatever was watched since', { season_no: 2, episode_no: 1 }, leftOff, '2x1'],
  ['numbers of a link are texts', { season_no: '2', episode_no: '1' } as never, undefined, '2x1'],
  ['an unknown episode opens on the series', { season_no: 2, episode_no: 30 }, leftOff, 'series'],
  ['a series tile opens where the viewer left off', { season_no: 3 }, leftOff, '2x3'],
  ['a series tile opens on the first episode of the lowest season', { season_no: 2 }, undefined, '1x1'],
  ['a lone episode number is looked for outside the seasons', { episode_no: 2 }, undefined, 'series'],
])('%s', (_name, routeItem, latestWatched, id) => {
  expect(chooseDisplayedItem(routeItem, series, latestWatched).id).toBe(id);
});

test('a series is empty only where it has neither episodes nor a stream of its own', () => {
  const announced = { ...series, type: 'series', seasons: [{ seasonNumber: 1, episodes: [] }] };
  expect([awaitsEpisode(announced, announced), isStillEmpty(announced, announced)]).toEqual([false, true]);
  const full = { ...announced, seasons };
  expect([awaitsEpisode(full, full), isStillEmpty(full, full)]).toEqual([true, false]);
  const streamed = { ...announced, playback_urls: [{ url: 'https://a.example/whole' }] };
  expect(isStillEmpty(streamed, streamed)).toBe(false);
});

test('the page follows the player to another episode of its series, under the name that the player shows', () => {
  const displayed = episode(2, 1);
  expect(episodeOfPlayer({ ...episode(2, 3), title: 'Series' }, displayed, seasons)).toMatchObject({
    id: '2x3',
    title: 'Series',
  });
  expect(episodeOfPlayer(episode(1, 1), displayed, seasons)?.id).toBe('1x1');
  expect(episodeOfPlayer(displayed, displayed, seasons)).toBeUndefined();
  expect(episodeOfPlayer({ ...episode(2, 3), series_id: 'other' }, displayed, seasons)).toBeUndefined();
});
