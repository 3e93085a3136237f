import type { Profile } from 'src/store/profiles/types';
import { PROFILE_TEXT_KEYS } from './profileTextKeys';

/** The tile that adds a profile stands among the profiles; no real one has an empty id. */
export const NEW_PROFILE_ITEM: Profile = {
  id: '',
  name: PROFILE_TEXT_KEYS.PROFILE_PROFILE_SELECTION_ADD_PROFILE,
  default: false,
};
