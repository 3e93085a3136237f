import { createSelector } from 'reselect';
import { API_CONFIG, API_CONFIG_GUEST, BUILT_IN_GUEST_API_CONFIG } from 'src/environments/apiConfig';
import { Env } from 'src/environments/env';
import type { RouteTable } from 'src/environments/types';
import type { StoreState } from '../state';

const DEFAULT_TIMEOUT_MS = 10_000;

const noStreams: Readonly<Record<string, string>> = {};

const routesOf = (state: StoreState): RouteTable | undefined => state.config.api?.routes;
const selectRoute = (group: string, key: string) => (state: StoreState) => routesOf(state)?.[group]?.[key];

/**
 * The routes that are built into the client. Signing in and out must work even if the stored routes lack their
 * addresses.
 */
function builtInRoutes({ user: { selectedEnv, isGuest } }: StoreState): RouteTable {
  const isKnown = Object.values(Env).some((env) => env === selectedEnv);
  if (!isKnown) return BUILT_IN_GUEST_API_CONFIG.routes;
  return (isGuest ? API_CONFIG_GUEST(selectedEnv) : API_CONFIG(selectedEnv)).routes;
}

const selectAuthRoute = (key: string) => (state: StoreState) =>
  routesOf(state)?.Auth?.[key] ?? builtInRoutes(state).Auth?.[key];

export const selectAuthenticationLogoutUrl = selectAuthRoute('authentication_logout');
export const selectAuthenticationSSOLoginUrl = selectAuthRoute('authentication_sso_login');

export const selectBookmarkURL = selectRoute('Vod', 'bookmark');
export const selectContentProvidersURL = selectRoute('Vod', 'content_providers_index');
export const selectStartPurchasedVideoURL = selectRoute('Vod', 'purchased_vod_view');
export const selectPurchaseVerificationURL = selectRoute('Vod', 'purchase_verification');
export const selectUserConsentsUrl = selectRoute('Monitoring', 'user_consents');
export const selectUserMonitoringUrl = selectRoute('Monitoring', 'user_monitoring');
export const selectUserEntitlementsUrl = selectRoute('User', 'user_entitlements');
export const selectUserPartnerStatusUrl = selectRoute('User', 'partner_status');

export const selectGetProfilesURL = selectRoute('User', 'user_profiles');
export const selectActivateProfileURL = selectRoute('User', 'activate_profile');
export const selectInitializeProfileURL = selectRoute('User', 'initialize_profile');
export const selectVerifyPinURL = selectRoute('User', 'verify_pin');

// Nothing calls the five selectors below, and no route table contains their routes.
export const selectSearchUrl = selectRoute('Vod', 'vod_search_autocomplete');
export const selectChannelStreams = (state: StoreState) => routesOf(state)?.Channel_Stream_Hls ?? noStreams;
export const selectLiveStream = (state: StoreState) => routesOf(state)?.Live_Stream_Hls?.live_one ?? '';
export const selectTrailer = (state: StoreState) => routesOf(state)?.Entitlement?.trailer_playback ?? '';
export const selectVOD = (state: StoreState) => routesOf(state)?.Vod_Stream?.vod_two ?? '';

/** Returns a new object at every call, so select a single field of it in `useSelector`. */
export function selectSearchConfig(state: StoreState) {
  const settings = state.config.app?.search_settings;
  return { key_threshold: settings?.key_threshold, trigger_timeout: settings?.trigger_timeout };
}

/** How long a sign-on page may take to load, in milliseconds. */
export const selectTimeoutLimit = createSelector(
  (state: StoreState) => state.config.api,
  (api): number => (typeof api?.timeout_limit === 'number' ? api.timeout_limit : DEFAULT_TIMEOUT_MS),
);
