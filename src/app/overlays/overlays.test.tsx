import { act, fireEvent, screen } from '@testing-library/react-native';
import { WhileConnected } from 'src/components/dialogs/WhileConnected';
import { showComponent } from 'src/components/testing/showComponent';
import { reachability } from 'src/platform/reachability';
import { BootstrapDialog } from 'src/screens/Onboarding/bootstrap/BootstrapDialog';
import type { BootstrapState } from 'src/screens/Onboarding/bootstrap/types';
import { ApiError } from 'src/services/http/ApiError';
import * as navigation from 'src/services/navigation/navigation';
import {
  GET_CONFIG,
  GET_LANGUAGES,
  getConfigFailure,
  getConfigRequest,
  getLanguagesFailure,
} from 'src/store/config/actions';
import type { StoreAction } from 'src/store/core/types';
import { REMOVE_ACTIVE_PROFILE, setProfileDeletedError } from 'src/store/profiles/actions';
import { LOGIN_WITH_CREDENTIALS, loginFailure, logoutRequest, refreshTokenFailure } from 'src/store/user/actions';
import { GenericError } from './GenericError';
import { interceptorNoInternet } from './interceptorNoInternet';
import { LoadingModal } from './LoadingModal';
import { NoInternetConnectionModal } from './NoInternetConnectionModal';

const RETRY = 'Try again';
const reload = jest.spyOn(navigation, 'reloadCurrentPage').mockReturnValue();
const redirect = jest.spyOn(navigation, 'redirectTo').mockReturnValue();
const currentRoute = jest.spyOn(navigation, 'getCurrentRoute');

let emitReachability: (isConnected: boolean) => void;

afterEach(() => jest.useRealTimers());
beforeEach(() => {
  jest.useFakeTimers();
  const listeners = new Set<(now: never) => void>();
  jest.spyOn(reachability, 'subscribe').mockImplementation((listener) => {
    listeners.add(listener as never);
    return () => listeners.delete(listener as never);
  });
  emitReachability = (isConnected) => {
    act(() => {
      for (const listener of listeners) listener({ isConnected, type: 'wifi', details: null } as never);
    });
    act(() => void jest.advanceTimersByTime(1));
  };
  reload.mockClear();
  redirect.mockClear();
  currentRoute.mockReturnValue({ key: 'k', name: 'DETAILS' });
});

const anError = (status: number) =>
  new ApiError('refused', { method: 'POST', url: 'https://back.end' }, { status, data: {}, headers: {} });
function showError(...actions: StoreAction[]) {
  const shown = showComponent(<GenericError />, { actions });
  emitReachability(true);
  return shown;
}

test('a lost connection is reported, and most screens reload when it is back', () => {
  showError();
  emitReachability(false);
  fireEvent.press(screen.getByText(RETRY));
  expect(reload).toHaveBeenCalledTimes(1);
  emitReachability(true);
  expect(screen.queryAllByText(/AN01/)).toHaveLength(0);
  expect(reload).toHaveBeenCalledTimes(2);

  currentRoute.mockReturnValue({ key: 'k', name: 'PLAYER' });
  emitReachability(false);
  emitReachability(true);
  expect(reload).toHaveBeenCalledTimes(2);
});

test('a lost connection is reported only once, in the dialog that is already open', () => {
  showComponent(
    <>
      <WhileConnected>{null}</WhileConnected>
      <GenericError />
    </>,
  );
  emitReachability(false);
  act(() => jest.runAllTimers());
  expect(screen.getAllByText(RETRY)).toHaveLength(1);
});

test('a deleted profile is reported before a lost connection, and the user chooses another one', async () => {
  const { dispatchedTypes, state } = showError(setProfileDeletedError(true));
  emitReachability(false);
  expect(screen.queryAllByText(/AN01/)).toHaveLength(0);
  expect(screen.queryAllByText(/AF08/)).not.toEqual([]);
  await act(async () => fireEvent.press(screen.getByText('OK')));
  expect(state().profiles.profileDeletedError).toBe(false);
  expect(dispatchedTypes()).toContain(REMOVE_ACTIVE_PROFILE);
  expect(redirect).toHaveBeenCalledWith('PROFILE_SELECT');
});

test('a deleted profile is not reported while the user is already choosing another one', () => {
  currentRoute.mockReturnValue({ key: 'k', name: 'PROFILE_SELECT' });
  const { state } = showError(setProfileDeletedError(true));
  expect(screen.queryAllByText(/AF08/)).toEqual([]);
  expect(state().profiles.profileDeletedError).toBe(false);
});

test('a refused session is reported in another dialog, which this one doesn’t hide', () => {
  showError(refreshTokenFailure(anError(401)), getConfigFailure(new Error('down')));
  expect(screen.toJSON()).toBeNull();
});

const credentials = { email: 'anna@example.com', password: 'secret' };
test.each([
  ['configuration', [getConfigFailure(new Error('down'))], GET_CONFIG],
  ['sign-in', [loginFailure(anError(500), credentials)], LOGIN_WITH_CREDENTIALS],
])('a failed %s can be retried', (_what, actions, retried) => {
  const { dispatchedTypes } = showError(...actions);
  fireEvent.press(screen.getByText('Retry'));
  expect(dispatchedTypes()).toContain(retried);
  expect(dispatchedTypes()).not.toContain(GET_LANGUAGES);
});

test.each([
  ['refused sign-in', loginFailure(anError(401), credentials)],
  ['failure of the texts before there is a configuration', getLanguagesFailure(new Error('down'))],
])('a %s shows nothing here', (_what, action) => {
  showError(action);
  expect(screen.toJSON()).toBeNull();
});

test('on the start-up screen, a retry or a returning connection restarts the start-up', () => {
  currentRoute.mockReturnValue({ key: 'k', name: 'PERSONALIZE_SCREEN' });
  const { dispatchedTypes } = showError(getConfigFailure(new Error('down')));
  fireEvent.press(screen.getByText('Retry'));
  expect(reload).toHaveBeenCalledTimes(1);
  expect(dispatchedTypes()).not.toContain(GET_CONFIG);
  emitReachability(false);
  emitReachability(true);
  expect(redirect).toHaveBeenCalledWith('SPLASH_ANIMATION_SCREEN');
});

test('a start without a configuration shows one dialog, which closes during the next attempt', async () => {
  currentRoute.mockReturnValue({ key: 'k', name: 'PERSONALIZE_SCREEN' });
  const failed = { isOnline: true, failure: { kind: 'config' } } as BootstrapState;
  const { dispatch } = showComponent(
    <>
      <BootstrapDialog state={failed} send={() => {}} />
      <GenericError />
    </>,
    { actions: [getConfigFailure(new Error('No configuration could be loaded.'))] },
  );
  emitReachability(true);
  fireEvent.press(screen.getByText('Retry'));
  expect(screen.queryByText('Retry')).toBeNull();
  await dispatch(getConfigRequest());
  await dispatch(getConfigFailure(new Error('No configuration could be loaded.')));
  expect(screen.getAllByText('Retry')).toHaveLength(1);
});

test('a loading screen covers the client during a sign-out', () => {
  showComponent(<LoadingModal />, { actions: [logoutRequest()] });
  expect(screen.getByTestId('loading_screen_spinner')).toBeTruthy();
});

test('one press retries all paused requests, and the first response closes the dialog', async () => {
  showComponent(<NoInternetConnectionModal />);
  const [onResponse, onFailure] = interceptorNoInternet();
  const offline = (url: string) => new ApiError('Network Error', { method: 'GET', url });
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('["again"]'));

  let waiting: Promise<unknown>[] = [];
  await act(async () => {
    expect(await onFailure(offline('https://back.end/lang/en'))).toBeUndefined();
  });
  expect(screen.toJSON()).toBeNull();
  await act(async () => {
    waiting = ['https://back.end/a', 'https://back.end/b'].map((url) => onFailure(offline(url)));
  });
  fireEvent.press(screen.getByText(RETRY));
  const responses = (await Promise.all(waiting)) as { data: string[] }[];
  expect(responses.map(({ data }) => data)).toEqual([['again'], ['again']]);
  expect(fetched.mock.calls.map(([url]) => url)).toEqual(['https://back.end/a', 'https://back.end/b']);
  expect(screen.getByText(RETRY)).toBeTruthy();
  act(() => void onResponse(responses[0] as never));
  expect(screen.toJSON()).toBeNull();
});
