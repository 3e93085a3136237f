import type { ContentRating } from 'src/config/types';

/** Returns the age limits that can be set for a kids profile, lowest first. */
export const kidsContentRatings = (ratings: readonly ContentRating[] = []): ContentRating[] =>
  ratings.filter((rating) => rating.forKids).sort((one, other) => one.value - other.value);
