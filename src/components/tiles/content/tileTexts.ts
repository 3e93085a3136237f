import { formatMinutesToHours, formattingTimeData } from 'src/services/content/itemTexts';
import { isEditorialMetadata, isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import { translate, translateTitle } from 'src/services/locale/translationSetup';
import { clockText, getTheDayName } from 'src/services/time/formatDate';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';

const { HOVER_SEASON, HOVER_EPISODE } = LANGUAGE_KEYS.HOVER;

/**
 * Returns the title of a tile. For an episode that is its number and its own title. The sports page leaves the number
 * out, because its episodes are matches.
 */
export function tileTitle(item: ContentMetadata, isOnSportsRoot = false): string {
  const { title = '', season_no: season, episode_no: episode, episode_title: name = '' } = item;
  if (!season || !episode) return isEditorialMetadata(item) ? translateTitle(title) : title;
  if (isOnSportsRoot) return name;
  return `${translate(HOVER_SEASON)}${season} ${translate(HOVER_EPISODE)}${episode} ${name}`;
}

export interface SubtitleContext {
  isSportsPage?: boolean;
  showDescription?: boolean;
}

export function tileSubtitle(item: ContentMetadata, { isSportsPage, showDescription }: SubtitleContext): string {
  const { air_time_start: start, air_time_end: end, duration } = item;
  if (isSportsPage && start) {
    const times = [start, end].flatMap((time) => (time ? clockText(time * 1000) : []));
    return `${getTheDayName(start * 1000)} ${times.join(' - ')}`;
  }
  if (!showDescription) return '';
  if (isVodData(item)) return formatMinutesToHours(duration);
  const minutes = start && end ? Math.floor((end - start) / 60) : 0;
  return [formattingTimeData(item), formatMinutesToHours(minutes)].filter(Boolean).join(' ');
}
