import { isVodData } from './typeGuards';
import type { ContentMetadata, SeriesDetails, SeriesSeason } from './types';

/** The season number for episodes without a season. It is higher than any real one, so that they come last. */
export const noSeasonNumber = 9999999;
/** The title of the group of episodes without a season. Pickers show their own text instead. */
export const noSeasonName = 'n/a';

export interface SeasonEntry {
  title: string;
  season_no: number;
  /** Never empty. */
  episodes: ContentMetadata[];
}

/** The seasons to choose from, in ascending order, with the episodes that pass the filter. */
export function buildSeasonsList(
  label: string,
  series: Pick<SeriesDetails, 'seasons'> | undefined,
  episodeFilter: (episode: ContentMetadata) => boolean = () => true,
): SeasonEntry[] {
  const entries = new Map<number, SeasonEntry>();
  for (const { seasonNumber, episodes = [] } of series?.seasons ?? []) {
    const shown = episodes.filter(episodeFilter);
    if (shown.length === 0) continue;
    const season_no = Number(seasonNumber ?? noSeasonNumber);
    const title = season_no === noSeasonNumber ? noSeasonName : `${label} ${season_no}`;
    entries.set(season_no, { title, season_no, episodes: shown });
  }
  return [...entries.values()].sort((one, other) => one.season_no - other.season_no);
}

/** Episodes without a number come first. */
export const inEpisodeOrder = (episodes: readonly ContentMetadata[] = []) =>
  [...episodes].sort((one, other) => Number(one.episode_no ?? 0) - Number(other.episode_no ?? 0));

type Numbers = Pick<ContentMetadata, 'season_no' | 'episode_no'>;

/**
 * Compares two season or episode numbers. The back end and links send them as numbers or as texts. A missing number
 * only equals another missing one.
 */
const isSameNumber = (one: number | string | undefined, other: number | string | undefined) =>
  String(one ?? '') === String(other ?? '');

export const hasSameNumbers = (one: Numbers, other: Numbers) =>
  isSameNumber(one.season_no, other.season_no) && isSameNumber(one.episode_no, other.episode_no);

/**
 * Finds an episode by its id. Many broadcasts have no numbers, and a repeat has the same ones, so only the id identifies
 * them.
 */
export const findEpisodeById = (seasons: readonly SeriesSeason[] | undefined, id: string | undefined) =>
  id ? allEpisodes(seasons).find((episode) => episode.id === id) : undefined;

/** Finds an episode by its season and episode number. Without an episode number, it finds none. */
export function findEpisode(
  seasons: readonly SeriesSeason[] = [],
  { season_no, episode_no }: Numbers,
): ContentMetadata | undefined {
  if (!episode_no) return undefined;
  const season = seasons.find(({ seasonNumber }) => isSameNumber(seasonNumber, season_no));
  return season?.episodes.find((episode) => isSameNumber(episode.episode_no, episode_no));
}

/** The episodes of all seasons, in the given order. */
export const allEpisodes = (seasons: readonly SeriesSeason[] | undefined): ContentMetadata[] =>
  seasons?.flatMap((season) => season.episodes) ?? [];

const isBroadcastWithoutNumber = (episode: ContentMetadata) =>
  !episode.episode_no && !!episode.air_time_start && !isVodData(episode);

/**
 * Returns the latest of some broadcasts if they are news. Undefined for the episodes of all other series.
 *
 * News have neither numbers nor titles of their own. The parts of a story, whose order matters, have one or the other.
 */
export function latestNews(episodes: readonly ContentMetadata[]): ContentMetadata | undefined {
  const [first] = episodes;
  const isNews = episodes.every(
    (episode) =>
      isBroadcastWithoutNumber(episode) &&
      episode.title === first?.title &&
      (!episode.episode_title || episode.episode_title === episode.title),
  );
  return isNews
    ? [...episodes].sort((one, other) => (other.air_time_start ?? 0) - (one.air_time_start ?? 0))[0]
    : undefined;
}
