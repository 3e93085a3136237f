import type { Profile } from 'src/services/profiles/profileTypes';

export const LIMIT_BEHIND_PIN = 18;
const COUNTRY_WITH_PIN = 'no';

/** A country's usual limit, though ticked, is not the profile's own until it is chosen. */
export function onLimitPressed(
  limit: number,
  profile: Pick<Profile, 'parentalLevel'> | undefined,
  countryCode: string | undefined,
): 'leave' | 'askForPin' | 'save' {
  if (!profile || profile.parentalLevel === limit) return 'leave';
  return countryCode === COUNTRY_WITH_PIN && limit === LIMIT_BEHIND_PIN ? 'askForPin' : 'save';
}
