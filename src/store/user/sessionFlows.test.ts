/*
 * Runs the real user and config reducers and sagas in a Redux store, with the back end replaced by
 * a fake fetch and the configuration load by a mock. A typical test sets respond, dispatches
 * actions, lets the sagas run with settle, and then checks the user state, the requests in sent
 * and the payloads in configLoads. These variables are shared by the tests and set again before
 * each one, together with a new store. The clock is fake, so delays and timeouts pass only when a
 * test advances it.
 */
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, call } from 'redux-saga/effects';
import type { UserConsent } from 'src/services/data-manager/consents';
import type { UserData } from 'src/services/data-manager/session';
import { i18n } from 'src/services/locale/translationSetup';
import { clearResponseCache } from 'src/services/responseCache/responseCache';
import { cancelRetries } from 'src/services/responseCache/retryLater';
import { storageService } from 'src/services/storage/storageService';
import { connectStore } from 'src/store/connectStore';
import { configReducer } from '../config/reducer';
import { configWatchers } from '../config/watchers';
import type { ClientStore } from '../core/store';
import type { StoreAction } from '../core/types';
import { delayedResponse, type FakeResponse } from '../testing/startStore';
import * as actions from './actions';
import { userReducer } from './reducer';
import * as selectors from './selectors';
import { userWatchers } from './watchers';

/**
 * Payloads of the configuration loads, in the order they started. The array is emptied in place
 * between tests, because the mock below keeps using this same one.
 */
const configLoads: unknown[] = [];
/**
 * A configuration load stays open until this promise resolves, so a test can assign a slower one.
 * The mock prefix lets the factory below refer to it, as Jest moves jest.mock calls above the
 * imports.
 */
let mockConfigResponse: Promise<void>;
// Records the load first and reports success after the wait, so a test can tell a load that has
// started from one that has finished. It leaves the config state as it is.
jest.mock('../config/flows/onGetConfig', () => ({
  onGetConfig: function* onGetConfig({ payload, meta }: StoreAction) {
    configLoads.push(payload);
    yield mockConfigResponse;
    meta.onSuccess?.();
  },
}));

const BACK_END = 'https://back.end';
/**
 * The monitoring route already has a query, so the language and the profile must be appended to it
 * with an ampersand, while the consent and partner routes need a question mark first.
 */
const routes = {
  Auth: { authentication_sso_login: `${BACK_END}/login`, authentication_logout: `${BACK_END}/logout` },
  Monitoring: { user_consents: `${BACK_END}/consent`, user_monitoring: `${BACK_END}/monitoring?systems=MIXPANEL` },
  User: { partner_status: `${BACK_END}/partners` },
};

/**
 * The defaults matter to the language tests: country se leads to the language sv, and anna is the
 * key under which the chosen app language is remembered.
 */
const aSession = (fields: Partial<UserData> = {}): UserData => ({
  accessToken: 'access-1',
  refreshToken: 'refresh-1',
  userId: 'anna',
  countryCode: 'se',
  clientId: 'and-mob-vqse',
  ...fields,
});

/**
 * A request without a token or body has undefined in these fields. Since toEqual ignores undefined
 * properties, expected requests just omit them, but a token that was sent unexpectedly still fails
 * the comparison.
 */
interface SentRequest {
  path: string;
  authorization?: string;
  body?: unknown;
}

let store: ClientStore;
let sent: SentRequest[];
/**
 * Called after the request has been recorded. Returning a promise keeps the request open, which is
 * how tests imitate slow or silent back ends.
 */
let respond: (request: SentRequest) => FakeResponse | Promise<FakeResponse>;

const user = () => store.getState().user;
/**
 * Nothing is awaited between the actions, so a later one takes effect while requests started by an
 * earlier one are still open.
 */
function dispatch(...actionsInOrder: StoreAction[]) {
  for (const action of actionsInOrder) store.dispatch(action);
}
/**
 * Also runs pending promise callbacks. With 0 the sagas advance through responses that are ready,
 * without any time passing. Consecutive calls add up: 999 and then 1 reach the full second.
 */
const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  // The fixed start time makes absolute times predictable, such as the end of the PIN block:
  // 1,000,000 + 60,000 = 1,060,000.
  jest.useFakeTimers({ now: 1_000_000 });
  configLoads.length = 0;
  mockConfigResponse = Promise.resolve();
  sent = [];
  respond = () => ({ body: {} });
  // Error statuses resolve like any response, as with the real fetch. A string body is sent as a
  // JSON string, so a gateway's page can be parsed without an error, and has to be recognised by
  // not having the expected shape. A response without a body arrives empty.
  globalThis.fetch = jest.fn(async (url: string, init: RequestInit) => {
    const request: SentRequest = {
      path: url.replace(BACK_END, ''),
      authorization: (init.headers as Record<string, string>).Authorization,
      body: init.body && JSON.parse(String(init.body)),
    };
    sent.push(request);
    const { status = 200, body } = await respond(request);
    return new Response(JSON.stringify(body), { status });
  }) as never;

  const flows = createSagaMiddleware();
  // The PIN limits are strings here, so the code that uses them has to cope with text: two
  // attempts, and a block of 60,000 milliseconds.
  const settings = { api: { routes }, languages: [], allowedWrongAttempts: '2', wrongAttemptsLockDuration: '60000' };
  // A preloaded slice replaces the reducer's default as a whole, so the settings are spread over
  // the config reducer's own initial state. The user slice isn't preloaded and starts with its
  // defaults. The constant profile provides the profileId=kid of the monitoring request.
  store = legacy_createStore(
    combineReducers({ user: userReducer, config: configReducer, profiles: () => ({ activeProfile: { id: 'kid' } }) }),
    { config: { ...configReducer(undefined, { type: 'none' }), ...settings } } as never,
    applyMiddleware(flows),
  ) as never;
  connectStore(store);
  // Has to follow the creation of the store: redux-saga refuses to run a saga before its
  // middleware has been applied.
  flows.run(function* watch() {
    yield all(
      [...userWatchers, ...configWatchers].map((watcher) =>
        call(function* () {
          // Yielding the result suits a watcher that returns a generator as well as one that
          // returns an effect, because redux-saga runs both.
          yield watcher();
        }),
      ),
    );
  });
});

afterEach(() => {
  // Comes before the return to real timers, so that a retry planned in one test doesn't carry over
  // into the next.
  cancelRetries();
  jest.useRealTimers();
});

describe('signing in with a code', () => {
  // The code must be in the store before the login starts. It is set for each attempt, because a
  // failed one clears it.
  const signIn = async (meta = {}) => {
    dispatch(actions.setSsoAuthData({ client_id: 'and-mob-vqse', code: 'abc' }), actions.loginWithSSO(meta));
    await settle();
  };

  test('opens a session in the language of its country', async () => {
    // The response comes without a client id, but the stored session must have one, so the flow
    // has to take it from the sign-in data.
    const { clientId, ...response } = aSession();
    respond = () => ({ body: response });
    const onSuccess = jest.fn();
    await signIn({ onSuccess });
    expect(sent).toEqual([{ path: '/login', body: { clientId, authCode: 'abc' } }]);
    expect(user()).toMatchObject({ data: aSession(), language: 'sv', audioLanguage: 'sv', subtitlesLanguage: 'sv' });
    expect(i18n.language).toBe('sv');
    expect(onSuccess).toHaveBeenCalledTimes(1);
  });

  test('uses the language that was last chosen in this account', async () => {
    // The choice of fi is remembered for anna and survives the sign-out. Signing in again as anna
    // therefore gives fi, not the sv of her country.
    dispatch(actions.loginSsoSuccess(aSession()), actions.setLanguage('fi'), actions.logoutSuccess());
    respond = () => ({ body: aSession() });
    await signIn();
    expect(user().language).toBe('fi');
  });

  test('waits a few seconds at most for texts that do not arrive', async () => {
    // This promise never resolves, so the sign-in can complete only by giving up its wait.
    jest.spyOn(i18n, 'changeLanguage').mockReturnValue(new Promise(() => {}));
    respond = () => ({ body: aSession() });
    const onSuccess = jest.fn();
    await signIn({ onSuccess });
    expect(onSuccess).not.toHaveBeenCalled();
    await settle(5000);
    expect(onSuccess).toHaveBeenCalled();
    expect(user().language).toBe('sv');
    // The general clean-up doesn't restore spies, and later tests need a language change that
    // completes.
    jest.restoreAllMocks();
  });

  test('fails if the back end refuses, if a gateway responds instead, or without a code', async () => {
    const onFailure = jest.fn();
    respond = () => ({ body: '<html>Sign in to this network</html>' });
    await signIn({ onFailure });
    expect(user()).toMatchObject({ data: null, loginRequest: { status: 'FAILURE' } });
    respond = () => ({ status: 400, body: {} });
    await signIn({ onFailure });
    expect(user()).toMatchObject({ ssoData: null, loginRequest: { error: { response: { status: 400 } } } });
    // The refused attempt has cleared the code. This one therefore sends nothing, which leaves two
    // requests, but it still has to report the third failure.
    dispatch(actions.loginWithSSO({ onFailure }));
    await settle();
    expect(sent).toHaveLength(2);
    expect(onFailure).toHaveBeenCalledTimes(3);
  });
});

describe('refreshing the session', () => {
  const renewed = aSession({ accessToken: 'access-2', refreshToken: 'refresh-2' });
  beforeEach(() => dispatch(actions.loginSsoSuccess(aSession())));

  // The flag applyNewConditions is the opposite of configLoadNeeded: a caller that needs the load
  // gets false, otherwise it is true. With skipLoadCC there is no load at all.
  test.each([
    { configLoadNeeded: true, skipLoadCC: false, loads: [{ isGuest: false, applyNewConditions: false }] },
    { configLoadNeeded: false, skipLoadCC: false, loads: [{ isGuest: false, applyNewConditions: true }] },
    { configLoadNeeded: false, skipLoadCC: true, loads: [] },
  ])('updates the configuration as requested: %j', async ({ configLoadNeeded, skipLoadCC, loads }) => {
    // JSON drops undefined fields, so the client id expected in the renewed session can come only
    // from the old one.
    respond = () => ({ body: { ...renewed, clientId: undefined } });
    const onSuccess = jest.fn();
    dispatch(actions.handleRefreshToken(configLoadNeeded, { onSuccess }, skipLoadCC));
    await settle();
    expect(sent).toEqual([{ path: '/login', body: { clientId: 'and-mob-vqse', refreshToken: 'refresh-1' } }]);
    expect(user().data).toEqual(renewed);
    expect(configLoads).toEqual(loads);
    expect(onSuccess).toHaveBeenCalledWith(renewed);
  });

  // The second body has an access token but no refresh token. Storing it would leave a session
  // that can't be renewed again.
  test.each(['<html>Sign in to this network</html>', { accessToken: 'access-2' }, {}])(
    'keeps the session if the response contains no complete new one: %j',
    async (body) => {
      respond = () => ({ body });
      dispatch(actions.handleRefreshToken());
      await settle();
      expect(user().data).toEqual(aSession());
      expect(selectors.selectRefreshTokenError(store.getState())).toMatchObject({ message: 'Network Error' });

      // The old refresh token is still there and the failed request is no longer pending, so the
      // next attempt can succeed.
      respond = () => ({ body: renewed });
      dispatch(actions.handleRefreshToken());
      await settle();
      expect(user().data).toEqual(renewed);
    },
  );

  test('still loads the configuration if a newer refresh fails in the meantime', async () => {
    // The first refresh gets its token at 0 and waits for the configuration until 3000. The second
    // starts at 1000 and fails with 503. The first must still finish its load and report success
    // at 3000, although the request state then shows the second one's error.
    mockConfigResponse = new Promise((resolve) => setTimeout(resolve, 3000));
    const responses: FakeResponse[] = [{ body: renewed }, { status: 503 }];
    respond = () => responses.shift() ?? {};
    const onSuccess = jest.fn();
    dispatch(actions.handleRefreshToken(true, { onSuccess }));
    await settle(1000);
    dispatch(actions.handleRefreshToken());
    await settle(2000);
    expect(selectors.selectRefreshTokenError(store.getState())?.response?.status).toBe(503);
    expect(onSuccess).toHaveBeenCalledWith(renewed);
  });

  test('fails without a retry if the refresh token is refused', async () => {
    respond = () => ({ status: 401, body: { errorCode: 1107 } });
    dispatch(actions.handleRefreshToken());
    await settle();
    expect(sent).toHaveLength(1);
    expect(selectors.selectRefreshTokenError(store.getState())?.response?.status).toBe(401);
  });

  test.each([{ body: renewed }, { status: 401, body: {} }])(
    'changes nothing after the user has signed out: %j',
    async (response) => {
      const late = delayedResponse();
      // Holds back just the refresh. The logout is answered at once, so it is over before the late
      // response arrives.
      respond = ({ path }) => (path === '/login' ? late.response : {});
      const onFailure = jest.fn();
      dispatch(actions.handleRefreshToken(true, { onFailure }), actions.logout());
      await settle(2000);
      late.arrive(response);
      await settle();
      expect(user().data).toBeNull();
      expect(selectors.selectRefreshTokenError(store.getState())).toBeNull();
      // The caller learns once that its refresh has ended. The late response must not report it
      // again.
      expect(onFailure).toHaveBeenCalledTimes(1);
    },
  );

  test('needs a session', async () => {
    dispatch(actions.logoutSuccess(), actions.handleRefreshToken());
    await settle();
    expect(sent).toEqual([]);
    // refreshSession waits as long as the request is pending, so a status left pending here would
    // keep its callers waiting forever.
    expect(selectors.selectIfRefreshTokenRequestPending(store.getState())).toBe(false);
  });
});

describe('signing out', () => {
  const navigation = { reset: jest.fn() };
  const openScreen = () => navigation.reset.mock.lastCall?.[0].routes[0];
  const welcome = { name: 'WELCOME_SCREEN', params: { animationEnabled: false } };
  const splash = { name: 'SPLASH_ANIMATION_SCREEN' };
  // Contains both tokens, so the request has to be built before the session is removed from the
  // store.
  const logoutRequest = { path: '/logout', authorization: 'Bearer access-1', body: { refreshToken: 'refresh-1' } };
  const guestConfig = { isGuest: true, applyNewConditions: false };

  beforeEach(() => {
    // The navigation object is shared by these tests, so earlier calls would otherwise count as
    // calls of the current one.
    navigation.reset.mockClear();
    dispatch(actions.loginSsoSuccess(aSession()), actions.setLanguage('fi'));
  });

  // The values in how follow the navigation argument of logout. The second one selects the splash
  // screen, and the third skips the request.
  test.each([
    { name: 'ends at the welcome screen', how: [], requests: [logoutRequest], loads: [guestConfig], screen: welcome },
    {
      name: 'can restart at the splash screen',
      how: [false, true],
      requests: [logoutRequest],
      loads: [guestConfig],
      screen: splash,
    },
    {
      name: 'can skip the request to the back end',
      how: [true, false, true],
      requests: [],
      loads: [guestConfig],
      screen: welcome,
    },
  ] as const)('$name', async ({ how, requests, loads, screen }) => {
    dispatch(actions.logout(navigation, ...how));
    // One millisecond before the logout ends: the session, the configuration and the screen have
    // been dealt with, but the request stays pending for a full second.
    await settle(999);
    expect(sent).toEqual(requests);
    expect(configLoads).toEqual(loads);
    expect(openScreen()).toEqual(screen);
    expect(user().data).toBeNull();
    expect(selectors.selectIfLogoutRequestPending(store.getState())).toBe(true);
    await settle(1);
    expect(selectors.selectIfLogoutRequestPending(store.getState())).toBe(false);
  });

  test('leaves the tabs before the guest configuration makes them load again', async () => {
    // Writes the screen's name into the list of configuration loads, so that a single array shows
    // which of the two came first.
    navigation.reset.mockImplementationOnce(({ routes: [route] }) => configLoads.push(route.name));
    dispatch(actions.logout(navigation));
    await settle(1000);
    expect(configLoads).toEqual([welcome.name, guestConfig]);
    expect(navigation.reset).toHaveBeenCalledTimes(1);
  });

  test('works on this device even if the back end and the storage fail', async () => {
    respond = () => ({ status: 500 });
    jest.spyOn(storageService, 'removeItem').mockRejectedValueOnce(new Error('full'));
    dispatch(actions.logout(navigation));
    await settle(1000);
    expect(user()).toMatchObject({ data: null, logoutRequest: { status: 'IDLE' } });
    // With both failures, no guest configuration is loaded and the client restarts at the splash
    // screen, although this call didn't ask for it.
    expect(configLoads).toEqual([]);
    expect(openScreen()).toEqual(splash);
  });

  test('waits no longer than ten seconds for the back end', async () => {
    respond = () => new Promise(() => {});
    dispatch(actions.logout(navigation));
    await settle(10_000);
    expect(user().data).toBeNull();
    expect(openScreen()).toEqual(welcome);
  });

  test('is completed when a second logout replaces a waiting one', async () => {
    respond = () => new Promise(() => {});
    dispatch(actions.logout(navigation));
    await settle();
    // This call has no navigation, so the welcome screen can be opened only with the object from
    // the first call. It also skips the request, and so finishes in a second instead of waiting
    // for the silent back end.
    dispatch(actions.logout(undefined, false, false, true));
    await settle(1000);
    expect(openScreen()).toEqual(welcome);
    expect(user()).toMatchObject({ data: null, logoutRequest: { status: 'IDLE' } });
  });

  test('switches back to the device’s language, unless the session was refused', async () => {
    dispatch(actions.logout(undefined, true));
    await settle(1000);
    expect(user().language).toBe('fi');
    dispatch(actions.logout());
    await settle(1000);
    // The switch to en isn't stored as anna's choice, so her next sign-in can still bring back fi.
    expect(user()).toMatchObject({ language: 'en', usersAppLanguage: { anna: 'fi' } });
  });
});

test('a guest is logged in, and tracking can see it later', async () => {
  const onSuccess = jest.fn();
  dispatch(actions.loginAsGuest({ onSuccess }));
  await settle();
  expect(user()).toMatchObject({ isGuest: true, data: null });
  expect(await storageService.getItem('LOGIN_AS_GUEST')).toBe('true');
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

describe('consents and monitoring systems', () => {
  const loaded: UserConsent[] = [
    { id: 'ads', value: 'no' },
    { id: 'news', value: 'yes' },
  ];
  const systems = [{ systemName: 'CONVIVA', enabled: true }];
  beforeEach(() => {
    dispatch(actions.loginSsoSuccess(aSession()), actions.setLanguage('sv'));
    respond = ({ path }) => ({ body: path.startsWith('/monitoring') ? { systems } : { consents: loaded } });
  });

  test('a changed consent is stored, and the monitoring systems are loaded again', async () => {
    // Loads the list first, so that the change has entries to apply to. The unknown id must not
    // add a third one.
    dispatch(actions.getUserConsents());
    await settle();
    dispatch(
      actions.updateUserConsents([
        { id: 'ads', value: 'yes' },
        { id: 'unknown', value: 'yes' },
      ]),
    );
    await settle();
    expect(selectors.selectUserGetConsents(store.getState())).toEqual([{ id: 'ads', value: 'yes' }, loaded[1]]);
    expect(selectors.selectMonitoringSystems(store.getState())).toEqual(systems);
    expect(sent.map(({ path }) => path)).toEqual([
      '/consent?language=sv',
      '/consent',
      '/monitoring?systems=MIXPANEL&language=sv&profileId=kid',
    ]);
  });

  test('if the monitoring systems fail to load after a change of consent, they are requested again later', async () => {
    // The empty response answers the change of consent, and the 503 the load of the monitoring
    // systems that follows. Later requests succeed, and the retry comes between 40 and 60 seconds
    // after the start.
    const responses: FakeResponse[] = [{}, { status: 503 }];
    respond = () => responses.shift() ?? { body: { systems } };
    dispatch(actions.updateUserConsents([{ id: 'news', value: 'no' }]));
    await settle(40_000);
    expect(selectors.selectMonitoringSystems(store.getState())).not.toEqual(systems);
    await settle(20_000);
    expect(selectors.selectMonitoringSystems(store.getState())).toEqual(systems);
  });

  test('two answers in quick succession are both stored', async () => {
    respond = () => ({ body: { consents: loaded.map(({ id }) => ({ id, value: 'no' })), systems } });
    dispatch(actions.getUserConsents());
    await settle();
    // Both changes start from the same list of two refusals. If the second one cancelled the first
    // or worked with the old list, one of the answers would be no.
    dispatch(...loaded.map(({ id }) => actions.updateUserConsents([{ id, value: 'yes' }])));
    await settle();
    expect(selectors.selectUserGetConsents(store.getState())?.map(({ value }) => value)).toEqual(['yes', 'yes']);
  });

  test('a list of consents that was requested before an answer doesn’t bring back the previous one', async () => {
    const late = delayedResponse();
    const answers: object[] = [];
    // The question mark tells a request for the list from a change of consent, which goes to the
    // same path without a query and has a body.
    respond = ({ path, body }) => {
      if (body) answers.push(body);
      return path.startsWith('/consent?') ? late.response : { body: { systems } };
    };
    dispatch(actions.getUserConsents());
    dispatch(actions.updateUserConsents([{ id: 'news', value: 'no' }]));
    await settle();
    expect(answers).toHaveLength(1);
    // The late list still has the old yes and asks for an answer. The user's own answer replaces
    // the whole entry, including requestAnswer.
    late.arrive({ body: { consents: [loaded[0], { id: 'news', value: 'yes', requestAnswer: true }] } });
    await settle();
    expect(selectors.selectUserGetConsents(store.getState())).toEqual([loaded[0], { id: 'news', value: 'no' }]);
    // The same list is used if the service fails later.
    respond = () => ({ status: 503 });
    dispatch(actions.getUserConsents());
    await settle();
    expect(selectors.selectUserGetConsents(store.getState())?.[1]?.value).toBe('no');
    expect(sent.filter(({ path }) => path.startsWith('/consent?'))).toHaveLength(2);
  });

  test('a start waits for consents for five seconds, takes slow ones, and uses the last ones if their service fails', async () => {
    // A list kept from an earlier test could otherwise be used in place of the slow one.
    await clearResponseCache();
    const declined = [{ id: 'ads', value: 'no', requestAnswer: true }, loaded[1]];
    // A question that the user hasn't answered yet comes without a value, and counts as declined.
    const unanswered = { id: 'ads', requestAnswer: true };
    const consents = [unanswered, loaded[1]];
    const slow = delayedResponse();
    // The first request gets the slow list and the second, the change of consent, an empty
    // success. Everything after that fails with 500.
    const responses = [slow.response, {}];
    respond = () => responses.shift() ?? { status: 500 };
    const { selectConfirmedConsents, selectUserGetConsents, selectUserGetConsentsStatus } = selectors;
    dispatch(actions.getUserConsents());
    await settle(5000);
    // The wait is over, but the request isn't: its response is still accepted when it arrives.
    expect(selectUserGetConsentsStatus(store.getState())).toBe('FAILURE');
    slow.arrive({ body: { consents } });
    await settle();
    expect(selectUserGetConsents(store.getState())).toEqual(declined);
    expect(selectConfirmedConsents(store.getState())).toEqual(declined);
    // After the late success nothing may be requested again, even two minutes later.
    await settle(120_000);
    expect(sent).toHaveLength(1);

    dispatch(actions.updateUserConsents([{ id: 'ads', value: 'yes' }]));
    await settle(5000);
    dispatch(actions.getUserConsents());
    await settle();
    // The failed service still ends in SUCCESS, because the last known list is available. Only
    // areConfirmed shows the difference.
    expect(selectUserGetConsentsStatus(store.getState())).toBe('SUCCESS');
    expect(selectUserGetConsents(store.getState())).toEqual([{ id: 'ads', value: 'yes' }, loaded[1]]);
    // The user may have withdrawn them elsewhere, so reports must not contain the last ones.
    expect(selectConfirmedConsents(store.getState())).toBeUndefined();
  });

  test('responses for a user who has signed out are dropped', async () => {
    const late = delayedResponse();
    respond = () => late.response;
    dispatch(actions.getUserConsents(), actions.getMonitoringSystems(), actions.getPartnerStatus());
    dispatch(actions.logoutSuccess());
    // Taken after the sign-out and before the responses. Comparing the whole slice also reveals a
    // changed request status, not just new data.
    const signedOut = user();
    late.arrive({ body: { consents: loaded, systems } });
    await settle();
    expect(user()).toEqual(signedOut);
  });
});

test('a gateway’s page instead of the back end’s response doesn’t replace known values', async () => {
  respond = () => ({ body: '<html>Sign in to this network</html>' });
  dispatch(actions.loginSsoSuccess(aSession()));
  const known = selectors.selectMonitoringSystems(store.getState());
  dispatch(actions.getMonitoringSystems(), actions.getPartnerStatus());
  await settle();
  expect(selectors.selectMonitoringSystems(store.getState())).toEqual(known);
  expect(selectors.selectProviderPartners(store.getState())).toBeUndefined();
});

test('the partner status is loaded for the user', async () => {
  const partners = [{ partnerId: 'p1', status: 'ACTIVATED' }];
  respond = () => ({ body: partners });
  // The language is set before the request starts, because the address is built from the store:
  // language=no.
  dispatch(actions.loginSsoSuccess(aSession()), actions.setLanguage('no'), actions.getPartnerStatus());
  await settle();
  expect(sent).toEqual([{ path: '/partners?language=no', authorization: 'Bearer access-1' }]);
  expect(selectors.selectProviderPartners(store.getState())).toEqual(partners);
});

test('the next user doesn’t get the partner status of the last one, not even from a late response', async () => {
  const partners = [{ partnerId: 'p1', status: 'ACTIVATED' as const }];
  const late = delayedResponse();
  respond = ({ path }) => (path.startsWith('/partners') ? late.response : { body: {} });
  dispatch(actions.loginSsoSuccess(aSession()), actions.getPartnerStatusSuccess(partners));
  // The refresh of the partner status is still open when the logout begins, so its response
  // arrives after the list has been emptied.
  dispatch(actions.getPartnerStatus({ silently: true }), actions.logout());
  await settle(2000);
  const known = () => selectors.selectProviderPartners(store.getState());
  expect(known()).toEqual([]);
  late.arrive({ body: partners });
  await settle();
  expect(known()).toEqual([]);
});

test('the last allowed wrong PIN blocks for the configured time', () => {
  dispatch(actions.incrementPinAttempts());
  expect(selectors.selectIsPinBlocked(store.getState())).toBe(false);
  dispatch(actions.incrementPinAttempts());
  // Two attempts are allowed. The first raises the count to 1. The second sets the block instead
  // of raising it to 2, so the count stays at 1.
  expect(selectors.selectPinState(store.getState())).toEqual({
    blockedUntil: 1_060_000,
    pinBlocked: true,
    numberOfWrongAttempts: 1,
  });
});
