import { CountryParentalLevel } from './ageRatings';

interface Viewer {
  parentalLevel?: number | null;
}

const NO_LIMIT = 99;
/** The back end's way to say that the country's usual limit holds. */
const COUNTRY_LEVEL = -1;

/** The highest age rating that the viewer may watch. */
export function ageLimitOf(profile: Viewer | null | undefined, countryCode: string | undefined): number {
  const level = profile?.parentalLevel ?? NO_LIMIT;
  return level === COUNTRY_LEVEL ? (CountryParentalLevel[countryCode?.toLowerCase() ?? ''] ?? NO_LIMIT) : level;
}

/** The limit to mark in a list of limits: the profile's own, or else its country's. */
export function shownAgeLimitOf(profile: Viewer | null | undefined, countryCode: string): number | undefined {
  const level = profile?.parentalLevel ?? COUNTRY_LEVEL;
  return level < 0 ? CountryParentalLevel[countryCode.toLowerCase()] : level;
}

/** An item without a rating, or with one that is no number, is for everyone. */
export const ageRatingOf = (item: { parental_rating?: number | string } | null | undefined): number =>
  Number(item?.parental_rating) || 0;
