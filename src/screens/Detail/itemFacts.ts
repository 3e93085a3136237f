import { format } from 'date-fns/format';
import { airTimeText, episodeNumberText, formatMinutesToHours } from 'src/components/tiles/itemTexts';
import { isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';

/** The line of facts under an item's title; what is not known is left out. */
export function itemFacts(item: ContentMetadata, translate: (key: string) => string): string[] {
  const { air_time_start: start, release_year, duration, parental_rating, genres } = item;
  const isBroadcast = !isVodData(item) && !!start;
  return [
    episodeNumberText(item, translate),
    isBroadcast ? `${format(start * 1000, 'd.M.')} ${airTimeText(item)}` : String(release_year ?? ''),
    formatMinutesToHours(duration, translate),
    parental_rating ? `${parental_rating}+` : '',
    (genres ?? []).slice(0, 3).join(', '),
  ].filter(Boolean);
}
