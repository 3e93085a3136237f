import { noSeasonNumber, type SeasonEntry } from 'src/services/content/seasons';
import type { ContentMetadata } from 'src/services/content/types';

/**
 * Returns the season that is open until the user chooses one: the season of the item on the page or in the player. If
 * no season lists the item, and it has no season number, this is the group of episodes without a season, or else the
 * first season.
 */
export function seasonOf(
  item: Pick<ContentMetadata, 'id' | 'season_no'>,
  list: readonly SeasonEntry[],
): number | undefined {
  const own = list.find(({ episodes }) => episodes.some(({ id }) => id === item.id));
  if (own) return own.season_no;
  const other = list.find(({ season_no }) => season_no === noSeasonNumber);
  return item.season_no || (other ?? list[0])?.season_no;
}

/** Returns the index of the episode to which the row scrolls when it opens. */
export function startIndex(item: ContentMetadata, episodes: readonly ContentMetadata[]): number {
  const own = episodes.findIndex(({ id }) => id === item.id);
  // The row may contain the same episode as another broadcast.
  return Math.max(0, own === -1 ? episodes.findIndex(({ episode_no }) => episode_no === item.episode_no) : own);
}
