import type { Profile } from 'src/services/profiles/profileTypes';

export interface ProfilesSlice {
  profiles?: Profile[];
  activeProfile?: Profile;
  /** Whether the account's profiles have been set up. */
  initialized: boolean;
  /** The back end reported that the profile in use no longer exists. */
  profileDeletedError: boolean;
  exitKidsModalVisible: boolean;
  isRememberMeActive: boolean;
  rememberProfileId?: string;
  /** The active profile's kids flag was changed. The configuration must be loaded again before the profile is used. */
  needsReload: boolean;
}
