import { ageLimitOf } from 'src/services/profiles/ageLimit';
import type { StoreState } from '../state';
import { selectUserCountryCode } from '../user/selectors';

export const selectProfiles = (state: StoreState) => state.profiles.profiles;
export const selectActiveProfile = (state: StoreState) => state.profiles.activeProfile;
/** The highest age rating that the active profile may watch. */
export const selectAgeLimit = (state: StoreState) =>
  ageLimitOf(selectActiveProfile(state), selectUserCountryCode(state));
export const selectOwnerProfile = (state: StoreState) =>
  state.profiles.profiles?.find((profile) => profile.default === true);
export const selectInitializedProfile = (state: StoreState) => state.profiles.initialized;
export const selectIsRememberMeActive = (state: StoreState) => state.profiles.isRememberMeActive;
export const selectRememberProfileId = (state: StoreState) => state.profiles.rememberProfileId;
export const selectNeedsReload = (state: StoreState) => state.profiles.needsReload;
export const selectProfileDeletedError = (state: StoreState) => state.profiles.profileDeletedError;
export const selectExitKidsModalVisible = (state: StoreState) => state.profiles.exitKidsModalVisible;
