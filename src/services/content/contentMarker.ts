import { clockText } from 'src/services/time/formatDate';
import type { DictionaryLanguage } from 'src/translations/dictionaries';

/** The text keys of the badges on tiles. */
export const ContentMarkers = {
  EXPIRES_SOON: 'CONTENT_MARKER_EXPIRES_SOON',
  EXPIRES_SOON_ONE_DAY_LEFT: 'CONTENT_MARKER_EXPIRES_SOON_ONE_DAY_LEFT',
  LIVE: 'CONTENT_MARKER_LIVE',
  NOW: 'CONTENT_MARKER_NOW',
  UPCOMING: 'CONTENT_MARKER_UPCOMING',
  EXPIRES_IN_HOURS: 'CONTENT_MARKER_REMAINING_HOURS',
  EXPIRES_IN_MINUTES: 'CONTENT_MARKER_REMAINING_MIN',
  LAST_CHANCE: 'CONTENT_MARKER_LAST_CHANCE',
} as const;

interface ContentMarker {
  /** The key of the badge's text. Undefined for a future programme, because its badge shows only the start time. */
  textKey?: (typeof ContentMarkers)[keyof typeof ContentMarkers];
  /**
   * Despite its name, this can also be the number of hours or minutes left, or the start of a programme. It is shown
   * before the text.
   */
  daysLeft?: string;
}

const NUMBER_OF_AVAILABLE_DAYS = 7;
const ONE_MINUTE_IN_MILLIS = 60_000;
const ONE_HOUR_IN_MILLIS = 3_600_000;
const ONE_DAY_IN_MILLIS = 86_400_000;
const ONE_DAY_LEFT = '1';

const locales: Readonly<Record<string, string | undefined>> = {
  en: 'en-GB',
  sv: 'sv',
  no: 'nb',
  da: 'da',
  fi: 'fi',
} satisfies Record<DictionaryLanguage, string>;

/**
 * The badge of an item, if it has one. The badge of a rental shows how much time is left until the rental expires.
 * `startTime` and `endTime` are seconds since the epoch. For some items, the back end sends the end in milliseconds,
 * which is also accepted.
 */
export function getMarkerTextKey(
  startTime?: number,
  endTime?: number,
  expiresAt?: string,
  language?: string,
  isCatchup = false,
  nowMs = Date.now(),
): ContentMarker | undefined {
  if (expiresAt) return rentalMarker(new Date(expiresAt).getTime() - nowMs);
  if (!startTime) return undefined;

  const startMs = startTime * 1000;
  if (startMs > nowMs) return { daysLeft: startText(startMs, language) };
  if (!endTime || startMs === nowMs) return undefined;
  if (nowMs < endMillis(startTime, endTime)) return { textKey: ContentMarkers.NOW };
  return endedMarker(NUMBER_OF_AVAILABLE_DAYS - Math.floor((nowMs - startMs) / ONE_DAY_IN_MILLIS), isCatchup);
}

function rentalMarker(leftMs: number): ContentMarker | undefined {
  // `leftMs` is NaN if the date is invalid. Then `!(leftMs > 0)` is true, but `leftMs <= 0` would be false.
  if (!(leftMs > 0)) return undefined;
  const hours = Math.round(leftMs / ONE_HOUR_IN_MILLIS);
  if (hours >= 1) return { textKey: ContentMarkers.EXPIRES_IN_HOURS, daysLeft: String(hours) };
  return {
    textKey: ContentMarkers.EXPIRES_IN_MINUTES,
    daysLeft: String(Math.round(leftMs / ONE_MINUTE_IN_MILLIS)),
  };
}

function endedMarker(daysLeft: number, isCatchup: boolean): ContentMarker | undefined {
  if (daysLeft > 3) return undefined;
  if (isCatchup && daysLeft <= 2) return { textKey: ContentMarkers.LAST_CHANCE };
  if (daysLeft > 1) return { textKey: ContentMarkers.EXPIRES_SOON, daysLeft: String(daysLeft) };
  return { textKey: ContentMarkers.EXPIRES_SOON_ONE_DAY_LEFT, daysLeft: ONE_DAY_LEFT };
}

function endMillis(startTime: number, endTime: number): number {
  const digits = (time: number) => String(Math.trunc(time)).length;
  return digits(endTime) === digits(startTime) ? endTime * 1000 : endTime;
}

/** "Mon. 20:15" */
const startText = (startMs: number, language = ''): string =>
  `${shortWeekday(new Date(startMs).getDay(), locales[language])}. ${clockText(startMs)}`;

const weekdays = new Map<string, string>();

/**
 * Returns the short name of a weekday, counted from Sunday. Each name is kept: on Android, every call of
 * `toLocaleDateString` creates a formatter, which takes milliseconds, and a page has dozens of badges.
 */
function shortWeekday(day: number, locale = 'en-GB'): string {
  const key = `${locale} ${day}`;
  const known = weekdays.get(key);
  if (known) return known;
  // This day of January 2023 was that weekday. It is formatted in UTC, so that the device's time zone doesn't matter.
  const date = new Date(Date.UTC(2023, 0, 1 + day));
  // In some languages, the short names of weekdays already end in a full stop.
  const name = date.toLocaleDateString(locale, { weekday: 'short', timeZone: 'UTC' }).replace(/\.$/, '');
  weekdays.set(key, name);
  return name;
}

/** The words of a marker's text, without the placeholder for the number in front of them. */
export const markerWords = (marker: ContentMarker, translate: (key: string) => string): string =>
  marker.textKey ? (translate(marker.textKey).split('%').at(-1) ?? '') : '';
