import { PROFILE_TEXT_KEYS as KEYS } from 'src/components/profiles/profileTextKeys';
import { MAX_PROFILES } from 'src/services/profiles/profileNames';
import type { Profile } from 'src/services/profiles/profileTypes';
import { NEW_PROFILE_ITEM } from './newProfileItem';

/** The profiles, and a tile to add one while there is room. */
export const selectionTiles = (profiles: readonly Profile[] = []): Profile[] =>
  profiles.length < MAX_PROFILES ? [...profiles, NEW_PROFILE_ITEM] : [...profiles];

interface Selection {
  isManaging: boolean;
  /** Whether the account's profiles have been set up. */
  isInitialized: boolean;
  profileCount: number;
}

export function selectionTexts({ isManaging, isInitialized, profileCount }: Selection) {
  if (isManaging) {
    return { title: KEYS.PROFILES_EDIT_PROFILE_TITLE, description: KEYS.PROFILES_EDIT_PROFILE_DESCRIPTION };
  }
  if (!isInitialized) {
    return {
      title: KEYS.PROFILE_PROFILE_SELECTION_FIRST_TIME_TITLE,
      description: KEYS.PROFILE_PROFILE_SELECTION_FIRST_TIME_DESCRIPTION,
    };
  }
  // The description suggests adding a profile, which is impossible in a full account.
  const description = profileCount === MAX_PROFILES ? undefined : KEYS.PROFILE_PROFILE_SELECTION_DESCRIPTION;
  return { title: KEYS.PROFILE_PROFILE_SELECTION_TITLE, description };
}
