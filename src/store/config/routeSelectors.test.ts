import { API_CONFIG, API_CONFIG_GUEST } from 'src/environments/apiConfig';
import type { StoreState } from '../state';
import { selectAuthenticationLogoutUrl, selectTimeoutLimit, selectUserPartnerStatusUrl } from './routeSelectors';

const aState = (api: unknown, user: object = { selectedEnv: 'STAGE', isGuest: true }) =>
  ({ config: { api }, user }) as unknown as StoreState;

test('the address for signing out is found even if the stored routes lack it', () => {
  const stored = { routes: { Auth: { authentication_logout: 'https://stored/logout' } } };
  expect(selectAuthenticationLogoutUrl(aState(stored))).toBe('https://stored/logout');

  const builtIn = API_CONFIG_GUEST('STAGE').routes.Auth?.authentication_logout;
  expect(builtIn).toBeDefined();
  expect(selectAuthenticationLogoutUrl(aState({ routes: {} }))).toBe(builtIn);
  expect(selectAuthenticationLogoutUrl(aState(undefined, { selectedEnv: 'RELEASE' }))).toBeDefined();
});

test('a guest has no address for requests that only signed-in users may send', () => {
  expect(selectUserPartnerStatusUrl(aState(API_CONFIG_GUEST('PROD')))).toBeUndefined();
  expect(selectUserPartnerStatusUrl(aState(API_CONFIG('PROD')))).toMatch(/\/v1\/user\/partner-status$/);
});

test('sign-on pages may load for ten seconds if the configuration sets no limit', () => {
  expect(selectTimeoutLimit(aState(API_CONFIG('PROD')))).toBe(40_000);
  expect(selectTimeoutLimit(aState(API_CONFIG('STAGE')))).toBe(10_000);
});
