import type { Profile } from 'src/services/profiles/profileTypes';

export const LIMIT_BEHIND_PIN = 18;
const COUNTRY_WITH_PIN = 'no';

/**
 * Decides what a press on an age limit does. The page closes without saving if the profile already has this limit. If
 * the profile has no limit, the list marks the usual limit of the country, but a press on it must still save it.
 */
export function onLimitPressed(
  limit: number,
  profile: Pick<Profile, 'parentalLevel'> | undefined,
  countryCode: string | undefined,
): 'leave' | 'askForPin' | 'save' {
  if (!profile || profile.parentalLevel === limit) return 'leave';
  return countryCode === COUNTRY_WITH_PIN && limit === LIMIT_BEHIND_PIN ? 'askForPin' : 'save';
}
