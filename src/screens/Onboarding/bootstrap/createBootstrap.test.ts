/*
 * Runs the start-up's state machine together with its command performer against a real store whose
 * back end answers from a table of paths. `startUp` fills the store, starts the machine and
 * returns it running. The tests then wait for an outcome, and judge it by the active profile, the
 * failure in the machine's state, the requests sent and the calls of `handleInitialDeeplink`,
 * which stands for the opening of the app. Most tests wait in real time with `until`, but the one
 * about the minutes after an outage moves fake timers.
 */
import type { AppConfiguration } from 'src/config/types';
import { navigationRef } from 'src/services/navigation/navigation';
import { cacheResponse } from 'src/services/responseCache/responseCache';
import { getConfigSuccess } from 'src/store/config/actions';
import type { StoreAction } from 'src/store/core/types';
import { setRememberProfileId, toggleRememberMe } from 'src/store/profiles/actions';
import { selectActiveProfile, selectRememberProfileId } from 'src/store/profiles/selectors';
import { type FakeResponse, startStore } from 'src/store/testing/startStore';
import { createBootstrap } from './createBootstrap';
import { createCommandPerformer } from './performBootstrapCommand';

// The configuration service fails here, so the start continues with the configuration in the store.
jest.mock('src/store/config/openLibrary', () => ({
  openLibrary: () => Promise.reject(new Error('No configuration service')),
}));

/**
 * Shared by several tests. A test that changes its response during the run has to copy this object
 * first.
 */
const outage: FakeResponse = { status: 500 };
/**
 * The keys of the responses in `startUp` must match these paths, with the id filled in: for eva
 * the activation is `/profiles/eva/active`.
 */
const routes = {
  Monitoring: { user_consents: '/consents' },
  User: { user_profiles: '/profiles', activate_profile: '/profiles/{profileId}/active' },
  Tv: { tv_channel_index: '/channels' },
  Vod: { bookmark: '/bookmarks' },
};
const eva = { id: 'eva', name: 'Eva', default: true };
const kim = { id: 'kim', name: 'Kim', kids: true, parentalLevel: 7 };

/**
 * A test passes only the responses that differ from a successful start. `beforeStart` can prepare
 * the store, because it runs before the machine reads its inputs.
 */
function startUp(
  responses: Record<string, FakeResponse> = {},
  beforeStart = (_dispatch: (...actions: StoreAction[]) => void) => {},
) {
  const allResponses: Record<string, FakeResponse> = {
    '/consents': { body: { consents: [] } },
    '/profiles': { body: { profiles: [eva], initialized: true } },
    '/profiles/eva/active': { body: {} },
    '/bookmarks': { body: { items: [] } },
    '/channels': { body: { channels: [] } },
    ...responses,
  };
  // The functions return the same object every time, so a test can change that object later to end
  // an outage.
  const backEnd = startStore(
    routes,
    Object.fromEntries(Object.entries(allResponses).map(([path, response]) => [path, () => response])),
  );
  // The API settings are passed back unchanged, so that the routes still hold after the action.
  // The menu matters too: without one, the machine would load the configuration again after an
  // activation.
  const { api } = backEnd.state().config;
  const menu = { main_menu: [{ id: 'home' }], configs: [{ id: 'home', modules: [] }] };
  backEnd.dispatch(
    getConfigSuccess({ api_config: api, languages: [], content_config: menu } as unknown as AppConfiguration),
  );
  beforeStart(backEnd.dispatch);
  const handleInitialDeeplink = jest.fn();
  const bootstrap = createBootstrap({
    store: backEnd.store,
    options: { isGuest: false, shouldIgnoreConsents: true },
    perform: createCommandPerformer({
      store: backEnd.store,
      track: () => {},
      getErrorAttributes: () => ({}),
      handleInitialDeeplink,
    }),
  });
  const stop = bootstrap.start(true);
  // Counts in every step, so it can be sent before any response has arrived. Without it the
  // machine would stay in the step `profiles`, even with a loaded list.
  bootstrap.send({ type: 'consentsAnswered' });
  return { ...backEnd, bootstrap, handleInitialDeeplink, stop };
}

/**
 * Checks up to 600 times with pauses of 5 ms, so it gives up after about 3 seconds and fails at
 * the `expect`. It needs real timers, as fake ones would never end the pause.
 */
async function until(isSo: () => boolean) {
  for (let turn = 0; turn < 600 && !isSo(); turn++) await new Promise((resolve) => setTimeout(resolve, 5));
  expect(isSo()).toBe(true);
}

beforeEach(() => jest.spyOn(navigationRef, 'isReady').mockReturnValue(false));

// Eva is the only profile and the list is initialized, so she is activated without a question, and
// the app opens with `isProfileChosen` true. The counts of 1 show that no step ran twice.
test('for a known user the tabs open with an active profile and loaded channels', async () => {
  const { handleInitialDeeplink, state, requestsTo } = startUp();
  await until(() => handleInitialDeeplink.mock.calls.length > 0);
  expect(handleInitialDeeplink).toHaveBeenCalledWith(true);
  expect(selectActiveProfile(state())?.id).toBe('eva');
  expect(requestsTo('/channels')).toHaveLength(1);
  expect(requestsTo('/profiles')).toHaveLength(1);
});

// The third column replaces the outage where a plain status of 500 isn't the case to test. The
// activation must be refused to end in the failure `activation`.
test.each<[string, string, FakeResponse?]>([
  ['/profiles', 'profiles'],
  ['/profiles/eva/active', 'activation', { status: 404, body: { errorCode: 1405 } }],
  ['/channels', 'startupData'],
])('a failure of %s is reported, and the start waits for the user', async (path, failure, response = outage) => {
  const { bootstrap, handleInitialDeeplink } = startUp({ [path]: response });
  await until(() => !!bootstrap.getState().failure);
  expect(bootstrap.getState().failure?.kind).toBe(failure);
  expect(handleInitialDeeplink).not.toHaveBeenCalled();
});

test.each([
  ['the list of profiles', '/profiles'],
  ['the activation', '/profiles/kim/active'],
])('if %s fails, a remembered child starts with its own age limit and stays remembered', async (_, path) => {
  const responses = { '/profiles': { body: { profiles: [eva, kim], initialized: true } }, '/profiles/kim/active': {} };
  // The outage is spread last, so it replaces the good answer for the tested path only.
  const { handleInitialDeeplink, state } = startUp({ ...responses, [path]: outage }, (dispatch) => {
    dispatch(toggleRememberMe(true), setRememberProfileId('kim'));
    // This cached list is what the start can fall back on when `/profiles` fails. It holds kim's
    // `parentalLevel` of 7, which the active profile must have at the end.
    void cacheResponse('profiles', { profiles: [eva, kim], initialized: true });
  });
  await until(() => handleInitialDeeplink.mock.calls.length > 0);
  expect(selectActiveProfile(state())).toMatchObject(kim);
  expect(selectRememberProfileId(state())).toBe('kim');
});

/**
 * Only the menu page has a `moduleConfig`, and `chooseProfileLater` opens the profile selection
 * only from a route with one.
 */
const film = { name: 'PLAYER' };
const menuPage = { name: 'HOME', params: { moduleConfig: {} } };
// The last two columns are the id of the profile that is active at the end, and how often the
// profile selection has opened.
test.each([
  ['the only profile is activated, even during a film', [kim], film, 'kim', 0],
  ['the user has to choose one of several', [eva, kim], menuPage, undefined, 1],
  ['the choice of several doesn’t interrupt a film', [eva, kim], film, undefined, 0],
])(
  'if the user continues without a profile, then after the outage %s',
  async (_, profiles, route, activeId, choices) => {
    jest.useFakeTimers();
    // A copy, because the outage is ended below by changing this object.
    const response: FakeResponse = { ...outage };
    const { bootstrap, state } = startUp({ '/profiles': response, '/profiles/kim/active': {} });
    // Gives the start time to fail at the list of profiles. Only then does
    // `continueWithoutProfile` count.
    await jest.advanceTimersByTimeAsync(1000);
    bootstrap.send({ type: 'continueWithoutProfile' });
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    // `chooseProfileLater` does nothing unless the screen ROOT is open, so the tabs are simulated
    // here.
    jest.spyOn(navigationRef, 'getRootState').mockReturnValue({ routes: [{ name: 'ROOT' }, route] } as never);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue(route as never);
    const resetRoot = jest.spyOn(navigationRef, 'resetRoot').mockReturnValue();
    const closeScreens = jest.spyOn(navigationRef, 'dispatch').mockReturnValue();
    // The first retry still meets the outage. The second one, a minute later, gets the list, which
    // shows that a failed retry plans the next.
    await jest.advanceTimersByTimeAsync(60_000);
    Object.assign(response, { status: 200, body: { profiles, initialized: true } });
    await jest.advanceTimersByTimeAsync(60_000);
    expect(selectActiveProfile(state())?.id).toBe(activeId);
    // Opening the profile selection resets the root of the navigation, so these calls count the
    // openings.
    expect(resetRoot.mock.calls).toHaveLength(choices);
    expect(closeScreens).not.toHaveBeenCalled();
    jest.restoreAllMocks();
    jest.useRealTimers();
  },
);

test('a start-up whose screen has closed opens no other screen', async () => {
  const { handleInitialDeeplink, requestsTo, stop } = startUp();
  stop();
  await until(() => requestsTo('/consents').length > 0);
  // Something that must not happen can't be polled for. The pause gives the responses time to
  // arrive and to cause a further step, if the machine were still running.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(requestsTo('/profiles/eva/active')).toHaveLength(0);
  expect(handleInitialDeeplink).not.toHaveBeenCalled();
});
