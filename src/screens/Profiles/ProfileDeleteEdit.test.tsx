import { act, fireEvent, screen } from '@testing-library/react-native';
import * as profileManager from 'src/components/profiles/useProfileDataManager';
import { showComponent } from 'src/components/testing/showComponent';
import { ApiError } from 'src/services/http/ApiError';
import type { Profile } from 'src/services/profiles/profileTypes';
import { getConfigSuccess } from 'src/store/config/actions';
import { ProfileDeleteEdit } from './ProfileDeleteEdit';

const operations = {
  getProfiles: jest.fn(),
  updateProfile: jest.fn(),
  deleteProfile: jest.fn(),
  resetErrors: jest.fn(),
};
let progress: object = {};
jest
  .spyOn(profileManager, 'useProfileDataManager')
  .mockImplementation(() => ({ ...operations, isEditingProfile: false, ...progress }) as never);

const contentRatings = [0, 7, 16, 18].map((value) => ({ value, forKids: value < 16 }));
const config = getConfigSuccess({
  api_config: {},
  envConfiguration: {},
  layout_config: {},
  content_config: {},
  contentRatings,
} as never);

beforeEach(() => {
  jest.clearAllMocks();
  progress = {};
});

function open(fields: Partial<Profile> = {}) {
  const profile = { id: '2', name: 'Kim', parentalLevel: 18, ...fields };
  const navigation = { goBack: jest.fn(), canGoBack: () => true, isFocused: () => true };
  const closeEditMode = jest.fn();
  const shown = showComponent(
    <ProfileDeleteEdit navigation={navigation} route={{ params: { profile, closeEditMode } }} />,
    { actions: [config] },
  );
  return { ...shown, goBack: navigation.goBack, closeEditMode };
}
const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));
const typeName = (name: string) =>
  fireEvent.changeText(screen.getByTestId('profiles_edit_mode_profile_name_field'), name);
const switchKidsMode = (isOn: boolean) =>
  fireEvent(screen.getByTestId(`profiles_edit_mode_kids_mode_toggle_${!isOn}`), 'valueChange', isOn);

test('a profile that becomes a kids profile gets an age limit, and the configuration will load again', async () => {
  const { state, closeEditMode } = open();
  switchKidsMode(true);
  screen.getByText(/By activating Kids mode/);
  await press('Save');
  const changes = { name: 'Kim', kids: true, parentalLevel: 0 };
  expect(operations.updateProfile).toHaveBeenCalledWith(changes, '2', closeEditMode, true, true);
  expect(state().profiles.needsReload).toBe(true);
});

test('a kids profile keeps an age limit that the configuration doesn’t list, and one without a limit gets the lowest', async () => {
  open({ kids: true, parentalLevel: 13 });
  screen.getByText(/13/);
  typeName('Kimmy');
  await press('Save');
  expect(operations.updateProfile.mock.lastCall?.[0]).toEqual({ name: 'Kimmy' });
  screen.unmount();
  open({ kids: true, parentalLevel: -1 });
  await press('Save');
  expect(operations.updateProfile.mock.lastCall?.[0]).toEqual({ name: 'Kim', parentalLevel: 0 });
});

test('a blank name is rejected until the user changes it', async () => {
  const { state } = open();
  typeName('  ');
  await press('Save');
  screen.getByText('Profile name field cannot be empty');
  expect(operations.updateProfile).not.toHaveBeenCalled();
  typeName('K');
  expect(screen.queryByText('Profile name field cannot be empty')).toBeNull();
  expect(state().profiles.needsReload).toBe(false);
});

test('the owner’s profile can neither be deleted nor become a kids profile', () => {
  open({ default: true });
  screen.getByText('Edit profile');
  expect(screen.queryByText('Delete')).toBeNull();
  expect(screen.queryByText('Kids mode')).toBeNull();
});

test('a profile is deleted only after a confirmation', async () => {
  const { closeEditMode } = open({ kids: true });
  typeName('Kimmy');
  await press('Delete');
  await press('Keep');
  screen.getByDisplayValue('Kimmy');
  await press('Delete');
  await press('Delete');
  expect(operations.deleteProfile.mock.calls).toEqual([['2', 'kids', closeEditMode]]);
});

const gone = new ApiError('gone', { method: 'PUT', url: '' }, { status: 404, data: {}, headers: {} });

test.each([
  ['AF03', { error: new Error() }, false],
  ['AF04', { error: gone }, true],
  ['AF07', { errorDeleteProfile: gone }, true],
])('error %s closes the form only if the profile may have changed', async (code, failure, leaves) => {
  progress = failure;
  const { goBack, closeEditMode } = open();
  screen.getByText(`Error Code: ${code}`);
  await press('OK');
  expect(operations.resetErrors).toHaveBeenCalledTimes(1);
  for (const step of [operations.getProfiles, closeEditMode, goBack])
    expect(step).toHaveBeenCalledTimes(leaves ? 1 : 0);
});
