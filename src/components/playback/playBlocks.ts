import type { ContentMetadata } from 'src/services/content/types';
import { BLACKOUT_ERROR, type PlayerError } from 'src/services/errors/playerErrors';
import { ageRatingOf } from 'src/services/profiles/ageLimit';
import { UI_TEXT_KEYS } from 'src/translations/keys/uiTextKeys';

type Shown = Pick<ContentMetadata, 'blackedOut' | 'parental_rating'> | undefined;

/** What stops a picture that plays already: every player asks it of the programme, of its channel, and at each change. */
export const playBlocks = (shown: readonly Shown[], ageLimit: number) => ({
  isBlackedOut: shown.some((item) => !!item?.blackedOut),
  isParentalBlocked: shown.some((item) => ageRatingOf(item) > ageLimit),
});

/** What the viewer is told of that. The age limit comes first: it is the one that can be changed. */
export function blockErrorOf({ isBlackedOut, isParentalBlocked }: ReturnType<typeof playBlocks>): PlayerError {
  if (isParentalBlocked) return UI_TEXT_KEYS.PROFILE_BLOCK_PROGRAM_MESSAGE;
  return isBlackedOut ? BLACKOUT_ERROR : undefined;
}
