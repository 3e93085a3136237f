import type { ContentMetadata } from 'src/services/content/types';
import { ageLimitOf, ageRatingOf } from 'src/services/profiles/ageLimit';
import type { Profile } from 'src/services/profiles/profileTypes';

export type PlayRefusal = 'blackout' | 'ageLimit';
type Viewer = Pick<Profile, 'parentalLevel'> | undefined;

export const isAgeAllowed = (item: ContentMetadata, profile: Viewer, countryCode: string | undefined) =>
  ageRatingOf(item) <= ageLimitOf(profile, countryCode);

/**
 * Returns why the user may not watch a programme, or undefined if it may be played. If the programme is blacked out and
 * also above the age limit, the reason is the blackout.
 */
export function checkPlayAllowed(
  programme: ContentMetadata,
  profile: Viewer,
  countryCode: string | undefined,
): PlayRefusal | undefined {
  if (programme.blackedOut) return 'blackout';
  return isAgeAllowed(programme, profile, countryCode) ? undefined : 'ageLimit';
}
