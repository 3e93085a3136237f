import type { Profile } from 'src/services/profiles/profileTypes';

export const SET_PROFILES = 'PROFILES::SET_PROFILES' as const;
export const SET_INITIALIZED_PROFILE = 'PROFILES::SET_INITIALIZED_PROFILE' as const;
export const SET_ACTIVE_PROFILE = 'PROFILES::SET_ACTIVE_PROFILE' as const;
export const UPDATE_PROFILE = 'PROFILES::UPDATE_PROFILE' as const;
export const REMOVE_ACTIVE_PROFILE = 'PROFILES::REMOVE_ACTIVE_PROFILE' as const;
export const HANDLE_ACTIVATE_PROFILE = 'PROFILES::HANDLE_ACTIVATE_PROFILE' as const;
export const SET_PROFILE_DELETED_ERROR = 'PROFILES::SET_PROFILE_DELETED_ERROR' as const;
export const SHOW_EXIT_KIDS_MODAL = 'PROFILES::SHOW_EXIT_KIDS_MODAL' as const;
export const HIDE_EXIT_KIDS_MODAL = 'PROFILES::HIDE_EXIT_KIDS_MODAL' as const;
export const TOGGLE_REMEMBER_ME = 'PROFILES::TOGGLE_REMEMBER_ME' as const;
export const SET_REMEMBER_PROFILE_ID = 'PROFILES::SET_REMEMBER_PROFILE_ID' as const;
export const SET_NEEDS_RELOAD = 'PROFILES::SET_NEEDS_RELOAD' as const;

interface ActivationOptions {
  /** If it returns a promise, the activation waits for it. */
  onSuccess?: () => unknown;
  onError?: (error: unknown) => void;
  /** True if the caller opens the next screen itself. Otherwise, the tabs open after the activation. */
  noRedirect?: boolean;
  /**
   * True to apply the profile's limits to the stored configuration. Otherwise, the configuration is requested from the
   * service.
   */
  applyNewConditions?: boolean;
}

export const setProfiles = (profiles: Profile[]) => ({ type: SET_PROFILES, payload: { profiles } });
export const setInitializedProfile = (init: boolean) => ({ type: SET_INITIALIZED_PROFILE, payload: { init } });
/** Without a profile, the active profile becomes an object without an id, not undefined. */
export const setActiveProfile = (profile?: Profile) => ({ type: SET_ACTIVE_PROFILE, payload: { profile } });
/** Replaces the active profile in the store only. `profileOperations` changes it at the back end. */
export const updateProfile = (profile: Profile) => ({ type: UPDATE_PROFILE, payload: { profile } });
export const removeActiveProfile = () => ({ type: REMOVE_ACTIVE_PROFILE });
/** Switches the client to a profile that the back end has already activated. */
export const handleActivateProfile = (
  profile: Profile,
  { onSuccess, onError, noRedirect = false, applyNewConditions = true }: ActivationOptions = {},
) => ({
  type: HANDLE_ACTIVATE_PROFILE,
  payload: { profile },
  meta: { onSuccess, onError, noRedirect, applyNewConditions },
});
export const setProfileDeletedError = (error: boolean) => ({ type: SET_PROFILE_DELETED_ERROR, payload: { error } });
export const showExitKidsModal = () => ({ type: SHOW_EXIT_KIDS_MODAL });
export const hideExitKidsModal = () => ({ type: HIDE_EXIT_KIDS_MODAL });
export const toggleRememberMe = (value: boolean) => ({ type: TOGGLE_REMEMBER_ME, payload: { value } });
export const setRememberProfileId = (profileId: string) => ({
  type: SET_REMEMBER_PROFILE_ID,
  payload: { profileId },
});
export const setNeedsReload = (needsReload: boolean) => ({ type: SET_NEEDS_RELOAD, payload: { needsReload } });
