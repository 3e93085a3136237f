import type { ContentMetadata } from 'src/services/content/types';
import { ageRatingOf } from 'src/services/profiles/ageLimit';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

type Restricted = Pick<ContentMetadata, 'blackedOut' | 'parental_rating'> | undefined;

interface RestrictionRequest {
  /** The item with which the page was opened. */
  routeItem: Restricted;
  displayedItem: Restricted;
  ageLimit: number;
  isTablet: boolean;
  /** The user has to pay for the item first. */
  isForSale: boolean;
}

/**
 * Returns whether the page's item is blocked for this user, and the text key of the reason. A blackout has priority
 * over the age limit.
 */
export function restrictionOf({ routeItem, displayedItem, ageLimit, isTablet, isForSale }: RestrictionRequest) {
  const isBlackedOut = !!routeItem?.blackedOut || !!displayedItem?.blackedOut;
  const ownRating = ageRatingOf(routeItem);
  const rating = ownRating || ageRatingOf(displayedItem);
  // The rating of `routeItem` decides whether the page is blocked. If it has none, the rating of the displayed episode
  // decides. Tablets are an exception: there, the episode's rating blocks the page only if the episode is for sale, so
  // that nobody pays for something that the player then blocks. If it isn't for sale, the page shows a hint, and the
  // player blocks the episode.
  const isBlocked = isBlackedOut || (isTablet && !isForSale ? ownRating : rating) > ageLimit;
  if (isBlackedOut) return { isBlocked, hint: UI_TEXT_KEYS.BLACKOUT_PROGRAM_DETAIL_PAGE_HINT };
  return { isBlocked, hint: rating > ageLimit ? UI_TEXT_KEYS.PROFILE_BLOCK_PROGRAM_DETAIL_PAGE_HINT : undefined };
}
