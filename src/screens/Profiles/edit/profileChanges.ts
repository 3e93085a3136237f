import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import type { ContentRating, UserAvatar } from 'src/config/types';
import { validateProfileName } from 'src/services/profiles/profileNames';
import type { Profile, ProfileData } from 'src/services/profiles/profileTypes';

/** Used if the configuration has no limits: a new kids profile must have one. */
const LOWEST_KIDS_RATING: ContentRating = { value: 0, forKids: true };

interface ProfileSwitch {
  profile: Profile;
  isKids: boolean;
  currentRating?: ContentRating;
  /** In configuration order, lowest first. */
  ratings?: readonly ContentRating[];
  countryCode: string;
}

/** The limit that a profile starts with when its kids mode is switched; switched back, it keeps its own. */
export function ratingAfterSwitch({ profile, isKids, currentRating, ratings = [], countryCode }: ProfileSwitch) {
  if (isKids === !!profile.kids) return currentRating;
  if (isKids) return ratings[0] ?? LOWEST_KIDS_RATING;
  // Norway's adults have the limit before the last.
  return (countryCode === 'no' ? ratings.at(-2) : undefined) ?? ratings.at(-1);
}

/** The text key of what switching kids mode will change. */
export function switchText(profile: Profile, isKids: boolean) {
  if (isKids === !!profile.kids) return undefined;
  return isKids
    ? PROFILE_TEXT_KEYS.PROFILE_EDIT_PROFILE_SWITCH_STANDARD_TO_KID
    : PROFILE_TEXT_KEYS.PROFILE_EDIT_PROFILE_SWITCH_KID_TO_STANDARD;
}

interface EditedForm {
  name: string;
  avatar?: UserAvatar;
  isKids: boolean;
  /** The limit chosen here, by the user or by a switch. */
  rating?: ContentRating;
}

/** What a save sends. A blank name is left out: another change goes through without it. */
export function profileChanges(profile: Profile, { name, avatar, isKids, rating }: EditedForm): ProfileData {
  const isSwitched = isKids !== !!profile.kids;
  const isLimited = rating?.value !== profile.parentalLevel || (isSwitched && isKids);
  return {
    ...(validateProfileName(name) && { name }),
    ...(avatar && avatar.key !== profile.avatarId && { avatarId: avatar.key }),
    ...(isSwitched && { kids: isKids }),
    // Without a chosen limit the field has no value, and the request leaves it out.
    ...(isLimited && { parentalLevel: rating?.value }),
  };
}
