import type { Profile } from 'src/services/profiles/profileTypes';
import { change, injectReducer } from '../core/injectReducer';
import { keepUnchanged } from '../core/keepUnchanged';
import { LOGOUT_SUCCESS } from '../user/actions';
import * as type from './actions';
import type { ProfilesSlice } from './types';

// Lists every field, even those without a value, because a start restores only fields that the initial state has.
const initialState: ProfilesSlice = {
  profiles: undefined,
  activeProfile: undefined,
  initialized: false,
  profileDeletedError: false,
  exitKidsModalVisible: false,
  isRememberMeActive: false,
  rememberProfileId: undefined,
  needsReload: false,
};

export const profilesReducer = injectReducer<ProfilesSlice>(initialState, {
  [type.SET_PROFILES]: change(({ profiles }, state) => ({ profiles: keepUnchanged(state.profiles, profiles) })),
  [type.SET_INITIALIZED_PROFILE]: change(({ init }) => ({ initialized: init })),
  [type.SET_ACTIVE_PROFILE]: change(({ profile }, { activeProfile }) => ({
    activeProfile: keepUnchanged(activeProfile, { ...profile, parentalLevel: profile?.parentalLevel } as Profile),
  })),
  [type.UPDATE_PROFILE]: change(({ profile }, { activeProfile }) => ({
    activeProfile: keepUnchanged(activeProfile, profile),
  })),
  [type.REMOVE_ACTIVE_PROFILE]: change(() => ({ activeProfile: undefined })),
  [type.SET_PROFILE_DELETED_ERROR]: change(({ error }) => ({ profileDeletedError: error })),
  [type.SHOW_EXIT_KIDS_MODAL]: change(() => ({ exitKidsModalVisible: true })),
  [type.HIDE_EXIT_KIDS_MODAL]: change(() => ({ exitKidsModalVisible: false })),
  [type.TOGGLE_REMEMBER_ME]: change(({ value }, { rememberProfileId }) => ({
    isRememberMeActive: value,
    rememberProfileId: value ? rememberProfileId : undefined,
  })),
  [type.SET_REMEMBER_PROFILE_ID]: change(({ profileId }) => ({ rememberProfileId: profileId })),
  [type.SET_NEEDS_RELOAD]: change(({ needsReload }) => ({ needsReload })),
  [LOGOUT_SUCCESS]: () => initialState,
});
