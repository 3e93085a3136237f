import { createCipheriv, createHash } from 'node:crypto';
import { aDocument } from 'cclib/testing/aDocument';
import { applyMiddleware, combineReducers, legacy_createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { all, call } from 'redux-saga/effects';
import { FALLBACK_FILE_PROD } from 'src/config/fallbackFiles';
import { envRecords } from 'src/environments/envRecords';
import { i18n } from 'src/services/locale/translationSetup';
import { cacheResponse, clearResponseCache } from 'src/services/responseCache/responseCache';
import { cancelRetries, retryNow } from 'src/services/responseCache/retryLater';
import { connectStore } from 'src/store/connectStore';
import type { ClientStore } from '../core/store';
import { RequestStatus, type StoreAction } from '../core/types';
import { loginSsoSuccess, logoutSuccess, setLanguage } from '../user/actions';
import { userReducer } from '../user/reducer';
import { selectIfUserIsGuest } from '../user/selectors';
import * as actions from './actions';
import { configReducer } from './reducer';
import { selectMainMenuPagesConfig } from './selectors';
import { configWatchers } from './watchers';

const mockReadFallback = jest.fn();
jest.mock('src/config/fallback/fallbackDocuments', () => ({
  readFallbackDocument: (name: string) => mockReadFallback(name),
}));

/** Mocks the operator's services. The configuration service responds with an ETag, as the real one does. */
class FakeOperator {
  isOnline = true;
  document: object = aDocument({ groupName: 'first' });
  texts: object = {};
  segmentation: { status: number; body: unknown } = { status: 200, body: { segments: {} } };
  readonly requests: { path: string; url: URL; headers: Record<string, string> }[] = [];

  readonly fetch = async (address: string, init: { method: string; headers: Record<string, string> }) => {
    if (!this.isOnline) throw new TypeError('Failed to fetch');
    if (init.method === 'HEAD') return new Response(null);
    const url = new URL(address);
    if (url.hostname === 'texts') return new Response(JSON.stringify(this.texts));
    const path = url.pathname.replace(/[\da-f]{32}$/, 'token');
    this.requests.push({ path, url, headers: init.headers });
    if (path === '/v1/user/segmentation') {
      return new Response(JSON.stringify(this.segmentation.body), { status: this.segmentation.status });
    }
    const body = JSON.stringify(this.document);
    const ETag = createHash('md5').update(body).digest('hex');
    return init.headers['If-None-Match'] === ETag
      ? new Response(null, { status: 304 })
      : new Response(body, { headers: { ETag } });
  };

  readonly requestedPaths = () => this.requests.map(({ path }) => path);
}

const SEGMENTATION = '/v1/user/segmentation';
const CONFIGURATION = '/v4/group/token';

let operator: FakeOperator;
let store: ClientStore;
let activeProfile: object | undefined;

const config = () => store.getState().config;
const groupInUse = () => config().api.config_id?.split(' ')[0];
const modulesShown = () => config().content.configs?.[0]?.modules.map(({ id }) => id);

beforeEach(() => {
  localStorage.clear();
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  operator = new FakeOperator();
  globalThis.fetch = operator.fetch as never;
  activeProfile = undefined;
  const { readFallbackDocument } = jest.requireActual('src/config/fallback/fallbackDocuments');
  mockReadFallback.mockReset().mockImplementation(readFallbackDocument);

  const flows = createSagaMiddleware();
  const reducer = { user: userReducer, config: configReducer, profiles: () => ({ activeProfile }) };
  store = legacy_createStore(combineReducers(reducer), applyMiddleware(flows)) as never;
  connectStore(store);
  flows.run(function* watch() {
    yield all(
      configWatchers.map((watcher) =>
        call(function* () {
          yield watcher();
        }),
      ),
    );
  });
});

afterEach(async () => {
  cancelRetries();
  await clearResponseCache();
  jest.restoreAllMocks();
});

const signIn = () =>
  store.dispatch(loginSsoSuccess({ accessToken: 'access', refreshToken: 'refresh', countryCode: 'se' }));

/** Loads the configuration, and resolves when the flow calls one of its callbacks. */
const load = (payload: Partial<Parameters<typeof actions.getConfig>[0]> = {}) =>
  new Promise<{ loaded?: unknown; failure?: unknown }>((resolve) => {
    store.dispatch(
      actions.getConfig(
        { isGuest: false, applyNewConditions: false, ...payload },
        { onSuccess: (loaded) => resolve({ loaded }), onFailure: (failure) => resolve({ failure }) },
      ),
    );
  });

/** Dispatches an action whose flow has no callbacks, and waits until the store has changed. */
const changed = (action: StoreAction, isDone: () => boolean) =>
  new Promise<void>((resolve) => {
    const stop = store.subscribe(() => {
      if (!isDone()) return;
      stop();
      resolve();
    });
    store.dispatch(action);
  });

async function preload() {
  const before = config().lastUpdate ?? 0;
  jest.spyOn(Date, 'now').mockReturnValue(before + 1000);
  await changed(actions.preloadConfig(), () => config().lastUpdate === before + 1000);
}

const conditional = (conditions: Record<string, object>) =>
  aDocument({
    pages: { home: { intent: 'HOME', modules: Object.keys(conditions) } },
    modules: Object.fromEntries(Object.keys(conditions).map((id) => [id, { displayConditions: id }])),
    displayConditions: conditions,
  });

const forSubscribers = conditional({
  everybody: { countries: { value: ['se'] } },
  subscribers: { subscriptionStatus: { value: 'sport' } },
});

describe('loading the configuration', () => {
  test('shows the signed-in user what the segments and the active profile allow', async () => {
    signIn();
    activeProfile = { id: 'child', parentalLevel: 7, kids: true };
    operator.segmentation.body = { segments: { SUBSCRIBED: ['sport'], CONTENTDOMAIN: null } };
    operator.document = conditional({
      subscribers: { subscriptionStatus: { value: 'sport' } },
      domain: { segments: { value: ['north'] } },
      guests: { guestMode: { value: true } },
      swedes: { countries: { value: ['se'] } },
      grownUps: { ageRating: { value: 11 } },
      children: { persona: { value: 'Kids' } },
      neverOnAnyDay: { weekDays: { is: false, value: [] } },
    });
    const { loaded } = await load();
    expect(modulesShown()).toEqual(['subscribers', 'swedes', 'children', 'neverOnAnyDay']);
    expect(loaded).toMatchObject({ content_config: config().content });
    expect(config()).toMatchObject({ getConfigRequest: { status: RequestStatus.SUCCESS }, ccLibVersion: '1.4.133' });

    expect(operator.requestedPaths()).toEqual([SEGMENTATION, CONFIGURATION]);
    const [segmentation, configuration] = operator.requests;
    expect(segmentation?.headers.Authorization).toBe('Bearer access');
    expect(configuration?.headers).toMatchObject({ 'x-device-type': 'mobile', 'x-operating-system': 'android' });
    expect(Object.fromEntries(configuration?.url.searchParams ?? [])).toEqual({
      apiKey: envRecords.PROD.CC_ANDROID_API_KEY,
    });
  });

  test('for a guest, ignores the user who is still signing out', async () => {
    signIn();
    activeProfile = { id: 'child', parentalLevel: 7, kids: true };
    operator.document = conditional({
      grownUps: { ageRating: { value: 11 } },
      swedes: { countries: { value: ['se'] } },
    });
    await load({ isGuest: true });
    expect(operator.requestedPaths()).toEqual([CONFIGURATION]);
    expect(modulesShown()).toEqual(['grownUps']);
  });

  test.each([
    ['fails', { status: 500, body: {} }],
    ['sends none', { status: 200, body: {} }],
  ])('uses the last known segments, or none, while their service %s', async (_, outage) => {
    signIn();
    operator.document = forSubscribers;
    operator.segmentation = outage;
    for (const applyNewConditions of [false, true]) {
      expect(await load({ applyNewConditions })).toMatchObject({ loaded: { content_config: config().content } });
      expect(modulesShown()).toEqual(['everybody']);
    }

    await cacheResponse('segments', { SUBSCRIBED: ['sport'], CONTENTDOMAIN: [] });
    await load();
    expect(modulesShown()).toEqual(['everybody', 'subscribers']);
  });

  test('shows what the segments allow once their service responds again', async () => {
    signIn();
    operator.document = forSubscribers;
    operator.segmentation = { status: 500, body: {} };
    await load();
    retryNow('segments');
    await new Promise((resolve) => setTimeout(resolve));
    expect(operator.requestedPaths().filter((path) => path === SEGMENTATION)).toHaveLength(2);

    operator.segmentation = { status: 200, body: { segments: { SUBSCRIBED: ['sport'] } } };
    const shown = new Promise<void>((resolve) => {
      store.subscribe(() => modulesShown()?.includes('subscribers') && resolve());
    });
    retryNow('segments');
    await shown;
    expect(operator.requestedPaths().filter((path) => path === CONFIGURATION)).toHaveLength(1);
  });

  test('shows what slow segments allow as soon as they arrive', async () => {
    signIn();
    operator.document = forSubscribers;
    operator.segmentation = { status: 200, body: { segments: { SUBSCRIBED: ['sport'] } } };
    const respond = operator.fetch;
    jest.useFakeTimers();
    globalThis.fetch = (async (address: string, init: Parameters<typeof respond>[1]) => {
      const response = await respond(address, init);
      if (address.includes(SEGMENTATION)) await new Promise((resolve) => setTimeout(resolve, 7000));
      return response;
    }) as never;
    const loading = load();
    await jest.advanceTimersByTimeAsync(5100);
    await loading;
    expect(modulesShown()).toEqual(['everybody']);
    await jest.advanceTimersByTimeAsync(600_000);
    expect(modulesShown()).toEqual(['everybody', 'subscribers']);
    // The second request belongs to the load that shows them.
    expect(operator.requestedPaths().filter((path) => path === SEGMENTATION)).toHaveLength(2);
    jest.useRealTimers();
  });

  test('falls back to the stored copy, and on a first start to the built-in file', async () => {
    operator.isOnline = false;
    await load({ isGuest: true });
    expect(config()).toMatchObject({ lastUpdate: null, getConfigRequest: { status: RequestStatus.SUCCESS } });
    expect(selectMainMenuPagesConfig(store.getState())[0]?.config.intent).toBe('HOME');
    expect(mockReadFallback).toHaveBeenCalledWith(FALLBACK_FILE_PROD);

    operator.isOnline = true;
    await load({ isGuest: true });
    operator.isOnline = false;
    await load({ isGuest: true });
    expect(groupInUse()).toBe('first');
  });

  test('uses the stored copy after five seconds, and notices the new one when it arrives', async () => {
    await load();
    const respond = operator.fetch;
    operator.document = aDocument({ groupName: 'second' });
    jest.useFakeTimers();
    globalThis.fetch = (async (address: string, init: Parameters<typeof respond>[1]) => {
      await new Promise((resolve) => setTimeout(resolve, 9000));
      return respond(address, init);
    }) as never;
    const loaded = load();
    await jest.advanceTimersByTimeAsync(5100);
    expect(await loaded).toMatchObject({ loaded: { content_config: config().content } });
    expect([groupInUse(), config().updatedConfigAvailable]).toEqual(['first', false]);
    await jest.advanceTimersByTimeAsync(4000);
    expect(config().updatedConfigAvailable).toBe(true);
    jest.useRealTimers();
    await load({ applyNewConditions: true });
    expect(groupInUse()).toBe('second');
  });

  test('fails when not even the built-in file can be read', async () => {
    operator.isOnline = false;
    mockReadFallback.mockRejectedValue(new Error('gone'));
    expect(await load()).toEqual({ failure: expect.any(Error) });
    expect(config().getConfigRequest.status).toBe(RequestStatus.FAILURE);
  });

  test('doesn’t replace the guest’s routes if the user signs out in the meantime', async () => {
    store.dispatch(loginSsoSuccess({ accessToken: 'access', refreshToken: 'refresh', userId: 'anna' }));
    const loading = load();
    store.dispatch(logoutSuccess());
    store.dispatch(actions.loadApiConfig(true));
    const { routes } = config().api;
    expect(await loading).toEqual({ failure: expect.any(Error) });
    expect(config().api.routes).toBe(routes);
    expect(config().getConfigRequest.status).not.toBe(RequestStatus.FAILURE);
  });

  test('shows the pages of the new profile if the profile changes in the meantime', async () => {
    signIn();
    operator.document = conditional({
      grownUps: { ageRating: { value: 11 } },
      children: { persona: { value: 'Kids' } },
    });
    const loading = load();
    activeProfile = { id: 'child', parentalLevel: 7, kids: true };
    store.dispatch({ type: 'the profile changes' });
    expect(await loading).toMatchObject({ loaded: { content_config: config().content } });
    expect(modulesShown()).toEqual(['children']);
    expect(operator.requestedPaths().filter((path) => path === CONFIGURATION)).toHaveLength(1);
  });

  test('calls back even if a newer request replaces this one', async () => {
    const loading = load();
    store.dispatch(actions.getConfig({ isGuest: false, applyNewConditions: true }));
    expect(await loading).toMatchObject({ loaded: { content_config: config().content } });
  });
});

test('a newer configuration stays available through later checks until it is applied', async () => {
  await load();
  await preload();
  expect(config().updatedConfigAvailable).toBe(false);

  operator.document = aDocument({ groupName: 'second' });
  await preload();
  expect([groupInUse(), config().updatedConfigAvailable]).toEqual(['first', true]);
  await preload();
  expect(config().updatedConfigAvailable).toBe(true);

  operator.requests.length = 0;
  await load({ applyNewConditions: true });
  expect([groupInUse(), config().updatedConfigAvailable]).toEqual(['second', false]);
  expect(operator.requests).toEqual([]);
});

test.each(['da', 'fi'])(
  'a newer configuration brings the texts for its new titles, also if it was waiting (%s)',
  async (language) => {
    store.dispatch(setLanguage(language));
    const languages = { [language]: { code: language, url: `https://texts/${language}` } };
    await load();
    operator.document = aDocument({ groupName: 'second', languages });
    operator.texts = { NEW_ROW: 'Ny' };
    if (language === 'fi') await preload();
    const shownAnew = new Promise((resolve) => i18n.on('languageChanged', resolve));
    await load({ applyNewConditions: language === 'fi' });
    await shownAnew;
    expect(i18n.t('NEW_ROW')).toBe('Ny');
  },
);

test.each<[string, string, () => void]>([
  [
    'the profile changes',
    'no',
    () => {
      activeProfile = { id: 'elias' };
      store.dispatch({ type: 'the profile changes' });
    },
  ],
  [
    'a newer request cancels its load',
    'sv',
    () => store.dispatch(actions.getConfig({ isGuest: false, applyNewConditions: true })),
  ],
])('a newer configuration also brings its texts if %s in the meantime', async (_, language, interrupt) => {
  signIn();
  store.dispatch(setLanguage(language));
  await load();
  const languages = { [language]: { code: language, url: `https://texts/${language}` } };
  operator.document = aDocument({ groupName: 'second', languages });
  operator.texts = { NEW_ROW: 'Ny' };
  const areTextsShown = new Promise<void>((resolve) => {
    i18n.on('languageChanged', () => i18n.t('NEW_ROW') === 'Ny' && resolve());
  });
  store.dispatch(actions.getConfig({ isGuest: false, applyNewConditions: false }));
  while (!localStorage.getItem('default_config')?.includes('second')) await Promise.resolve();
  interrupt();
  await areTextsShown;
  expect(groupInUse()).toBe('second');
});

test('texts that failed to download are loaded later, and then replace the visible ones', async () => {
  const languages = [{ code: 'en', url: 'https://texts/en' }];
  operator.isOnline = false;
  await new Promise((onSuccess) => void store.dispatch(actions.getLanguages({ languages }, { onSuccess })));
  expect(i18n.t('ROW_TITLE')).toBe('ROW_TITLE');

  operator.isOnline = true;
  operator.texts = { ROW_TITLE: 'Top 10' };
  const shownAnew = new Promise((resolve) => i18n.on('languageChanged', resolve));
  retryNow('texts');
  await shownAnew;
  expect(i18n.t('ROW_TITLE')).toBe('Top 10');
});

test('the developer passcode of the configuration unlocks the developer mode', async () => {
  const key = createHash('sha256').update(envRecords.PROD.CC_ANDROID_API_KEY).digest();
  const vector = Buffer.alloc(16, 7);
  const cipher = createCipheriv('aes-256-cbc', key, vector);
  const secretPasscode = `${vector.toString('hex')}:${cipher.update('1234', 'utf8', 'hex')}${cipher.final('hex')}`;
  operator.document = aDocument({ secretPasscode });
  await load();
  expect(config().hasDevMode).toBe(true);

  await changed(actions.validateDevMode('4321'), () => config().devModeError === 'Wrong Password');
  expect(config().isDevModeActive).toBe(false);
  await changed(actions.validateDevMode('1234'), () => store.getState().user.hasDevMode);
  expect(config()).toMatchObject({ isDevModeActive: true, devModeError: undefined });
});

test('the built-in addresses replace the loaded ones', async () => {
  await load();
  const { config_id, ...signedIn } = config().api;
  store.dispatch(actions.loadApiConfig(true));
  expect(config().api.config_id).not.toBe(config_id);
  expect(config().api.routes).not.toEqual(signedIn.routes);
  expect(selectIfUserIsGuest(store.getState())).toBe(false);
});
