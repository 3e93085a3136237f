import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import type { ContentRating, UserAvatar } from 'src/config/types';
import { validateProfileName } from 'src/services/profiles/profileNames';
import type { Profile, ProfileData } from 'src/services/profiles/profileTypes';

/** The age limit of a new kids profile if the configuration contains no limits. A kids profile must always have one. */
const LOWEST_KIDS_RATING: ContentRating = { value: 0, forKids: true };

interface ProfileSwitch {
  profile: Profile;
  isKids: boolean;
  currentRating?: ContentRating;
  /** In configuration order, lowest first. */
  ratings?: readonly ContentRating[];
  countryCode: string;
}

/**
 * Returns the age limit after a switch of kids mode. If kids mode is switched back, the profile keeps its saved limit.
 */
export function ratingAfterSwitch({ profile, isKids, currentRating, ratings = [], countryCode }: ProfileSwitch) {
  if (isKids === !!profile.kids) return currentRating;
  if (isKids) return ratings[0] ?? LOWEST_KIDS_RATING;
  // In Norway, adults get the second highest limit.
  return (countryCode === 'no' ? ratings.at(-2) : undefined) ?? ratings.at(-1);
}

/**
 * Returns the text key of the hint that says what the switch of kids mode will change. Returns undefined if kids mode
 * is as it was saved.
 */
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
  /** The age limit that was set in the form, by the user or by a switch of kids mode. */
  rating?: ContentRating;
}

/** Returns what to save. A blank name is left out, so that a new avatar can be saved without it. */
export function profileChanges(profile: Profile, { name, avatar, isKids, rating }: EditedForm): ProfileData {
  const isSwitched = isKids !== !!profile.kids;
  const isLimited = rating?.value !== profile.parentalLevel || (isSwitched && isKids);
  return {
    ...(validateProfileName(name) && { name }),
    ...(avatar && avatar.key !== profile.avatarId && { avatarId: avatar.key }),
    ...(isSwitched && { kids: isKids }),
    // If no limit is set, this value is undefined, and the request doesn't contain it.
    ...(isLimited && { parentalLevel: rating?.value }),
  };
}
