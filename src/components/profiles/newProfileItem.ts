import type { Profile } from 'src/services/profiles/profileTypes';
import { PROFILE_TEXT_KEYS } from './profileTextKeys';

/** The "add profile" tile is listed among the profiles. The empty id tells it from real ones. */
export const NEW_PROFILE_ITEM: Profile = {
  id: '',
  name: PROFILE_TEXT_KEYS.PROFILE_PROFILE_SELECTION_ADD_PROFILE,
  default: false,
};
