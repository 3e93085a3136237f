import type { Profile } from 'src/services/profiles/profileTypes';

export const LIMIT_BEHIND_PIN = 18;
const COUNTRY_WITH_PIN = 'no';

/**
 * Decides what a press on an age limit does. If a profile has no limit of its own, the list marks the usual limit of
 * its country. A press on that limit must still save it.
 */
export function onLimitPressed(
  limit: number,
  profile: Pick<Profile, 'parentalLevel'> | undefined,
  countryCode: string | undefined,
): 'leave' | 'askForPin' | 'save' {
  if (!profile || profile.parentalLevel === limit) return 'leave';
  return countryCode === COUNTRY_WITH_PIN && limit === LIMIT_BEHIND_PIN ? 'askForPin' : 'save';
}
