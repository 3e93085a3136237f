import { hasExpired } from 'src/services/data-manager/session';
import { selectUserConsentsUrl } from 'src/store/config/routeSelectors';
import { selectMainMenuPagesConfig } from 'src/store/config/selectors';
import { selectInitializedProfile, selectProfiles, selectRememberProfileId } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import {
  selectIfLogoutRequestPending,
  selectIfRefreshTokenRequestPending,
  selectSSOAuthData,
  selectUserData,
  selectUserGetConsentsStatus,
} from 'src/store/user/selectors';
import type { BootstrapInputs } from './types';

export function readBootstrapInputs(state: StoreState, nowMs: number): BootstrapInputs {
  const session = selectUserData(state);
  return {
    session: session?.accessToken ? session : null,
    isSessionExpired: !!session && hasExpired(session, nowMs),
    hasSignOnCode: !!selectSSOAuthData(state)?.code,
    isLoggingOut: selectIfLogoutRequestPending(state),
    isRefreshing: selectIfRefreshTokenRequestPending(state),
    hasConsentsUrl: !!selectUserConsentsUrl(state),
    consentsStatus: selectUserGetConsentsStatus(state),
    hasMenu: selectMainMenuPagesConfig(state).length > 0,
    profiles: selectProfiles(state),
    areProfilesInitialized: selectInitializedProfile(state),
    rememberedProfileId: selectRememberProfileId(state),
  };
}
