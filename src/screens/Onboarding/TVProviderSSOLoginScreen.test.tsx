import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import * as toast from 'src/platform/toast';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import type { StoreAction } from 'src/store/core/types';
import { LOGIN_WITH_SSO, loginSsoFailure, setSsoAuthData } from 'src/store/user/actions';
import { TVProviderSSOLoginScreen } from './TVProviderSSOLoginScreen';

const provider = {
  checkAccessStatus: jest.spyOn(AppleTVProviderSSO, 'checkAccessStatus'),
  enqueueAuthenticationRequest: jest.spyOn(AppleTVProviderSSO, 'enqueueAuthenticationRequest'),
  enqueueMetadataRequest: jest.spyOn(AppleTVProviderSSO, 'enqueueMetadataRequest'),
};
const showToast = jest.spyOn(toast, 'showToast');

beforeEach(() => {
  jest.clearAllMocks();
  showToast.mockImplementation(() => {});
  provider.checkAccessStatus.mockResolvedValue(true);
  provider.enqueueAuthenticationRequest.mockResolvedValue('authentication');
  provider.enqueueMetadataRequest.mockResolvedValue('{"authCode":"abc","clientId":"apple-tv"}');
});

async function open({ fromSplash = false, actions = [] as StoreAction[] } = {}) {
  const navigation = { replace: jest.fn(), reset: jest.fn() };
  const shown = showComponent(<TVProviderSSOLoginScreen navigation={navigation} route={{ params: { fromSplash } }} />, {
    actions,
  });
  await act(async () => {});
  const logins = () => shown.dispatchedTypes().filter((type) => type === LOGIN_WITH_SSO).length;
  return { ...shown, logins, left: navigation.replace.mock.calls };
}

test('the provider’s code is used for one login, which opens the bootstrap', async () => {
  const { state, logins, lastDispatched, left } = await open();
  expect(provider.enqueueMetadataRequest).toHaveBeenCalledWith(true, 'authentication');
  expect(state().user.ssoData).toEqual({ code: 'abc', client_id: 'apple-tv' });
  expect(logins()).toBe(1);
  await act(async () => lastDispatched(LOGIN_WITH_SSO)?.meta.onSuccess());
  expect(left).toEqual([
    ['PERSONALIZE_SCREEN', { shouldRedirect: true, loadingTextKey: 'SCREEN_LOADING_SCREEN_SSO_LOGIN' }],
  ]);
});

test('if the provider returns no code, there is still only one login', async () => {
  provider.enqueueMetadataRequest.mockResolvedValue('{"clientId":"apple-tv"}');
  expect((await open()).logins()).toBe(1);
});

test('an unfinished login of an earlier run continues', async () => {
  provider.checkAccessStatus.mockReturnValue(new Promise(() => {}));
  const { logins } = await open({ actions: [setSsoAuthData({ code: 'old', client_id: 'apple-tv' })] });
  expect(logins()).toBe(1);
});

test('a failed login offers the operator’s page or a new attempt', async () => {
  const { dispatch, lastDispatched, left, logins } = await open({ fromSplash: true });
  expect(provider.enqueueMetadataRequest).toHaveBeenCalledWith(false, 'authentication');
  const error = { response: { status: 503 } };
  await dispatch(loginSsoFailure(error));
  await act(async () => lastDispatched(LOGIN_WITH_SSO)?.meta.onFailure(error));
  expect(logins()).toBe(1);
  screen.getByText(/^Please try to log in again/);
  await act(async () => void fireEvent.press(screen.getByText('Tavorin Login')));
  await act(async () => void fireEvent.press(screen.getByText('Log in again')));
  expect(left).toEqual([['SSO_LOGIN'], ['TV_PROVIDER_SSO_LOGIN']]);
});

test.each([
  ['unavailable', { code: '3', message: 'No provider' }, 1, 'SSO_LOGIN'],
  ['cancelled', { code: '2', message: 'Request cancelled' }, 0, 'WELCOME_SCREEN'],
])('the next screen opens if the provider’s sign-on is %s', async (_what, failure, messages, target) => {
  provider.enqueueAuthenticationRequest.mockRejectedValue(failure);
  const { left } = await open();
  expect(left).toEqual([[target]]);
  expect(showToast).toHaveBeenCalledTimes(messages);
});

test('an empty response from the provider does not leave the user waiting', async () => {
  provider.enqueueMetadataRequest.mockResolvedValue('{}');
  expect((await open()).left).toEqual([['SSO_LOGIN']]);
  screen.unmount();
  expect((await open({ fromSplash: true })).left).toEqual([['WELCOME_SCREEN']]);
});
