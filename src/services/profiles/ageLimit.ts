import { CountryParentalLevel } from './ageRatings';

interface Viewer {
  parentalLevel?: number | null;
}

const NO_LIMIT = 99;
/** The `parentalLevel` of a profile that has no limit of its own, so that the usual limit of the country applies. */
const COUNTRY_LEVEL = -1;

/** The highest age rating that the viewer may watch. */
export function ageLimitOf(profile: Viewer | null | undefined, countryCode: string | undefined): number {
  const level = profile?.parentalLevel ?? NO_LIMIT;
  return level === COUNTRY_LEVEL ? (CountryParentalLevel[countryCode?.toLowerCase() ?? ''] ?? NO_LIMIT) : level;
}

/** The limit to mark as selected in a list: the profile's own, or else that of its country. */
export function shownAgeLimitOf(profile: Viewer | null | undefined, countryCode: string): number | undefined {
  const level = profile?.parentalLevel ?? COUNTRY_LEVEL;
  return level < 0 ? CountryParentalLevel[countryCode.toLowerCase()] : level;
}

/** The highest limit that a profile can choose. Its description promises all content. */
const ADULT_LIMIT = 18;

/**
 * The age rating of an item. It is 0, for everyone, if the item has no rating or one that is not a number. The back end
 * also uses the rating 99, for adults only, which counts as 18. Otherwise, nobody with an age limit could watch it.
 */
export const ageRatingOf = (item: { parental_rating?: number | string } | null | undefined): number =>
  Math.min(Number(item?.parental_rating) || 0, ADULT_LIMIT);
