import { act, fireEvent, screen } from '@testing-library/react-native';
import * as profileManager from 'src/components/profiles/useProfileDataManager';
import { showComponent } from 'src/components/testing/showComponent';
import * as hardwareBack from 'src/platform/hardwareBack';
import { ApiError } from 'src/services/http/ApiError';
import * as navigation from 'src/services/navigation/navigation';
import type { ProfileSelectParams } from 'src/services/navigation/routeParams';
import * as bookmarks from 'src/store/bookmarks/loadBookmarks';
import { GET_CONFIG, getConfigSuccess } from 'src/store/config/actions';
import type { StoreAction } from 'src/store/core/types';
import {
  setActiveProfile,
  setInitializedProfile,
  setNeedsReload,
  setProfiles,
  showExitKidsModal,
  toggleRememberMe,
} from 'src/store/profiles/actions';
import { logoutSuccess } from 'src/store/user/actions';
import { ProfileSelect } from './ProfileSelect';

const steps: string[] = [];
const mockHandleDeeplink = jest.fn(() => void steps.push('link'));
jest.mock('src/components/deeplinks/useDeeplink', () => ({
  useDeeplink: () => ({ handleDeeplink: mockHandleDeeplink }),
}));
jest.spyOn(bookmarks, 'loadBookmarks').mockImplementation(async () => void steps.push('bookmarks'));
const redirect = jest.spyOn(navigation, 'redirectTo').mockImplementation((name) => void steps.push(String(name)));
const navigate = jest.spyOn(navigation, 'navigateToScreen').mockImplementation(() => {});

const operations = {
  getProfiles: jest.fn(),
  activateProfile: jest.fn(),
  resetErrors: jest.fn(),
  updateAndInitializeFirstTimeUseProfileSettings: jest.fn(),
};
let progress: object = {};
jest
  .spyOn(profileManager, 'useProfileDataManager')
  .mockImplementation(() => ({ ...operations, isLoading: false, isActiveLoading: false, ...progress }) as never);

const config = getConfigSuccess({
  api_config: {},
  envConfiguration: {},
  layout_config: {},
  content_config: {},
} as never);
const profile = (id: string, name: string) => ({ id, name });
const family = [profile('1', 'Eva'), profile('2', 'Mum: TV')];

beforeEach(() => {
  jest.clearAllMocks();
  steps.length = 0;
  progress = {};
});

function open(params: ProfileSelectParams = {}, { canGoBack = false, actions = [] as StoreAction[] } = {}) {
  let endTransition = () => {};
  const screenNavigation = {
    goBack: jest.fn(),
    canGoBack: () => canGoBack,
    isFocused: () => true,
    addListener: (_event: string, listener: () => void) => {
      endTransition = listener;
      return () => {};
    },
  };
  const element = () => <ProfileSelect navigation={screenNavigation} route={{ params }} />;
  const shown = showComponent(element(), {
    actions: [config, setProfiles(family), setInitializedProfile(true), ...actions],
  });
  return {
    ...shown,
    goBack: screenNavigation.goBack,
    rerender: () => shown.rerender(element()),
    endTransition: () => act(async () => endTransition()),
  };
}
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));

test('a chosen profile is remembered and activated, then the tabs and the linked page open', async () => {
  const { state } = open({ deeplink: 'tavorin://detail/1' }, { actions: [toggleRememberMe(true)] });
  await press('Mum: TV');
  expect(state().profiles.rememberProfileId).toBe('2');
  const [activated, type, noRedirect, onSuccess] = operations.activateProfile.mock.lastCall;
  expect([activated.id, type, noRedirect]).toEqual(['2', 'user_selection', true]);
  expect(screen.queryByText('Eva')).toBeNull();
  expect(steps).toEqual([]);
  await act(async () => onSuccess());
  expect(steps).toEqual(['ROOT', 'bookmarks', 'link']);
});

test('a press on the active profile returns to the tabs at once', async () => {
  const { goBack } = open({ isOpenedFromHeader: true }, { canGoBack: true, actions: [setActiveProfile(family[0])] });
  await press('Eva');
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(operations.activateProfile).not.toHaveBeenCalled();
});

test('the back key returns to the old profile’s page only if no other profile is being activated', async () => {
  const onHardwareBack = jest.spyOn(hardwareBack, 'onHardwareBack');
  const pressBack = () => act(async () => onHardwareBack.mock.lastCall?.[0]());
  const options = { canGoBack: true, actions: [setActiveProfile(family[0])] };
  const { goBack, rerender } = open({ isOpenedFromHeader: true }, options);
  progress = { isActiveLoading: true };
  rerender();
  expect(await pressBack()).toBe(true);
  expect(goBack).not.toHaveBeenCalled();
  progress = {};
  rerender();
  expect(await pressBack()).toBe(true);
  expect(goBack).toHaveBeenCalledTimes(1);
  screen.unmount();

  // The activation has already closed the screens below, so nobody has to wait for its end: the key leaves the client.
  progress = { isActiveLoading: true };
  open({ isOpenedFromHeader: true }, { ...options, canGoBack: false });
  expect(await pressBack()).toBe(false);
});

test('a link that arrives during an activation opens afterwards, and also if no other profile is chosen', async () => {
  const params: ProfileSelectParams = { isOpenedFromHeader: true };
  const { rerender } = open(params, { canGoBack: true, actions: [setActiveProfile(family[0])] });
  await press('Mum: TV');
  params.deeplink = 'tavorin://detail/1';
  rerender();
  await act(async () => operations.activateProfile.mock.lastCall[3]());
  expect(steps).toEqual(['ROOT', 'bookmarks', 'link']);
  await press('Eva');
  expect(mockHandleDeeplink).toHaveBeenCalledTimes(2);
});

test('after a switch of kids mode the active profile waits for its new configuration', async () => {
  const { state, lastDispatched } = open({}, { actions: [setActiveProfile(family[0]), setNeedsReload(true)] });
  await press('Eva');
  expect(redirect).not.toHaveBeenCalled();
  await act(async () => lastDispatched(GET_CONFIG)?.meta.onFailure());
  await press('Eva');
  await act(async () => lastDispatched(GET_CONFIG)?.meta.onSuccess());
  expect(state().profiles.needsReload).toBe(false);
  expect(redirect).toHaveBeenCalledWith('ROOT');
});

test('while profiles are managed a press opens the profile’s form, and closing returns to the selection', async () => {
  open();
  await press('Manage profiles');
  await press('Eva');
  expect(navigate).toHaveBeenCalledWith(
    'PROFILE_DELETE_EDIT',
    expect.objectContaining({ profile: family[0], index: 0 }),
  );
  await press('Close');
  screen.getByText("Who's watching?");
  expect(redirect).not.toHaveBeenCalled();
});

test('a full account has no tile to add a profile', () => {
  const five = ['1', '2', '3', '4', '5'].map((id) => profile(id, `Name ${id}`));
  open({}, { actions: [setProfiles(five)] });
  expect(screen.queryByText('Add profile')).toBeNull();
  screen.unmount();
  open();
  fireEvent.press(screen.getByText('Add profile'));
  expect(navigate).toHaveBeenCalledWith('PROFILE_ADD');
});

test('the test ID of each tile contains its position, also that of the tile for a new profile', () => {
  open();
  screen.getByTestId('profiles_who_is_watching_profiles_1');
  screen.getByTestId('profiles_who_is_watching_add_profile_button_2');
});

test('profiles that could not be loaded at the start are loaded before the selection appears', async () => {
  progress = { isLoading: true };
  const { rerender, dispatch } = open({}, { actions: [logoutSuccess()] });
  expect(operations.getProfiles).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Add profile')).toBeNull();
  progress = {};
  await dispatch(setProfiles(family));
  rerender();
  screen.getByText('Eva');
  expect(operations.getProfiles).toHaveBeenCalledTimes(1);
});

test('a new account is set up as soon as it has profiles', () => {
  open({}, { actions: [setInitializedProfile(false), setProfiles([])] });
  expect(operations.updateAndInitializeFirstTimeUseProfileSettings).not.toHaveBeenCalled();
  screen.unmount();
  open({}, { actions: [setInitializedProfile(false)] });
  expect(operations.updateAndInitializeFirstTimeUseProfileSettings.mock.calls).toEqual([[family[0]]]);
});

test('the dialog about leaving kids mode closes when the screen has appeared', async () => {
  const { state, endTransition } = open({ isOpenedFromHeader: true }, { actions: [showExitKidsModal()] });
  expect(state().profiles.exitKidsModalVisible).toBe(true);
  await endTransition();
  expect(state().profiles.exitKidsModalVisible).toBe(false);
});

test('one press on OK closes the error of a failed list, also while profiles are managed', async () => {
  const { rerender } = open();
  await press('Manage profiles');
  progress = { error: new Error() };
  rerender();
  screen.getByText('Error Code: AF01');
  await press('OK');
  expect(operations.resetErrors).toHaveBeenCalledTimes(1);
});

test('if the chosen profile was deleted, the user can continue with the default one or choose again', async () => {
  const error = new ApiError('gone', { method: 'PUT', url: '' }, { status: 404, data: {}, headers: {} });
  progress = { errorActivateProfile: error };
  const { state } = open({ isOpenedFromHeader: true }, { actions: [setActiveProfile(family[0])] });
  screen.getByText('Error Code: AF06');
  operations.getProfiles.mockClear();
  await press('Try again');
  expect(operations.getProfiles).toHaveBeenCalledTimes(1);
  await press('Use default profile');
  expect(state().profiles.activeProfile).toBeUndefined();
  expect(redirect).toHaveBeenCalledWith('ROOT');
});
