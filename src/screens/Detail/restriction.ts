import type { ContentMetadata } from 'src/services/content/types';
import { ageRatingOf } from 'src/services/profiles/ageLimit';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

type Restricted = Pick<ContentMetadata, 'blackedOut' | 'parental_rating'> | undefined;

interface RestrictionRequest {
  /** What the page was opened for. */
  routeItem: Restricted;
  displayedItem: Restricted;
  ageLimit: number;
  isTablet: boolean;
  /** The user would have to pay for it first. */
  isForSale: boolean;
}

/** Why a page's item may not be watched, and what the user reads about that. The blackout comes first. */
export function restrictionOf({ routeItem, displayedItem, ageLimit, isTablet, isForSale }: RestrictionRequest) {
  const isBlackedOut = !!routeItem?.blackedOut || !!displayedItem?.blackedOut;
  const ownRating = ageRatingOf(routeItem);
  const rating = ownRating || ageRatingOf(displayedItem);
  // On tablets an episode's own rating is told, but left to the player to enforce. Nobody pays to find that out.
  const isBlocked = isBlackedOut || (isTablet && !isForSale ? ownRating : rating) > ageLimit;
  if (isBlackedOut) return { isBlocked, hint: UI_TEXT_KEYS.BLACKOUT_PROGRAM_DETAIL_PAGE_HINT };
  return { isBlocked, hint: rating > ageLimit ? UI_TEXT_KEYS.PROFILE_BLOCK_PROGRAM_DETAIL_PAGE_HINT : undefined };
}
