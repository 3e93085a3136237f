import type { ContentMetadata } from '../content/types';
import { translate } from '../locale/translationSetup';

/** "S2 E5  Pilot" in the app's language. Empty if the item is not an episode. */
export function formattingSubtitle(item: ContentMetadata | undefined, title?: string): string {
  if (!item?.title || !item.episode_no) return '';
  const season = item.season_no ? `${translate('HOVER_SEASON')}${item.season_no} ` : '';
  return `${season}${translate('HOVER_EPISODE')}${item.episode_no}  ${title || item.episode_title || ''}`;
}
