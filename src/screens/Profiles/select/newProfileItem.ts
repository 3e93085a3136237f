import { PROFILE_TEXT_KEYS } from 'src/components/profiles/profileTextKeys';
import type { Profile } from 'src/services/profiles/profileTypes';

/** The "add profile" tile, which is part of the list of profiles. Its empty id distinguishes it from real profiles. */
export const NEW_PROFILE_ITEM: Profile = {
  id: '',
  name: PROFILE_TEXT_KEYS.PROFILE_PROFILE_SELECTION_ADD_PROFILE,
  default: false,
};
