import type { Profile } from 'src/services/profiles/profileTypes';

export interface ProfilesSlice {
  profiles?: Profile[];
  activeProfile?: Profile;
  /** Whether the account's profiles have been set up. */
  initialized: boolean;
  /** True if the back end has reported that the active profile no longer exists. */
  profileDeletedError: boolean;
  exitKidsModalVisible: boolean;
  isRememberMeActive: boolean;
  rememberProfileId?: string;
  /**
   * True if the active profile's `kids` flag was changed. The configuration must then be loaded again before the
   * profile is used.
   */
  needsReload: boolean;
}
