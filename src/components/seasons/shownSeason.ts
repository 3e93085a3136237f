import { noSeasonNumber, type SeasonEntry } from 'src/services/content/seasons';
import type { ContentMetadata } from 'src/services/content/types';

/** The season that stands open until the user picks one: that of the item which the page or the player shows. */
export function seasonOf(item: Pick<ContentMetadata, 'season_no'>, list: readonly SeasonEntry[]): number | undefined {
  const other = list.find(({ season_no }) => season_no === noSeasonNumber);
  return item.season_no || (other ?? list[0])?.season_no;
}

/** Where the row of episodes begins. */
export function startIndex(item: ContentMetadata, episodes: readonly ContentMetadata[]): number {
  return Math.max(
    0,
    episodes.findIndex(({ id, episode_no }) => episode_no === item.episode_no || id === item.id),
  );
}
