import { warn } from 'src/platform/logger';
import {
  addProfileRequest,
  deleteProfileRequest,
  initializeProfileRequest,
  type ProfileRequest,
  verifyPinRequest,
} from 'src/services/data-manager/profiles';
import { BACKEND_CODE } from 'src/services/errors/backendCodes';
import { isApiError, isFinalRefusal } from 'src/services/http/ApiError';
import { loggableError } from 'src/services/http/loggableError';
import { findBestAvailableLanguage } from 'src/services/locale/findBestAvailableLanguage';
import { closeScreensBelow, navigationRef, watchCurrentScreen } from 'src/services/navigation/navigation';
import { missingSettings } from 'src/services/profiles/missingSettings';
import { createdAttributes, updatedAttributes } from 'src/services/profiles/profileEvents';
import {
  type ACTIVATION_TYPE,
  getProfileType,
  type PROFILE_TYPE,
  type Profile,
  type ProfileData,
} from 'src/services/profiles/profileTypes';
import { withTimeout } from 'src/services/time/withTimeout';
import { getConfig } from 'src/store/config/actions';
import { selectGetProfilesURL, selectInitializeProfileURL, selectVerifyPinURL } from 'src/store/config/routeSelectors';
import { selectLanguagesList } from 'src/store/config/selectors';
import type { ClientStore } from 'src/store/core/store';
import {
  handleActivateProfile,
  removeActiveProfile,
  setProfileDeletedError,
  updateProfile as storeActiveProfile,
} from 'src/store/profiles/actions';
import { selectActiveProfile, selectProfiles } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectAccessToken } from 'src/store/user/selectors';
import {
  SWRVE_PROFILE_ACTIVATED,
  SWRVE_PROFILE_CREATED,
  SWRVE_PROFILE_DELETED,
  SWRVE_PROFILE_UPDATED,
} from 'src/tracking/events/eventNames';
import type { Track } from 'src/tracking/events/types';
import { loadProfileList, type ProfileList, replaceActiveProfile, saveProfile, updateProfileList } from './profileList';
import { reportActiveProfile } from './reportActiveProfile';

/** The progress of one screen's operations. */
export interface ProfileProgress {
  /**
   * Whether the list of profiles is loading. It is true from the start, because screens load the list when they open.
   * After a change it stays true, because the screen closes then.
   */
  isLoading: boolean;
  /** Whether a profile is being activated. It stays true after a success, because the screen closes then. */
  isActiveLoading: boolean;
  isEditingProfile: boolean;
  error?: unknown;
  errorActivateProfile?: unknown;
  errorDeleteProfile?: unknown;
}

interface Dependencies {
  store: Pick<ClientStore, 'getState' | 'dispatch'>;
  track: Track;
  report: (progress: Partial<ProfileProgress>) => void;
}

/**
 * Returns the profile with its changes. A field without a value is not sent to the back end, so it changes nothing here
 * either.
 */
const applyChanges = (profile: Profile, changes: ProfileData): Profile => ({
  ...profile,
  ...Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined)),
});

/**
 * Creates the functions with which a screen changes the account's profiles. They never throw, but report their
 * failures. Without a session or a route they do nothing.
 */
export function createProfileOperations({ store, track, report }: Dependencies) {
  const requestTo = (selectUrl: (state: StoreState) => string | undefined): ProfileRequest | undefined => {
    const url = selectUrl(store.getState());
    const accessToken = selectAccessToken(store.getState());
    return url && accessToken ? { url, accessToken } : undefined;
  };
  const requestToProfile = (id: string) =>
    requestTo((state) => {
      const url = selectGetProfilesURL(state);
      return url && `${url}/${encodeURIComponent(id)}`;
    });
  const isActive = (id: string) => selectActiveProfile(store.getState())?.id === id;

  const changeList = (change: (profiles: Profile[]) => Profile[]) => updateProfileList(store, change);

  const resetErrors = () =>
    report({
      error: undefined,
      errorActivateProfile: undefined,
      errorDeleteProfile: undefined,
      isEditingProfile: false,
    });

  /**
   * Loads the list and returns it, or undefined after a failure. Set `keepLoading` after a change that the back end has
   * accepted. `isLoading` then stays true until the screen closes, and a failure to load the list isn't reported.
   */
  async function getProfiles(keepLoading = false): Promise<ProfileList | undefined> {
    const request = requestTo(selectGetProfilesURL);
    if (!request) return undefined;
    report({ isLoading: true });
    try {
      const list = await loadProfileList(store, request);
      resetErrors();
      const listed = list.profiles.find(({ id }) => isActive(id));
      if (selectActiveProfile(store.getState())) replaceActiveProfile(store, listed);
      return list;
    } catch (error) {
      if (keepLoading) resetErrors();
      else report({ error });
      return undefined;
    } finally {
      if (!keepLoading) report({ isLoading: false });
    }
  }

  /** Makes a profile the active one on this device, and tells the back end, which may respond late or not at all. */
  async function activateProfile(
    profile: Profile,
    activationType: ACTIVATION_TYPE,
    noRedirect?: boolean,
    onSuccess?: () => unknown,
    applyNewConditions = true,
  ) {
    if (!selectAccessToken(store.getState())) return;
    report({ isActiveLoading: true });
    try {
      const reported = reportActiveProfile(store, profile.id);
      await withTimeout(reported);
      // The user may have been signed out in the meantime. Without a user, no profile can be active.
      if (!selectAccessToken(store.getState())) return;
      reported.catch(() => store.dispatch(setProfileDeletedError(true)));
      track(
        SWRVE_PROFILE_ACTIVATED,
        { profile_id: profile.id, profile_type: getProfileType(profile), activation_type: activationType },
        { active_profile_id: profile.id },
      );
      // If no other screen opens afterwards, the open ones stay, such as the tabs below the player.
      if (onSuccess || !noRedirect) closeScreensBelow();
      const onError = (error: unknown) => report({ error, isLoading: false });
      // In the meantime, another device's change may have arrived, such as a lower age limit.
      const listed = selectProfiles(store.getState())?.find(({ id }) => id === profile.id);
      store.dispatch(handleActivateProfile(listed ?? profile, { onSuccess, onError, noRedirect, applyNewConditions }));
    } catch (error) {
      report({ errorActivateProfile: error, isActiveLoading: false });
    }
  }

  async function addProfile(profileData: ProfileData, clientRef: string) {
    const request = requestTo(selectGetProfilesURL);
    if (!request) return;
    const leaveScreen = createScreenExit();
    report({ isEditingProfile: true });
    try {
      const { data } = await addProfileRequest({ ...request, profileData, clientRef });
      if (!data?.profileId) {
        report({ isEditingProfile: false });
        return;
      }
      const created: Profile = { name: '', ...profileData, id: data.profileId };
      // A list that was requested in the meantime may have arrived first, and already contain the profile.
      changeList((profiles) => (profiles.some(({ id }) => id === created.id) ? profiles : [...profiles, created]));
      const list = await getProfiles(true);
      const listed = list ? list.profiles.find(({ id }) => id === created.id) : created;
      if (!listed) return;
      track(SWRVE_PROFILE_CREATED, createdAttributes(listed));
      leaveScreen();
    } catch (error) {
      report({ error, isEditingProfile: false, isLoading: false });
    }
  }

  /** Changes the given fields of a profile on the server. Returns whether that has succeeded. */
  async function updateProfile(
    profileData: ProfileData,
    profileId: string,
    onDone?: () => void,
    goBack = true,
    skipConfigReload = false,
  ): Promise<boolean> {
    const request = requestToProfile(profileId);
    if (!request) return false;
    const leaveScreen = createScreenExit();
    report({ isEditingProfile: true });
    try {
      await saveProfile({ ...request, profileData });
      const stored = selectProfiles(store.getState())?.find(({ id }) => id === profileId);
      const active = selectActiveProfile(store.getState());
      const changesActive = active?.id === profileId;
      track(SWRVE_PROFILE_UPDATED, updatedAttributes(profileId, stored, profileData, changesActive));
      changeList((profiles) => profiles.map((one) => (one.id === profileId ? applyChanges(one, profileData) : one)));
      if (changesActive) store.dispatch(storeActiveProfile(applyChanges(active, profileData)));
      await getProfiles(true);
      // The configuration contains different pages and rows for kids and for each age limit.
      const changesContent = 'parentalLevel' in profileData || 'kids' in profileData;
      if (changesActive && changesContent && !skipConfigReload) {
        store.dispatch(getConfig({ isGuest: false, applyNewConditions: true }));
      }
      onDone?.();
      if (goBack) leaveScreen();
      return true;
    } catch (error) {
      report({ error, isEditingProfile: false });
      return false;
    }
  }

  async function deleteProfile(profileId: string, profileType: PROFILE_TYPE, onDone?: () => void) {
    const request = requestToProfile(profileId);
    if (!request) return;
    const leaveScreen = createScreenExit();
    report({ isEditingProfile: true });
    try {
      await deleteProfileRequest(request);
      const deletesActive = isActive(profileId);
      track(SWRVE_PROFILE_DELETED, {
        profile_id: profileId,
        profile_type: profileType,
        active_profile: deletesActive,
      });
      changeList((profiles) => profiles.filter(({ id }) => id !== profileId));
      await getProfiles(true);
      if (deletesActive) store.dispatch(removeActiveProfile());
      onDone?.();
      leaveScreen();
    } catch (error) {
      report({ errorDeleteProfile: error, isEditingProfile: false });
    }
  }

  /**
   * Fills in the missing settings of the owner's profile, and tells the back end that the account's profiles are set
   * up. Reports nothing to the screen, because the user can choose a profile even if this fails. The next start tries
   * again, unless the back end has refused the settings: it would refuse them at every start.
   */
  async function updateAndInitializeFirstTimeUseProfileSettings(profile: Profile) {
    const request = requestTo(selectInitializeProfileURL);
    if (!request) return;
    const bestLanguage = findBestAvailableLanguage(selectLanguagesList(store.getState()));
    let failure: unknown;
    const inBackground = createProfileOperations({ store, track, report: ({ error }) => (failure ??= error) });
    await inBackground.updateProfile(missingSettings(profile, bestLanguage), profile.id, undefined, false);
    if (failure && !isRejected(failure)) return;
    await initializeProfileRequest(request).catch((error) => warn('profileOperations', loggableError(error)));
  }

  /** Returns undefined if the back end has not said whether the PIN is right. */
  async function verifyPin(pin: string): Promise<boolean | undefined> {
    const request = requestTo(selectVerifyPinURL);
    if (!request) return undefined;
    report({ isLoading: true });
    try {
      await verifyPinRequest({ ...request, pin });
      return true;
    } catch (error) {
      return isRejected(error) ? false : undefined;
    }
  }

  return {
    getProfiles,
    activateProfile,
    addProfile,
    updateProfile,
    deleteProfile,
    resetErrors,
    updateAndInitializeFirstTimeUseProfileSettings,
    verifyPin,
  };
}

/**
 * Whether the back end has rejected what was sent, for example a wrong PIN. A failing service or an expired session says
 * nothing about the PIN, and must not use up the user's attempts.
 */
function isRejected(error: unknown): boolean {
  const response = isApiError(error) ? error.response : undefined;
  return isFinalRefusal(response?.status) && response?.data?.errorCode !== BACKEND_CODE.TOKEN_EXPIRED;
}

/** Returns a function that leaves the current screen, unless the user has left it in the meantime. */
function createScreenExit() {
  const isStillOpen = watchCurrentScreen();
  return () => {
    if (isStillOpen() && navigationRef.canGoBack()) navigationRef.goBack();
  };
}
