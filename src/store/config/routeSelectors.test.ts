import { API_CONFIG, API_CONFIG_GUEST } from 'src/environments/apiConfig';
import type { StoreState } from '../state';
import { selectAuthenticationLogoutUrl, selectTimeoutLimit, selectUserPartnerStatusUrl } from './routeSelectors';

const aState = (api: unknown, user: object = { selectedEnv: 'STAGE', isGuest: true }) =>
  ({ config: { api }, user }) as unknown as StoreState;

test('signing out finds its address even when the stored routes lack it', () => {
  const stored = { routes: { Auth: { authentication_logout: 'https://stored/logout' } } };
  expect(selectAuthenticationLogoutUrl(aState(stored))).toBe('https://stored/logout');

  const builtIn = API_CONFIG_GUEST('STAGE').routes.Auth?.authentication_logout;
  expect(builtIn).toBeDefined();
  expect(selectAuthenticationLogoutUrl(aState({ routes: {} }))).toBe(builtIn);
  expect(selectAuthenticationLogoutUrl(aState(undefined, { selectedEnv: 'RELEASE' }))).toBeDefined();
});

test('a guest has no address for what only signed-in users may ask', () => {
  expect(selectUserPartnerStatusUrl(aState(API_CONFIG_GUEST('PROD')))).toBeUndefined();
  expect(selectUserPartnerStatusUrl(aState(API_CONFIG('PROD')))).toMatch(/\/v1\/user\/partner-status$/);
});

test('sign-on pages get ten seconds where the table names no limit', () => {
  expect(selectTimeoutLimit(aState(API_CONFIG('PROD')))).toBe(40_000);
  expect(selectTimeoutLimit(aState(API_CONFIG('STAGE')))).toBe(10_000);
});
