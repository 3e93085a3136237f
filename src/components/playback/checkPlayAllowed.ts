import type { ContentMetadata } from 'src/services/content/types';
import { ageRatingOf } from 'src/services/profiles/ageLimit';

export type PlayRefusal = 'blackout' | 'ageLimit';

export const isAgeAllowed = (item: ContentMetadata, ageLimit: number) => ageRatingOf(item) <= ageLimit;

/**
 * Returns why the user may not watch a programme, or undefined if it may be played. If the programme is blacked out and
 * also above the age limit, the reason is the blackout.
 */
export function checkPlayAllowed(programme: ContentMetadata, ageLimit: number): PlayRefusal | undefined {
  if (programme.blackedOut) return 'blackout';
  return isAgeAllowed(programme, ageLimit) ? undefined : 'ageLimit';
}
