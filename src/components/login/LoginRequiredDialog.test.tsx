import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { overrideOs } from 'src/platform/os';
import { AppleTVProviderSSO } from 'src/platform/tvProvider';
import type { UserData } from 'src/services/data-manager/session';
import * as navigation from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { LOGOUT, loginSuccess } from 'src/store/user/actions';
import { LoginRequiredDialog } from './LoginRequiredDialog';

const replaced = jest.spyOn(navigation, 'replaceCurrentScreen').mockImplementation(() => {});
beforeEach(() => replaced.mockClear());
afterEach(() => overrideOs(undefined));

const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

test('a guest who logs in is logged out and gets to the sign-on screen, and the interrupted action is stored', async () => {
  overrideOs('android');
  const onPressActionItem = jest.fn();
  const { dispatchedTypes } = showComponent(<LoginRequiredDialog show onPressActionItem={onPressActionItem} />);
  await press('Log in');
  expect(onPressActionItem).toHaveBeenCalledTimes(1);
  expect(dispatchedTypes()).toContain(LOGOUT);
  expect(replaced.mock.calls).toEqual([[SCREEN.SSO_LOGIN]]);
});

test.each([
  ['given', async () => true, [[SCREEN.TV_PROVIDER_SSO_LOGIN]]],
  ['refused', async () => false, [[SCREEN.SSO_LOGIN]]],
  ['unavailable', () => Promise.reject(new Error()), [[SCREEN.SSO_LOGIN]]],
])(
  'on iOS, the sign-on screen depends on access to the TV provider being %s',
  async (_access, checkAccess, screens) => {
    overrideOs('ios');
    jest.spyOn(AppleTVProviderSSO, 'checkAccessStatus').mockImplementation(checkAccess);
    showComponent(<LoginRequiredDialog show />);
    await press('Log in');
    expect(replaced.mock.calls).toEqual(screens);
  },
);

test('a geo-blocked user can only close the dialog, and no action is stored for later', async () => {
  const [onPressActionItem, onCancel] = [jest.fn(), jest.fn()];
  const recorded = jest.spyOn(monitoringAgent, 'recordError');
  const item = { id: '7', title: 'Fjord', episode_no: 3, contentProviderId: 'p1' };
  showComponent(<LoginRequiredDialog show item={item} onPressActionItem={onPressActionItem} onCancel={onCancel} />, {
    actions: [loginSuccess({ geoblocked: true } as UserData)],
  });
  screen.getByText('Error Code: AP08');
  expect(Object.fromEntries(recorded.mock.lastCall![0].customAttributes!)).toMatchObject({
    messageErrorCode: 'AP08',
    assetName: '[7] Fjord',
    contentType: 'Episode',
    contentContext: 'VOD',
    contentProvider: 'N/A',
  });
  expect(screen.queryByText('Log in')).toBeNull();
  await press('OK');
  expect(onCancel).toHaveBeenCalledWith(false);
  expect(onPressActionItem).not.toHaveBeenCalled();
});

test('as a screen of its own, the dialog goes back when it is cancelled, or to `customBackRoute` if nothing lies below', async () => {
  const { navigation } = showComponent(
    <LoginRequiredDialog route={{ params: { show: true, customBackRoute: SCREEN.ROOT } }} />,
  );
  await press('Cancel');
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(replaced).not.toHaveBeenCalled();

  navigation.canGoBack.mockReturnValue(false);
  await press('Cancel');
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  expect(replaced).toHaveBeenCalledWith(SCREEN.ROOT);
});
