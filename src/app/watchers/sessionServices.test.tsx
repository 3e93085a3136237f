import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore } from 'redux';
import { overrideOs } from 'src/platform/os';
import { reachability } from 'src/platform/reachability';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import { ApiError } from 'src/services/http/ApiError';
import type { BackendErrorBody } from 'src/services/http/types';
import { navigationRef } from 'src/services/navigation/navigation';
import { configReducer } from 'src/store/config/reducer';
import { connectStore } from 'src/store/connectStore';
import type { StoreAction } from 'src/store/core/types';
import { hidePlayer, showPlayerSetItem } from 'src/store/player/actions';
import { playerReducer } from 'src/store/player/reducer';
import { profilesReducer } from 'src/store/profiles/reducer';
import * as actions from 'src/store/user/actions';
import { userReducer } from 'src/store/user/reducer';
import { DidBecomeForegroundService } from './DidBecomeForegroundService';
import { GdprService } from './GdprService';
import { RefreshTokenErrorDialog } from './RefreshTokenErrorDialog';

let mockEmitAppState: (state: string) => void = () => {};
jest.mock('src/platform/appState', () => ({
  appState: {
    current: () => 'active',
    subscribe: (listener: (state: string) => void) => {
      mockEmitAppState = listener;
      return () => {};
    },
  },
}));

const initialConfig = configReducer(undefined, { type: 'none' });
const config = {
  ...initialConfig,
  api: { ...initialConfig.api, routes: { Monitoring: { user_monitoring: 'https://back.end/monitoring' } } },
};

function start(service: ReactNode, ...before: StoreAction[]) {
  const dispatched: StoreAction[] = [];
  const slices = combineReducers({
    user: userReducer,
    config: configReducer,
    player: playerReducer,
    profiles: profilesReducer,
  });
  const reducer = (state: never, action: StoreAction) => {
    dispatched.push(action);
    return slices(state, action);
  };
  const store = legacy_createStore(reducer as never, { config } as never);
  connectStore(store as never);
  for (const action of before) store.dispatch(action);
  dispatched.length = 0;
  render(<Provider store={store}>{service}</Provider>);
  return {
    dispatch: (action: StoreAction) => act(() => void store.dispatch(action)),
    count: (type: string) => dispatched.filter((action) => action.type === type).length,
    last: (type: string) => dispatched.findLast((action) => action.type === type),
  };
}

const passThrough = async (...states: string[]) => {
  for (const state of states) await act(async () => mockEmitAppState(state));
  await act(async () => {});
};

const aSession = { accessToken: 'access', refreshToken: 'refresh', userId: 'anna' };
const failure = (status: number, body?: BackendErrorBody, headers = {}) =>
  actions.refreshTokenFailure(
    new ApiError('refused', { method: 'POST', url: 'https://back.end/login' }, { status, data: body, headers }),
  );

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  overrideOs(undefined);
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const LOG_IN_AGAIN = /^Please try to log in again/;

describe('a failed refresh', () => {
  test('because of a server error is retried once, and the user stays signed in', () => {
    const { dispatch, count } = start(<RefreshTokenErrorDialog />, actions.loginSsoSuccess(aSession));
    dispatch(failure(503));
    expect(count(actions.REFRESH_TOKEN)).toBe(0);
    act(() => void jest.advanceTimersByTime(1000));
    expect(count(actions.REFRESH_TOKEN)).toBe(1);
    expect(screen.queryByText('OK')).toBeNull();

    dispatch(failure(500));
    act(() => void jest.advanceTimersByTime(5000));
    expect(count(actions.REFRESH_TOKEN)).toBe(1);
    screen.getByText('Service not available');
    screen.getByText('Error Code: AA09 (500)');
    fireEvent.press(screen.getByText('OK'));
    expect(screen.queryByText('OK')).toBeNull();
    expect(count(actions.LOGOUT)).toBe(0);
  });

  test.each([
    ['renews the session already', [actions.refreshTokenRequest()]],
    [
      'has renewed it',
      [actions.refreshTokenRequest(), actions.refreshTokenSuccess({ ...aSession, accessToken: 'new' })],
    ],
  ])('is not retried if another request %s', (_, meanwhile) => {
    const { dispatch, count } = start(<RefreshTokenErrorDialog />, actions.loginSsoSuccess(aSession));
    dispatch(failure(503));
    for (const action of meanwhile) dispatch(action);
    act(() => void jest.advanceTimersByTime(1000));
    expect(count(actions.REFRESH_TOKEN)).toBe(0);
  });

  test.each([
    ['401', failure(401, { errorCode: 1100, message: 'Session is over' }), 'AA04 (401- 1100)', LOG_IN_AGAIN],
    ['400', failure(400), 'AA03 (400)', LOG_IN_AGAIN],
    ['403', failure(403), 'AP02 (403)', LOG_IN_AGAIN],
    ['404 of a closed account', failure(404, { errorCode: 1400 }), 'AA08 (404- 1400)', LOG_IN_AGAIN],
    [
      '500 around the back end’s own 401',
      failure(500, { httpCode: 401, errorCode: 1100 }),
      'AA04 (401- 1100)',
      LOG_IN_AGAIN,
    ],
    ['401 after a long absence', failure(401, { errorCode: 1107 }), 'AA06 (401- 1107)', LOG_IN_AGAIN],
    [
      '401 after the end of the subscription',
      failure(401, { errorCode: 1101 }),
      'AA06 (401- 1101)',
      /^You don't have an active subscription/,
    ],
  ])(
    'because of a refusal (%s) is reported in the user’s language, and ends the session',
    (_, refusal, code, advice) => {
      const { dispatch, last } = start(<RefreshTokenErrorDialog />, actions.loginSsoSuccess(aSession));
      dispatch(refusal);
      screen.getByText(`Error Code: ${code}`);
      screen.getByText(advice);
      fireEvent.press(screen.getByText('OK'));
      expect(last(actions.LOGOUT)?.payload).toMatchObject({ isAuthError: true, skipLogoutRequest: true });
      dispatch(actions.logoutRequest());
      dispatch(failure(401));
      expect(screen.queryByText('OK')).toBeNull();
    },
  );

  test.each([
    ['an unknown address', () => failure(404)],
    ['too many requests', () => failure(429, { errorCode: 1000 })],
    ['a proxy’s own page', () => failure(403, undefined, { 'content-type': 'text/html; charset=utf-8' })],
    ['the back end’s own 503 in a refusal', () => failure(400, { httpCode: 503 })],
  ])('because of %s doesn’t interrupt a film or end the session', (_, outage) => {
    const { dispatch, count } = start(
      <RefreshTokenErrorDialog />,
      actions.loginSsoSuccess(aSession),
      showPlayerSetItem({}),
    );
    dispatch(outage());
    dispatch(outage());
    act(() => void jest.advanceTimersByTime(5000));
    expect(screen.queryByText('OK')).toBeNull();
    dispatch(hidePlayer());
    dispatch(outage());
    screen.getByText('Service not available');
    fireEvent.press(screen.getByText('OK'));
    expect(count(actions.LOGOUT)).toBe(0);
  });

  test('without a response is reported once for each expired token, and the user stays signed in', () => {
    const { dispatch, count } = start(<RefreshTokenErrorDialog />, actions.loginSsoSuccess(aSession));
    const request = { method: 'POST', url: 'https://back.end/login' } as const;
    const fail = () => dispatch(actions.refreshTokenFailure(new ApiError('Network Error', request)));
    for (const accessToken of ['first', 'second']) {
      dispatch(actions.refreshTokenSuccess({ ...aSession, accessToken }));
      fail();
      fail();
      screen.getByText('Check your internet connection and try again.');
      fireEvent.press(screen.getByText('OK'));
      fail();
      expect(screen.queryByText('OK')).toBeNull();
    }
    expect(count(actions.LOGOUT)).toBe(0);
  });

  test('is no longer reported after a later refresh has succeeded', () => {
    const { dispatch } = start(<RefreshTokenErrorDialog />, actions.loginSsoSuccess(aSession));
    dispatch(failure(401, { errorCode: 1100 }));
    dispatch(actions.refreshTokenRequest());
    expect(screen.getByText(/AA04 \(/)).toBeTruthy();
    dispatch(actions.refreshTokenSuccess({ ...aSession, accessToken: 'new' }));
    expect(screen.queryByText(/AA04/)).toBeNull();
  });
});

describe('the monitoring systems', () => {
  test('are loaded at start and after each return from the background', async () => {
    const { count } = start(<GdprService />, actions.loginSsoSuccess(aSession));
    expect(count(actions.GET_MONITORING_SYSTEMS)).toBe(1);
    await passThrough('inactive', 'active');
    expect(count(actions.GET_MONITORING_SYSTEMS)).toBe(1);
    await passThrough('background', 'active');
    expect(count(actions.GET_MONITORING_SYSTEMS)).toBe(2);
  });

  test('are never loaded for a guest', async () => {
    const { count } = start(<GdprService />, actions.loginAsGuestSuccess(true));
    await passThrough('background', 'active');
    expect(count(actions.GET_MONITORING_SYSTEMS)).toBe(0);
  });
});

describe('a return from the background', () => {
  const signedOnWith = (client_id: string) => actions.setSsoAuthData({ client_id, code: 'abc' });
  const comeBack = async (isConnected = true) => {
    jest.spyOn(reachability, 'fetch').mockResolvedValue({ isConnected, type: 'wifi', details: null });
    await passThrough('background', 'active');
  };

  beforeEach(() => overrideOs('ios'));

  test('signs out a TV provider’s user who no longer allows access to the account', async () => {
    jest.spyOn(AppleTVProviderSSO, 'checkAccessStatus').mockResolvedValue(false);
    const provider = start(<DidBecomeForegroundService />, signedOnWith('apple-tv'));
    await comeBack(false);
    expect(provider.count(actions.LOGOUT)).toBe(0);
    await comeBack();
    expect(provider.count(actions.LOGOUT)).toBe(1);

    const web = start(<DidBecomeForegroundService />, signedOnWith('ios-mob-vqno'));
    await comeBack();
    expect(web.count(actions.LOGOUT)).toBe(0);
  });

  test('takes a user at the welcome screen to the provider’s sign-on', async () => {
    jest.spyOn(AppleTVProviderSSO, 'checkAccessStatus').mockResolvedValue(true);
    jest.spyOn(AppleTVProviderSSO, 'enqueueAuthenticationRequest').mockResolvedValue('authentication');
    jest.spyOn(AppleTVProviderSSO, 'enqueueMetadataRequest').mockResolvedValue('{"authCode":"abc"}');
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getRootState').mockReturnValue({ routes: [{ name: 'WELCOME_SCREEN' }] } as never);
    const resetRoot = jest.spyOn(navigationRef, 'resetRoot').mockReturnValue();
    start(<DidBecomeForegroundService />);
    await comeBack();
    expect(resetRoot).toHaveBeenCalledWith({ index: 0, routes: [{ name: 'TV_PROVIDER_SSO_LOGIN', params: {} }] });
  });

  test('checks nothing on Android', async () => {
    overrideOs('android');
    const checkAccess = jest.spyOn(AppleTVProviderSSO, 'checkAccessStatus');
    start(<DidBecomeForegroundService />, signedOnWith('apple-tv'));
    await comeBack();
    expect(checkAccess).not.toHaveBeenCalled();
  });
});
