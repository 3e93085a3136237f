import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { overrideOs } from 'src/platform/os';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import { getConfigSuccess } from 'src/store/config/actions';
import type { StoreAction } from 'src/store/core/types';
import { logoutRequest, logoutSuccessFinalised, setInitialDeeplinkHandled } from 'src/store/user/actions';
import { trackingService } from 'src/tracking/service/sharedTrackingService';
import { WelcomeScreen } from './WelcomeScreen';

let mockLaunchLink: string | null = null;
jest.mock('src/components/deeplinks/useDeeplink', () => ({
  useDeeplink: () => ({ getInitialDeeplink: async () => mockLaunchLink }),
}));

const withGuestMode = (guest_mode: boolean) =>
  getConfigSuccess({ feature_control: { guest_mode }, layout_config: {}, content_config: {} } as never);

async function open(...actions: StoreAction[]) {
  const navigation = { replace: jest.fn(), reset: jest.fn() };
  showComponent(<WelcomeScreen navigation={navigation} />, { actions });
  await act(async () => {});
  return navigation.replace.mock.calls;
}
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

beforeEach(() => {
  mockLaunchLink = null;
});
afterEach(() => {
  overrideOs(undefined);
  jest.restoreAllMocks();
});

test('guests can enter only if the configuration allows it', async () => {
  await open();
  expect(screen.queryByText('Enter as guest')).toBeNull();
  screen.unmount();
  const left = await open(withGuestMode(true));
  await press('Enter as guest');
  expect(left).toEqual([['PERSONALIZE_SCREEN', { isGuest: true }]]);
});

test('a link that opens the client starts the guest’s bootstrap, but only once', async () => {
  mockLaunchLink = 'tavorin://detail/vod/asset/1';
  expect(await open(withGuestMode(true))).toEqual([['PERSONALIZE_SCREEN', { isGuest: true }]]);
  screen.unmount();
  expect(await open(withGuestMode(true), setInitialDeeplinkHandled(mockLaunchLink))).toEqual([]);
  screen.unmount();
  const earlierLaunch = setInitialDeeplinkHandled('tavorin://detail/vod/asset/2');
  expect(await open(withGuestMode(true), earlierLaunch)).toEqual([['PERSONALIZE_SCREEN', { isGuest: true }]]);
  screen.unmount();
  expect(await open(withGuestMode(false))).toEqual([]);
});

test('after a logout, the view is reported once tracking has started again for the guest', async () => {
  const reports = () => track.mock.calls.filter(([event]) => event === 'Page View');
  const track = jest.spyOn(trackingService, 'track').mockImplementation(() => {});
  const { dispatch } = showComponent(<WelcomeScreen navigation={{ replace: jest.fn(), reset: jest.fn() }} />, {
    actions: [logoutRequest()],
  });
  jest.replaceProperty(trackingService, 'isInitialized', true);
  expect(reports()).toHaveLength(0);
  await dispatch(logoutSuccessFinalised());
  expect(reports()).toHaveLength(1);
});

const granted = async () => true;
const refused = async () => false;
const failing = async (): Promise<boolean> => Promise.reject(new Error());

test.each([
  ['android', granted, 'SSO_LOGIN'],
  ['ios', granted, 'TV_PROVIDER_SSO_LOGIN'],
  ['ios', refused, 'SSO_LOGIN'],
  ['ios', failing, 'SSO_LOGIN'],
] as const)('the log-in button always leads somewhere: %s %s', async (os, checkAccess, target) => {
  overrideOs(os);
  jest.spyOn(AppleTVProviderSSO, 'checkAccessStatus').mockImplementation(checkAccess);
  const left = await open();
  await press('Log in');
  expect(left).toEqual([[target]]);
});
