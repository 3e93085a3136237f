import { overrideOs } from 'src/platform/os';
import * as toast from 'src/platform/toast';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import type { StoreAction } from 'src/store/core/types';
import { startStore } from 'src/store/testing/startStore';
import { logoutSuccess, setSsoAuthData } from 'src/store/user/actions';
import { createStartUp } from './createStartUp';

let mockLaunchLink: string | null = null;
jest.mock('src/platform/linking', () => ({ getInitialUrl: async () => mockLaunchLink }));

const mockConfigLoads: unknown[] = [];
jest.mock('src/store/config/flows/onGetConfig', () => ({
  onGetConfig: function* onGetConfig({ payload, meta }: StoreAction) {
    mockConfigLoads.push(payload);
    yield meta.onSuccess?.({ languages: [{ code: 'fi', default: true }] });
  },
}));

function start(...before: StoreAction[]) {
  const { store, state, dispatch } = startStore({}, {});
  dispatch(...before);
  const navigation = { replace: jest.fn(), reset: jest.fn() };
  const onShow = jest.fn();
  return { startUp: createStartUp({ store, navigation, onShow }), navigation, onShow, user: () => state().user };
}
const settle = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
const bootstrap = ['PERSONALIZE_SCREEN', { isGuest: false, shouldIgnoreConsents: true }];

beforeEach(() => {
  jest.useFakeTimers();
  mockConfigLoads.length = 0;
  mockLaunchLink = null;
});
afterEach(() => {
  overrideOs(undefined);
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('with a session the start waits for the network, then opens the bootstrap, which loads the configuration', async () => {
  const { startUp, navigation, onShow } = start();
  startUp.run(null);
  await settle();
  expect(onShow).not.toHaveBeenCalled();
  startUp.run(false);
  await settle();
  expect(onShow).toHaveBeenCalled();
  expect(navigation.replace).not.toHaveBeenCalled();
  startUp.run(true);
  await settle();
  expect(navigation.replace.mock.calls).toEqual([bootstrap]);
  expect(mockConfigLoads).toEqual([]);
});

test('a guest gets the guest configuration and the best of its languages, and the logo video plays on', async () => {
  const { startUp, navigation, user } = start(logoutSuccess());
  startUp.run(true);
  await settle();
  expect(mockConfigLoads).toEqual([{ isGuest: true, applyNewConditions: false }]);
  expect(user().language).toBe('fi');
  expect(user().swrve_custom_user_properties.last_open_date).toBe(new Date().toISOString());
  expect(navigation.replace).not.toHaveBeenCalled();
});

test('a link that signs out ends only one session, and none that begins later', async () => {
  mockLaunchLink = 'tavorin://action/logout';
  const first = start();
  first.startUp.run(true);
  await settle(2000);
  expect(first.user().data).toBeNull();
  expect(first.navigation.replace).not.toHaveBeenCalled();

  const second = start();
  second.startUp.run(true);
  await settle(2000);
  expect(second.user().data).not.toBeNull();
  expect(second.navigation.replace.mock.calls).toEqual([bootstrap]);
});

test('the same link signs out again after a launch without it', async () => {
  const hasSession = [];
  for (const link of [null, 'tavorin://action/logout', null, 'tavorin://action/logout']) {
    mockLaunchLink = link;
    const { startUp, user } = start();
    startUp.run(true);
    await settle(2000);
    hasSession.push(user().data !== null);
  }
  expect(hasSession).toEqual([true, false, true, false]);
});

describe('a session of the TV provider', () => {
  const providerSession = setSsoAuthData({ client_id: 'apple-tv', code: 'code' });
  beforeEach(() => overrideOs('ios'));

  test('continues 1.5 seconds after the provider has confirmed it', async () => {
    jest.spyOn(AppleTVProviderSSO, 'checkAccessStatus').mockResolvedValue(true);
    jest.spyOn(AppleTVProviderSSO, 'enqueueAuthenticationRequest').mockResolvedValue('authentication');
    jest.spyOn(AppleTVProviderSSO, 'enqueueMetadataRequest').mockResolvedValue('{}');
    const { startUp, navigation } = start(providerSession);
    startUp.run(true);
    await settle(1499);
    expect(navigation.replace).not.toHaveBeenCalled();
    await settle(1);
    expect(navigation.replace.mock.calls).toEqual([bootstrap]);
  });

  test.each([
    ['3', 1],
    ['2', 0],
  ])('ends when the provider fails with code %s, with %i message', async (code, messages) => {
    const showToast = jest.spyOn(toast, 'showToast').mockImplementation(() => {});
    jest.spyOn(AppleTVProviderSSO, 'checkAccessStatus').mockRejectedValue({ code, message: '' });
    const { startUp, navigation, user } = start(providerSession);
    startUp.run(true);
    await settle(2000);
    expect(user().data).toBeNull();
    expect(navigation.reset).toHaveBeenCalled();
    expect(showToast).toHaveBeenCalledTimes(messages);
  });
});
