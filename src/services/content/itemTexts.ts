/** Short texts about an item, in the app's language. They are empty if there is nothing to show. */
import { translate } from 'src/services/locale/translationSetup';
import { clockText, formatDate } from 'src/services/time/formatDate';
import { LANGUAGE_KEYS } from 'src/translations/keys/languageKeys';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';
import { MetadataTypes } from './enumerations';
import { FavoriteTypes, getFavoriteType } from './favorites';
import { isEpisode, isVodData } from './typeGuards';
import type { ContentMetadata } from './types';

type Part = string | number | undefined;

const { HOVER_SEASON, HOVER_EPISODE } = LANGUAGE_KEYS.HOVER;

/**
 * Trims the parts and joins them. Only an empty text is left out. `undefined` would leave two separators in a row, so
 * callers pass '' for a missing value.
 */
export function metadata(separator = ',', ...parts: Part[]): string {
  return parts
    .filter((part) => part !== '')
    .map((part) => (typeof part === 'string' && part.trim()) || part)
    .join(separator);
}

/** "1h 35m", "45m" */
export function formatMinutesToHours(minutes: number | undefined): string {
  if (!minutes) return '';
  const hours = Math.floor(minutes / 60);
  const rest = `${Math.floor(minutes % 60)}${translate(UI_TEXT_KEYS.SCREEN_DETAIL_MINUTES)}`;
  return hours ? `${hours}${translate(UI_TEXT_KEYS.SCREEN_DETAIL_HOURS)} ${rest}` : rest;
}

/** "Today,  20:00 - 21:30" */
export function formattingTimeData({ air_time_start: start, air_time_end: end }: ContentMetadata): string {
  if (!start || !end) return '';
  const clock = (seconds: number) => clockText(seconds * 1000);
  return `${formatDate(start * 1000)},  ${clock(start)} - ${clock(end)}`;
}

const firstOf = (texts: string[] | undefined, count?: number) => (texts ?? []).slice(0, count).join(', ');

const hasType = ({ type }: ContentMetadata, ...types: string[]) => !!type && types.includes(type);

function seasonsText(count: number | undefined): string {
  if (!count) return '';
  return `${count} ${translate(count === 1 ? UI_TEXT_KEYS.SCREEN_CARDS_SEASON : UI_TEXT_KEYS.SCREEN_CARDS_SEASONS)}`;
}

/** The line below the title of detail pages. */
export function formattingMetaData(item: ContentMetadata, prefix = '', seasonCount = 0): string {
  const isFilm = isVodData(item) && hasType(item, MetadataTypes.MOVIE, MetadataTypes.OTHER);
  return metadata(
    '   ',
    prefix,
    formattingTimeData(item),
    item.release_year ?? '',
    isFilm ? formatMinutesToHours(item.duration) : '',
    firstOf(item.countries),
    firstOf(item.genres, 2),
    seasonsText(seasonCount),
  ).trimStart();
}

/**
 * The line below the title in the player. The item's `type` is removed, so that `formattingMetaData` leaves out the
 * duration, which the player shows elsewhere. For an on-demand episode the line is empty, because the title already
 * contains the season and the number. Nothing in the client calls this function.
 */
export function formattingPlayerMetadata(item: ContentMetadata, prefix = ''): string {
  return isEpisode(item) && isVodData(item) ? '' : formattingMetaData({ ...item, type: undefined }, prefix);
}

export function formattingMetaDataForGallery(item: ContentMetadata): string {
  const hasDuration =
    (isVodData(item) && hasType(item, MetadataTypes.MOVIE)) ||
    hasType(item, MetadataTypes.OTHER, MetadataTypes.EPISODE);
  return metadata(
    '  ',
    firstOf(item.genres, 3),
    seasonsText(item.season_no),
    hasDuration ? formatMinutesToHours(item.duration) : '',
  ).trimStart();
}

/** "Cast: Ann Berg (Director), Jon Dahl" */
export function formattingCastData({ directors, actors }: Pick<ContentMetadata, 'directors' | 'actors'>): string {
  const directorMark = `(${translate(UI_TEXT_KEYS.SCREEN_DETAIL_CAST_CREW_DIRECTOR)})`;
  const names = [
    ...(directors ?? []).flatMap(({ name }) => (name ? `${name} ${directorMark}` : [])),
    ...(actors ?? []).flatMap(({ name }) => name ?? []),
  ];
  return names.length ? `${translate(UI_TEXT_KEYS.SCREEN_DETAIL_CAST_CREW)}: ${metadata(', ', ...names)}` : '';
}

/** "S2 E5", or the part of it that is known. */
export function getSeasonEpisodeIndicator({ season_no: season, episode_no: episode }: ContentMetadata): string {
  return metadata(
    ' ',
    season ? `${translate(HOVER_SEASON)}${season}` : '',
    episode === undefined || episode === null ? '' : `${translate(HOVER_EPISODE)}${episode}`,
  );
}

/** The key of the play button's text. */
export const formattingPlaybackButton = (bookmark = 0, isFinished = false) =>
  bookmark && !isFinished ? UI_TEXT_KEYS.SCREEN_DETAIL_RESUME_BUTTON : UI_TEXT_KEYS.SCREEN_DETAIL_PLAY_BUTTON;

/** "Resume S2 E5". Unlike `formattingPlaybackButton`, this returns the text itself and not its key. */
export const formattingSeriesButton = (item: ContentMetadata, bookmark = 0, isFinished = false) =>
  metadata(' ', translate(formattingPlaybackButton(bookmark, isFinished)), getSeasonEpisodeIndicator(item));

/** The text key of the banner that appears when a favourite was added or removed. */
export function getActionBannerMessage(isAdded: boolean, item: ContentMetadata): string {
  if (getFavoriteType(item).favoriteType === FavoriteTypes.SERIES) {
    return isAdded
      ? UI_TEXT_KEYS.SCREEN_SERIES_NOTIFICATION_ADD_TO_FAVORITES
      : UI_TEXT_KEYS.SCREEN_SERIES_NOTIFICATION_REMOVE_FROM_FAVORITES;
  }
  return isAdded
    ? UI_TEXT_KEYS.SCREEN_SINGLE_ASSET_NOTIFICATION_ADD_TO_FAVORITES
    : UI_TEXT_KEYS.SCREEN_SINGLE_ASSET_NOTIFICATION_REMOVE_FROM_FAVORITES;
}
