import { act, renderHook } from '@testing-library/react-native';
import { View } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { type AppStateName, appState } from 'src/platform/appState';
import type { UserData } from 'src/services/data-manager/session';
import { storageService } from 'src/services/storage/storageService';
import { store } from 'src/store/core/store';
import type { StoreAction } from 'src/store/core/types';
import {
  getMonitoringSystemsSuccess,
  getUserConsents,
  getUserConsentsFailure,
  getUserConsentsSuccess,
  loginSsoSuccess,
  logoutRequest,
  logoutSuccess,
  refreshTokenSuccess,
  setEntitlementTag,
} from 'src/store/user/actions';
import { SWRVE_PAGE_VIEW, SWRVE_SEARCH, SWRVE_VIDEO_LOAD } from '../events/eventNames';
import { trackingService } from '../service/sharedTrackingService';
import { TrackingContextProvider } from './TrackingContextProvider';
import { useTracking } from './useTracking';
import { useTrackingWithTimeout } from './useTrackingWithTimeout';

let goTo: (state: AppStateName) => void;
const tracked = jest.spyOn(trackingService, 'track').mockImplementation(() => {});
function takeEvents() {
  const events = tracked.mock.calls.map(([event, attributes]) => (attributes ? [event, attributes] : event));
  tracked.mockClear();
  return events;
}
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const happen = (action: StoreAction) => act(async () => void store.dispatch(action));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('offline'));
  jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
    goTo = listener;
    return () => {};
  });
  trackingService.resetServiceSystems();
  tracked.mockClear();
});
afterEach(() => jest.useRealTimers());

const start = () => showComponent(<TrackingContextProvider>{null}</TrackingContextProvider>);

let signIns = 0;
/** A new session. As at the back end, each has a token of its own. */
const session = (clientId: string): UserData => ({ accessToken: `${++signIns}`, refreshToken: 'r', clientId });

test('a session ends when the client goes to the background, and the return does not start a new one', async () => {
  start();
  await wait(1000);
  expect(takeEvents()).toEqual(['App Open']);
  await wait(5400);
  act(() => goTo('inactive'));
  act(() => goTo('background'));
  expect(takeEvents()).toEqual([['Session End', { duration: 6 }]]);
  await wait(1000);
  act(() => goTo('active'));
  act(() => goTo('background'));
  await wait(1000);
  expect(takeEvents()).toEqual(['App Open', 'App Open']);
});

test('the first sign-in after guest use is reported as a guest log-in, later ones as normal log-ins', async () => {
  const { state } = start();
  await wait(1000);
  takeEvents();
  await storageService.setItem('LOGIN_AS_GUEST', 'true');
  await happen(loginSsoSuccess(session('and-mob-vqse')));
  await happen(loginSsoSuccess(session('and-mob-vqse')));
  expect(takeEvents()).toEqual(['Guest Log In', ['Log In', { type: 'VQ', apple_sso_state: '' }]]);
  expect(state().user.swrve_custom_user_properties.last_login_date).toMatch(/^\d{4}-.*Z$/);

  jest.spyOn(storageService, 'getItem').mockRejectedValueOnce(new Error('broken'));
  await happen(loginSsoSuccess(session('and-mob-vqse')));
  expect(takeEvents()).toEqual([]);
});

test('a sign-out ends the session, and the next monitoring list starts the systems again', async () => {
  start();
  await wait(1000);
  const initialize = jest.spyOn(trackingService, 'initializeSystems');
  const reconfigure = jest.spyOn(trackingService, 'reConfigureSystems');
  takeEvents();
  await happen(getMonitoringSystemsSuccess([{ systemName: 'MIXPANEL', enabled: true }]));
  expect([initialize.mock.calls.length, reconfigure.mock.calls.length]).toEqual([0, 1]);

  await happen(logoutRequest());
  expect(takeEvents()).toEqual([['Session End', { duration: 1 }]]);
  expect(trackingService.isInitialized).toBe(false);
  await happen(getMonitoringSystemsSuccess([]));
  expect(initialize).not.toHaveBeenCalled();
  await happen(getMonitoringSystemsSuccess([{ systemName: 'MIXPANEL', enabled: true }]));
  expect(initialize.mock.lastCall?.[0]).toMatchObject({ isGuest: true });
  await wait(1000);
  expect(takeEvents()).toEqual(['App Open']);
});

test('during a sign-out, the systems don’t start again for the user who is leaving', async () => {
  start();
  await happen(loginSsoSuccess(session('and-mob-vqse')));
  await happen(logoutRequest());
  const initialize = jest.spyOn(trackingService, 'initializeSystems').mockClear();
  await happen(getMonitoringSystemsSuccess([{ systemName: 'MSGGEAR', enabled: true }]));
  expect(initialize).not.toHaveBeenCalled();
  await happen(logoutSuccess());
  expect(initialize.mock.lastCall?.[0]).toMatchObject({ isGuest: true });
});

test('a sign-out also stops the systems if the session has already ended in the background', async () => {
  start();
  await wait(1000);
  act(() => goTo('background'));
  await happen(logoutRequest());
  expect(trackingService.isInitialized).toBe(false);
});

test('where the consents can’t be had, nothing is reported until the user has been asked for them', async () => {
  start();
  await wait(1000);
  const reconfigure = jest.spyOn(trackingService, 'reConfigureSystems');
  reconfigure.mockClear();
  const isSilentAfter = async (action: StoreAction) => {
    await happen(action);
    return trackingService.isDisabled;
  };
  const consent = { id: 'ads', value: 'no' } as const;
  expect(await isSilentAfter(getUserConsentsFailure(new Error('out of order')))).toBe(true);
  expect(await isSilentAfter(getUserConsents())).toBe(true);
  expect(await isSilentAfter(getUserConsentsSuccess([{ ...consent, requestAnswer: true }]))).toBe(true);
  expect(reconfigure).not.toHaveBeenCalled();
  expect(await isSilentAfter(getUserConsentsSuccess([consent]))).toBe(false);
  expect(reconfigure).toHaveBeenCalled();
  // Once reporting has begun, a consent that still needs an answer doesn't stop it.
  expect(await isSilentAfter(getUserConsentsSuccess([{ ...consent, requestAnswer: true }]))).toBe(false);
});

test('the sign-in of a guest is reported, although the client signs the guest out first', async () => {
  start();
  await wait(1000);
  await storageService.setItem('LOGIN_AS_GUEST', 'true');
  await happen(logoutRequest());
  await happen(logoutSuccess());
  takeEvents();
  await happen(loginSsoSuccess(session('and-mob-vqse')));
  expect(takeEvents()).toEqual(['Guest Log In']);
});

test('a renewal of the session counts as a log-in, but a load of the purchases does not', async () => {
  start();
  await wait(1000);
  await happen(loginSsoSuccess({ ...session('and-mob-vqse'), entitlementTag: 'basic' }));
  takeEvents();
  for (const tag of ['basic', 'basic', 'basic and films']) await happen(setEntitlementTag(tag));
  expect(takeEvents()).toEqual([]);
  await happen(refreshTokenSuccess(session('and-mob-vqse')));
  expect(takeEvents()).toHaveLength(1);
});

test('the views can start a second time before the first ones are removed: nothing is reported twice or lost', async () => {
  const views = (...keys: string[]) => (
    <View>
      {keys.map((key) => (
        <TrackingContextProvider key={key}>{null}</TrackingContextProvider>
      ))}
    </View>
  );
  const { rerender } = showComponent(views('first'), {
    actions: [loginSsoSuccess(session('and-mob-vqse'))],
  });
  await wait(1000);
  expect(takeEvents()).toEqual(['App Open']);
  rerender(views('first', 'second'));
  await happen(refreshTokenSuccess(session('and-mob-vqse')));
  expect(takeEvents()).toEqual([['Log In', expect.anything()]]);
  rerender(views('second'));
  await happen(refreshTokenSuccess(session('and-mob-vqse')));
  await wait(5000);
  act(() => goTo('background'));
  expect(takeEvents()).toEqual([
    ['Log In', expect.anything()],
    ['Session End', { duration: 5 }],
  ]);
});

test('a session that is renewed while the systems still start counts as a log-in, too', async () => {
  const finishStart = jest.spyOn(trackingService, 'initializeSystems').mockImplementationOnce(() => {});
  showComponent(<TrackingContextProvider>{null}</TrackingContextProvider>, {
    actions: [loginSsoSuccess(session('and-mob-vqse'))],
  });
  await happen(refreshTokenSuccess(session('and-mob-vqse')));
  expect(finishStart).toHaveBeenCalled();
  expect(takeEvents()).toEqual([['Log In', expect.anything()]]);
});

test('screens can only send known events, and only while the systems run', () => {
  const { result } = renderHook(useTracking);
  result.current(SWRVE_SEARCH);
  trackingService.isInitialized = true;
  result.current(SWRVE_VIDEO_LOAD);
  result.current(SWRVE_PAGE_VIEW, { page_name: 'HOME' });
  expect(takeEvents()).toEqual([['Page View', { page_name: 'HOME' }]]);
});

test('a delayed event is dropped when its screen sends another one or unmounts', async () => {
  trackingService.isInitialized = true;
  const [one, other] = [renderHook(useTrackingWithTimeout), renderHook(useTrackingWithTimeout)];
  const view = ({ result }: typeof one, page_name: string) => result.current(1000, SWRVE_PAGE_VIEW, { page_name });
  view(one, 'A');
  view(other, 'B');
  await wait(500);
  view(one, 'C');
  await wait(1000);
  expect(takeEvents()).toEqual([
    ['Page View', { page_name: 'B' }],
    ['Page View', { page_name: 'C' }],
  ]);
  view(one, 'D');
  one.unmount();
  await wait(1000);
  expect(takeEvents()).toEqual([]);
});
