import { act, fireEvent, screen } from '@testing-library/react-native';
import * as profileManager from 'src/components/profiles/useProfileDataManager';
import { showComponent } from 'src/components/testing/showComponent';
import * as navigation from 'src/services/navigation/navigation';
import { getConfigSuccess } from 'src/store/config/actions';
import { setProfiles } from 'src/store/profiles/actions';
import { ProfileAdd } from './ProfileAdd';
import { ProfileAvatarCollection } from './ProfileAvatarCollection';

const navigate = jest.spyOn(navigation, 'navigateToScreen').mockImplementation(() => {});
const addProfile = jest.fn();
const manager = { addProfile, resetErrors: jest.fn(), isEditingProfile: false, error: undefined as unknown };
jest.spyOn(profileManager, 'useProfileDataManager').mockImplementation(() => ({ ...manager }) as never);

const withConfig = (config: object) =>
  getConfigSuccess({ languages: [], layout_config: {}, api_config: {}, envConfiguration: {}, ...config } as never);
const kidsRating = (value: number) => ({ value, forKids: true });
const contentRatings = [{ value: 18, forKids: false }, kidsRating(12), kidsRating(6), kidsRating(16)];
const userProfiles = [
  { key: 'fox', value: 'https://pic/fox' },
  { key: 'owl', value: '' },
];

beforeEach(() => {
  jest.clearAllMocks();
  manager.error = undefined;
});

function openForm(config: object = { contentRatings }) {
  const owner = { id: '1', name: 'Eva', default: true, appLanguage: 'sv', subtitleLanguage: '' };
  return showComponent(<ProfileAdd />, { actions: [withConfig(config), setProfiles([owner])] });
}

const typeName = (name: string) =>
  fireEvent.changeText(screen.getByTestId('profiles_add_profile_profile_name_field'), name);
const save = () => fireEvent.press(screen.getByText('Save'));
const switchKidsMode = (isOn: boolean) =>
  fireEvent(screen.getByTestId(`profiles_add_profile_kids_mode_toggle_${!isOn}`), 'valueChange', isOn);
const sentProfile = () => addProfile.mock.lastCall?.[0];

test('a profile is created as typed, in the owner’s languages', () => {
  openForm();
  typeName(' Kim ');
  save();
  expect(sentProfile()).toMatchObject({ name: ' Kim ', appLanguage: 'sv', subtitleLanguage: '' });
  expect(sentProfile().audioLanguage).toBeTruthy();
  for (const field of ['kids', 'parentalLevel', 'avatarId']) expect(sentProfile()).not.toHaveProperty(field);
});

test('a blank name is rejected until the user changes it', () => {
  openForm();
  typeName('  ');
  save();
  screen.getByText('Profile name field cannot be empty');
  expect(addProfile).not.toHaveBeenCalled();
  typeName('K');
  expect(screen.queryByText('Profile name field cannot be empty')).toBeNull();
});

test('a kids profile gets the lowest age limit unless another is chosen, and loses it without kids mode', () => {
  openForm();
  typeName('Kim');
  switchKidsMode(true);
  save();
  expect(sentProfile()).toMatchObject({ kids: true, parentalLevel: 6 });

  fireEvent.press(screen.getByText('Age rating'));
  fireEvent.press(screen.getByTestId('profiles_content_rating_list_item_1'));
  expect(screen.queryByText('Select age rating')).toBeNull();
  save();
  expect(sentProfile()).toMatchObject({ kids: true, parentalLevel: 12 });

  switchKidsMode(false);
  save();
  expect(sentProfile()).not.toHaveProperty('parentalLevel');
  expect(sentProfile()).not.toHaveProperty('kids');
});

test('a kids profile stays one if the configuration has no age limits', () => {
  openForm({});
  typeName('Kim');
  switchKidsMode(true);
  save();
  expect(sentProfile()).toMatchObject({ kids: true });
});

test('a failed attempt is reported, and the next one sends the same reference', () => {
  const { rerender } = openForm();
  typeName('Kim');
  save();
  manager.error = new Error('lost');
  rerender(<ProfileAdd />);
  screen.getByText('Error Code: AF02');
  fireEvent.press(screen.getByText('OK'));
  expect(manager.resetErrors).toHaveBeenCalled();
  manager.error = undefined;
  rerender(<ProfileAdd />);
  save();
  const [first, second] = addProfile.mock.calls.map(([, clientRef]) => clientRef);
  expect(first).toMatch(/^profile-/);
  expect(second).toBe(first);
});

test('a chosen picture returns to the form', async () => {
  openForm({ userProfiles });
  fireEvent.press(screen.getByTestId('profiles_add_profile_icon'));
  const [, params] = navigate.mock.lastCall ?? [];
  act(() => params?.handleOnPress(userProfiles[1]));
  typeName('Kim');
  save();
  expect(sentProfile()).toMatchObject({ avatarId: 'owl' });
});

test('the collection closes before it returns the picture', () => {
  const handleOnPress = jest.fn();
  const { navigation: stack } = showComponent(
    <ProfileAvatarCollection route={{ params: { selectedProfileKey: 'fox', handleOnPress } }} />,
    { actions: [withConfig({ userProfiles })] },
  );
  stack.goBack.mockImplementation(() => expect(handleOnPress).not.toHaveBeenCalled());
  fireEvent.press(screen.getByTestId('profiles_avatar_page_avatars_1'));
  expect(stack.goBack).toHaveBeenCalledTimes(1);
  expect(handleOnPress).toHaveBeenCalledWith(userProfiles[1]);
});
