import { buildSettings } from 'src/environments/buildSettings';
import type { UserConsent } from 'src/services/data-manager/consents';
import type { UserData } from 'src/services/data-manager/session';
import { ApiError } from 'src/services/http/ApiError';
import { defaultCountry, defaultLanguage } from 'src/services/locale/localeConstants';
import type { StoreAction } from '../core/types';
import type { StoreState } from '../state';
import * as actions from './actions';
import { userReducer } from './reducer';
import * as selectors from './selectors';

const initial = userReducer(undefined, { type: 'none' });
const after = (...dispatched: StoreAction[]) => dispatched.reduce(userReducer, initial);
const read = <Value>(selector: (state: StoreState) => Value, ...dispatched: StoreAction[]) =>
  selector({ user: after(...dispatched) } as StoreState);

const aSession = (fields: Partial<UserData> = {}): UserData => ({
  accessToken: 'access',
  refreshToken: 'refresh',
  userId: 'anna',
  countryCode: 'se',
  ...fields,
});
const aConsent: UserConsent = { id: 'ads', value: 'no' };
const failedRequest = new ApiError(
  'refused',
  { method: 'POST', url: 'https://back.end/login' },
  {
    status: 401,
    data: {},
    headers: {},
  },
);

test('the language chosen by a signed-in user is remembered under the account', () => {
  const signIn = actions.loginSsoSuccess(aSession());
  expect(after(signIn, actions.setLanguage('fi')).usersAppLanguage).toEqual({ anna: 'fi' });
  expect(after(signIn, actions.setLanguage('fi', false))).toMatchObject({ language: 'fi', usersAppLanguage: {} });
  expect(after(actions.setLanguage('fi'))).toMatchObject({ language: 'fi', usersAppLanguage: {} });
});

test('the sign-in sets the entitlement tag, and a refresh keeps it', () => {
  const signIn = actions.loginSsoSuccess(aSession({ entitlementTag: 'gold' }));
  const refresh = actions.refreshTokenSuccess(aSession({ entitlementTag: 'old' }));
  expect(read(selectors.selectUserEntitlementTag, signIn, refresh)).toBe('gold');
  expect(read(selectors.selectUserEntitlementTag, signIn, actions.loginSsoSuccess(aSession()))).toBe('');
});

test('a new entitlement tag doesn’t create a session', () => {
  expect(after(actions.setEntitlementTag('gold'))).toMatchObject({ entitlementTag: 'gold', data: null });
});

test('a code sign-in keeps the session until it has a new one, an e-mail sign-in drops it', () => {
  const signIn = actions.loginSsoSuccess(aSession());
  expect(after(signIn, actions.loginSsoRequest()).data).toEqual(aSession());
  expect(after(signIn, actions.loginRequest()).data).toBeNull();
});

test('only a failed sign-in with the sign-on code deletes that code', () => {
  const code = { client_id: 'and-mob-vqno', code: 'abc' };
  expect(after(actions.setSsoAuthData(code), actions.loginFailure('failed')).ssoData).toEqual(code);
  expect(after(actions.setSsoAuthData(code), actions.loginSsoFailure('failed')).ssoData).toBeNull();
});

test('consents stay visible while they load silently, and are empty after a failure', () => {
  const loaded = actions.getUserConsentsSuccess([aConsent]);
  const { selectUserGetConsents } = selectors;
  expect(read(selectUserGetConsents, loaded, actions.getUserConsents({ silently: true }))).toEqual([aConsent]);
  expect(read(selectUserGetConsents, loaded, actions.getUserConsents())).toBeUndefined();
  expect(read(selectUserGetConsents, loaded, actions.getUserConsentsFailure('failed'))).toEqual([]);
});

test('monitoring systems stay when their refresh fails', () => {
  const systems = [{ systemName: 'CONVIVA', enabled: true }];
  const state = after(actions.getMonitoringSystemsSuccess(systems), actions.getMonitoringSystemsFailure('failed'));
  expect(state.monitoringSystems).toEqual(systems);
});

test('switching the developer mode on or off ends the preview and resets the environment', () => {
  for (const active of [true, false]) {
    const chosen = [actions.setUserPreviewModeAvtive(true), actions.setUserSelectedEnv('STAGE')];
    expect(after(...chosen, actions.setUserDevModeActive(active))).toMatchObject({
      hasDevMode: active,
      hasPreviewMode: false,
      selectedEnv: buildSettings.ENV,
    });
  }
});

test('a logout deletes the user’s data and keeps the device’s settings', () => {
  const used = [
    actions.loginSsoSuccess(aSession({ entitlementTag: 'gold' })),
    actions.setSsoAuthData({ client_id: 'and-mob-vqno', code: 'abc' }),
    actions.setLanguage('fi'),
    actions.getUserConsentsSuccess([aConsent]),
    actions.getMonitoringSystemsSuccess([]),
    actions.blockPin(5),
    actions.logoutRequest(),
  ];
  const state = after(...used, actions.logoutSuccess());
  expect(state).toMatchObject({
    data: null,
    ssoData: null,
    entitlementTag: '',
    consentsRequest: initial.consentsRequest,
    monitoringSystems: initial.monitoringSystems,
    language: 'fi',
    usersAppLanguage: { anna: 'fi' },
    pinState: { blockedUntil: 5, pinBlocked: true },
  });
  expect(read(selectors.selectIfLogoutRequestPending, ...used, actions.logoutSuccess())).toBe(true);
});

test('without a session there is no token, and the country is the device’s', () => {
  expect(read(selectors.selectAccessToken)).toBe('');
  expect(read(selectors.selectUserCountryCode)).toBe(defaultCountry);
  expect(read(selectors.selectLanguage)).toBe(defaultLanguage);
});

test('the user is told of a failed refresh only if its request has failed', () => {
  const { selectRefreshTokenError } = selectors;
  expect(read(selectRefreshTokenError, actions.refreshTokenFailure(failedRequest))).toBe(failedRequest);
  expect(read(selectRefreshTokenError, actions.refreshTokenFailure(new Error('no session')))).toBeNull();
  expect(read(selectors.selectIfUnauthorizedLoginError, actions.loginFailure(failedRequest))).toBe(true);
});

test('a partner’s status is found by its id', () => {
  const loaded = actions.getPartnerStatusSuccess([{ partnerId: 'p1', status: 'ACTIVATED' }]);
  expect(read(selectors.selectStatusForPartner('p1'), loaded)).toBe('ACTIVATED');
  expect(read(selectors.selectStatusForPartner('p2'), loaded)).toBeUndefined();
});
