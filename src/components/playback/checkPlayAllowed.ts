import type { ContentMetadata } from 'src/services/content/types';
import { ageLimitOf, ageRatingOf } from 'src/services/profiles/ageLimit';
import type { Profile } from 'src/services/profiles/profileTypes';

export type PlayRefusal = 'blackout' | 'ageLimit';
type Viewer = Pick<Profile, 'parentalLevel'> | undefined;

export const isAgeAllowed = (item: ContentMetadata, profile: Viewer, countryCode: string | undefined) =>
  ageRatingOf(item) <= ageLimitOf(profile, countryCode);

/** Why the viewer may not watch a programme, the blackout first. Nothing when it may be watched. */
export function checkPlayAllowed(
  programme: ContentMetadata,
  profile: Viewer,
  countryCode: string | undefined,
): PlayRefusal | undefined {
  if (programme.blackedOut) return 'blackout';
  return isAgeAllowed(programme, profile, countryCode) ? undefined : 'ageLimit';
}
