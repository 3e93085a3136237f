/** The text keys for the age limits that a profile can have. The tables below list them by level. */

export interface AgeRating {
  label: string;
  text: string;
  sublabel: string;
}

interface KidsAgeRating {
  text: string;
  description: string;
}

const KEY = 'PROFILE_AGE_RATING_LIMIT';

const byLevel = <Rating>(levels: readonly number[], ratingOf: (level: number) => Rating) =>
  Object.fromEntries(levels.map((level) => [level, ratingOf(level)])) as Readonly<Record<number, Rating | undefined>>;

export const AGE_RATINGS = byLevel(
  [0, 6, 7, 9, 11, 12, 15, 16, 18],
  (level): AgeRating => ({
    label: `${KEY}_${level}_LABEL`,
    text: `${KEY}_${level}_TEXT`,
    sublabel: `${KEY}_${level}_CONTENT_DESCRIPTION`,
  }),
);

export const KIDS_AGE_RATINGS = byLevel(
  [0, 6, 7, 9, 11, 12, 15],
  (level): KidsAgeRating => ({
    text: `${KEY}_KIDS_${level}_TEXT`,
    description: `${KEY}_KIDS_${level}_CONTENT_DESCRIPTION`,
  }),
);

/** The age limit that a profile's level of -1 means, by the user's country. */
export const CountryParentalLevel: Readonly<Record<string, number | undefined>> = { se: 18, fi: 18, dk: 18, no: 16 };

export const getAgeRating = (level?: number | null) => AGE_RATINGS[level && level > 0 ? level : 0];
