import type { ContentRating, UserAvatar } from 'src/config/types';
import type { Profile, ProfileData } from 'src/services/profiles/profileTypes';

interface FilledForm {
  name: string;
  avatar?: UserAvatar;
  isKids: boolean;
  rating?: ContentRating;
}

/** A new profile starts with the owner's languages. */
export const newProfileData = (
  { name, avatar, isKids, rating }: FilledForm,
  owner: Profile | undefined,
  bestLanguage: string,
): ProfileData => ({
  name,
  appLanguage: owner?.appLanguage ?? bestLanguage,
  subtitleLanguage: owner?.subtitleLanguage ?? bestLanguage,
  audioLanguage: owner?.audioLanguage ?? bestLanguage,
  ...(avatar && { avatarId: avatar.key }),
  ...(rating && { parentalLevel: rating.value }),
  // Also without a limit: a child's profile must not become an adult's because the configuration lists no limits.
  ...(isKids && { kids: true }),
});
