/**
 * Loads the account's profiles into the store. The last response is also cached on the device, in case the profile
 * service fails.
 */
import { getProfileList, type ProfileRequest, updateProfileRequest } from 'src/services/data-manager/profiles';
import { createResponseOrder } from 'src/services/http/responseOrder';
import { getSession } from 'src/services/http/session';
import type { Profile } from 'src/services/profiles/profileTypes';
import { noteRequest } from 'src/services/refresh/requestTimes';
import { cacheResponse } from 'src/services/responseCache/responseCache';
import { retryEveryMinute } from 'src/services/responseCache/retryLater';
import { getConfig } from 'src/store/config/actions';
import { selectGetProfilesURL } from 'src/store/config/routeSelectors';
import { selectIfConfigRequestPending } from 'src/store/config/selectors';
import type { ClientStore } from 'src/store/core/store';
import {
  setActiveProfile,
  setInitializedProfile,
  setProfileDeletedError,
  setProfiles,
} from 'src/store/profiles/actions';
import { selectActiveProfile, selectInitializedProfile, selectProfiles } from 'src/store/profiles/selectors';
import { getUserConsents, setAppLanguage } from 'src/store/user/actions';
import { selectAccessToken } from 'src/store/user/selectors';

type Store = Pick<ClientStore, 'getState' | 'dispatch'>;

export interface ProfileList {
  profiles: Profile[];
  /** False if the profile service has failed. `profiles` is then the last list that this device has received. */
  isFresh: boolean;
}

type ProfilesResponse = Awaited<ReturnType<typeof getProfileList>>['value'];

const responses = createResponseOrder();

export async function loadProfileList(store: Store, request: ProfileRequest): Promise<ProfileList> {
  noteRequest('profiles');
  const viewer = getSession().getViewer();
  const accept = responses.startRequest();
  const storeList = ({ profiles, initialized }: ProfilesResponse, isFresh: boolean): ProfileList => {
    if (accept()) {
      store.dispatch(setProfiles(profiles.map((profile) => ({ ...profile }))));
      store.dispatch(setInitializedProfile(initialized));
    }
    // This is not always the list of the response, because a late one may lack the viewer's latest change, such as a
    // lower age limit.
    return { profiles: selectProfiles(store.getState()) ?? [], isFresh };
  };
  const { value, isFresh, slowResponse } = await getProfileList(request);
  if (getSession().getViewer() !== viewer) throw new Error('These are the profiles of the last user.');
  void slowResponse?.then((response) => {
    if (response) updateActiveProfile(store, storeList(response, true));
    else retryEveryMinute('profiles', () => refetchProfileList(store));
  });
  return storeList(value, isFresh);
}

/**
 * Applies a change to the stored list of profiles after the back end has accepted it. So the screens show the change
 * even if the list can't be loaded again.
 */
export function updateProfileList(store: Store, change: (profiles: Profile[]) => Profile[]) {
  const known = selectProfiles(store.getState());
  if (!known) return;
  const profiles = change(known);
  responses.noteChange();
  store.dispatch(setProfiles(profiles));
  // Also updates the cached response. If the service fails at the next start, an old one would bring back a deleted
  // profile, or a child's previous age limit.
  void cacheResponse('profiles', { profiles, initialized: selectInitializedProfile(store.getState()) });
}

/**
 * Loads the list of profiles again, after an outage of the profile service or when the viewer returns to the client. In
 * the meantime, another device may have changed or deleted the active profile.
 */
export async function refetchProfileList(store: Store) {
  const url = selectGetProfilesURL(store.getState());
  const accessToken = selectAccessToken(store.getState());
  const list =
    url && accessToken ? await loadProfileList(store, { url, accessToken }).catch(() => undefined) : undefined;
  if (list) updateActiveProfile(store, list);
}

/** Applies what another device has changed in the active profile. */
function updateActiveProfile(store: Store, { profiles, isFresh }: ProfileList) {
  const active = selectActiveProfile(store.getState());
  if (!active?.id) return;
  const listed = profiles.find(({ id }) => id === active.id);
  // If the service fails, the cached list still contains this device's own changes. But it may be out of date, so only a
  // fresh list proves that a profile was deleted.
  if (listed) replaceActiveProfile(store, listed);
  else if (isFresh) store.dispatch(setProfileDeletedError(true));
}

/** How many languages that the viewer has chosen are still being saved. */
let languageSaves = 0;

/** Saves changes of a profile. Until then, no list of profiles replaces a language that the viewer has chosen. */
export async function saveProfile(request: Parameters<typeof updateProfileRequest>[0]): Promise<void> {
  const saves = request.profileData.appLanguage ? 1 : 0;
  languageSaves += saves;
  try {
    await updateProfileRequest(request);
  } finally {
    languageSaves -= saves;
  }
}

/**
 * Replaces the active profile by the version from the list. Another device may have changed its language or its age
 * limit, and the texts and pages then change, too.
 */
export function replaceActiveProfile(store: Store, listed: Profile | undefined) {
  const former = selectActiveProfile(store.getState());
  store.dispatch(setActiveProfile(listed));
  if (!former?.id || !listed) return;
  const { appLanguage } = listed;
  if (appLanguage && appLanguage !== former.appLanguage && languageSaves === 0) {
    store.dispatch(setAppLanguage(appLanguage));
    store.dispatch(getUserConsents({ silently: true }));
  }
  // The configuration contains different pages and rows for kids and for each age limit, so it must be loaded again. If
  // it is loading already, it starts again by itself for the changed profile.
  const hasOtherPages = listed.kids !== former.kids || listed.parentalLevel !== former.parentalLevel;
  if (hasOtherPages && !selectIfConfigRequestPending(store.getState())) {
    store.dispatch(getConfig({ isGuest: false, applyNewConditions: true }));
  }
}
