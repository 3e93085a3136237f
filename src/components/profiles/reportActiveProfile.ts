import { activateProfileRequest } from 'src/services/data-manager/profiles';
import { BACKEND_CODE } from 'src/services/errors/backendCodes';
import { isApiError } from 'src/services/http/ApiError';
import { retryLater } from 'src/services/responseCache/retryLater';
import { selectActivateProfileURL } from 'src/store/config/routeSelectors';
import type { ClientStore } from 'src/store/core/store';
import { setProfileDeletedError } from 'src/store/profiles/actions';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectAccessToken } from 'src/store/user/selectors';

type Store = Pick<ClientStore, 'getState' | 'dispatch'>;

/**
 * Tells the back end which profile is active. It only throws if the profile has been deleted. After any other failure,
 * the request is retried later, and the chosen profile stays active. If the client returned to the previous profile
 * instead, a child might get a profile without an age limit.
 */
export async function reportActiveProfile(store: Store, profileId: string): Promise<void> {
  const url = selectActivateProfileURL(store.getState())?.replace('{profileId}', () => encodeURIComponent(profileId));
  if (!url) return;
  try {
    await activateProfileRequest({ url, accessToken: selectAccessToken(store.getState()) });
  } catch (error) {
    if (isDeletedProfile(error)) throw error;
    retryLater('activation', () => {
      if (selectActiveProfile(store.getState())?.id !== profileId) return;
      reportActiveProfile(store, profileId).catch(() => store.dispatch(setProfileDeletedError(true)));
    });
  }
}

const isDeletedProfile = (error: unknown) =>
  isApiError(error) && error.response?.data?.errorCode === BACKEND_CODE.PROFILE_DELETED;
