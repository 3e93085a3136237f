import type { ContentMetadata } from 'src/services/content/types';
import { ageRatingOf } from 'src/services/profiles/ageLimit';

export type BlockReason = 'blackout' | 'ageLimit';

export const isAgeAllowed = (item: ContentMetadata, ageLimit: number) => ageRatingOf(item) <= ageLimit;

/**
 * Returns why the user may not watch a programme, or undefined if it may be played. If the programme is blacked out and
 * also above the age limit, the reason is the blackout.
 */
export function getBlockReason(program: ContentMetadata, ageLimit: number): BlockReason | undefined {
  if (program.blackedOut) return 'blackout';
  return isAgeAllowed(program, ageLimit) ? undefined : 'ageLimit';
}
