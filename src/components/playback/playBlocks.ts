import type { ContentMetadata } from 'src/services/content/types';
import { BLACKOUT_ERROR, type PlayerError } from 'src/services/errors/playerErrors';
import { ageRatingOf } from 'src/services/profiles/ageLimit';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

type Shown = Pick<ContentMetadata, 'blackedOut' | 'parental_rating'> | undefined;

/**
 * Returns whether a blackout or the age limit blocks the video that is playing. `shown` contains the current programme
 * and its channel.
 */
export const playBlocks = (shown: readonly Shown[], ageLimit: number) => ({
  isBlackedOut: shown.some((item) => !!item?.blackedOut),
  isParentalBlocked: shown.some((item) => ageRatingOf(item) > ageLimit),
});

/**
 * Returns the message that is shown instead of a blocked video. The age limit comes first, because the user can change
 * it.
 */
export function blockErrorOf({ isBlackedOut, isParentalBlocked }: ReturnType<typeof playBlocks>): PlayerError {
  if (isParentalBlocked) return UI_TEXT_KEYS.PROFILE_BLOCK_PROGRAM_MESSAGE;
  return isBlackedOut ? BLACKOUT_ERROR : undefined;
}
