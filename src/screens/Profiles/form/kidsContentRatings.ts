import type { ContentRating } from 'src/config/types';

/** The limits that a kids profile may take, lowest first. */
export const kidsContentRatings = (ratings: readonly ContentRating[] = []): ContentRating[] =>
  ratings.filter((rating) => rating.forKids).sort((one, other) => one.value - other.value);
