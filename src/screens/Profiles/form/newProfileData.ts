import type { ContentRating, UserAvatar } from 'src/config/types';
import type { Profile, ProfileData } from 'src/services/profiles/profileTypes';

interface FilledForm {
  name: string;
  avatar?: UserAvatar;
  isKids: boolean;
  rating?: ContentRating;
}

/** Returns the data of a new profile. It starts with the owner's languages. */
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
  // `kids` is sent even if the configuration contains no age limits. Without it, a kids profile would become an
  // adult's.
  ...(isKids && { kids: true }),
});
