import { getSeasonEpisodeIndicator } from 'src/services/content/itemTexts';
import type { ContentMetadata } from 'src/services/content/types';

/** Returns for example "S2 E5 The long night", or only the number if the item has no season. */
export function formattingGallerySeriesTitle(item: ContentMetadata): string {
  const number = getSeasonEpisodeIndicator(item);
  return item.season_no ? [number, item.episode_title].filter(Boolean).join(' ') : number;
}
