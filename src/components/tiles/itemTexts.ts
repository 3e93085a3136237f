/** The short texts that tiles and detail pages write about an item. */
import { format } from 'date-fns/format';
import type { ContentMetadata } from 'src/services/content/types';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

type Translate = (key: string) => string;

/** "1h 35m" */
export function formatMinutesToHours(minutes: number | undefined, translate: Translate): string {
  if (!minutes) return '';
  const hours = Math.floor(minutes / 60);
  const rest = `${Math.round(minutes % 60)}${translate(UI_TEXT_KEYS.SCREEN_DETAIL_MINUTES)}`;
  return hours ? `${hours}${translate(UI_TEXT_KEYS.SCREEN_DETAIL_HOURS)} ${rest}` : rest;
}

/** "20:00 – 21:30" */
export function airTimeText({ air_time_start: start, air_time_end: end }: ContentMetadata): string {
  const timeOf = (seconds: number) => format(seconds * 1000, 'HH:mm');
  return start && end ? `${timeOf(start)} – ${timeOf(end)}` : '';
}

/** "S2 E5" */
export function episodeNumberText({ season_no, episode_no }: ContentMetadata, translate: Translate): string {
  if (!season_no || !episode_no) return '';
  return `${translate(LANGUAGE_KEYS.HOVER.HOVER_SEASON)}${season_no} ${translate(LANGUAGE_KEYS.HOVER.HOVER_EPISODE)}${episode_no}`;
}

/** An episode goes by its number and its own name. */
export function tileTitle(item: ContentMetadata, translate: Translate): string {
  const number = episodeNumberText(item, translate);
  return number ? `${number} ${item.episode_title ?? ''}`.trim() : (item.title ?? '');
}
