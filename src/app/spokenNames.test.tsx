import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { AccessibilityInfo, Text } from 'react-native';
import { ActionButton } from 'src/components/buttons/ActionButton';
import { SvgIconButton } from 'src/components/buttons/SvgIconButton';
import { SearchIcon } from 'src/components/images/icons';
import { EmptyListView } from 'src/components/loading/EmptyListView';
import { LoadFailure } from 'src/components/loading/LoadFailure';
import { LoadingCircle } from 'src/components/loading/LoadingCircle';
import { RibbonTouchable } from 'src/components/rows/ribbon/RibbonTouchable';
import { SettingsRowItem } from 'src/components/settings/SettingsRowItem';
import { showComponent } from 'src/components/testing/showComponent';
import { DEFAULT_PAGE_STYLING } from 'src/config/pageStyling';
import { CloseButton } from 'src/screens/Profiles/form/CloseButton';
import { ProfileNameInput } from 'src/screens/Profiles/form/ProfileNameInput';
import { ProfileSwitch } from 'src/screens/Profiles/form/ProfileSwitch';
import { ProfileItem } from 'src/screens/Profiles/tile/ProfileItem';
import { PinDialogBody } from 'src/screens/Settings/pin/PinDialogBody';
import { PinHeading } from 'src/screens/Settings/pin/PinHeading';
import { Tab } from './tabs/Tab';

jest.mock('src/components/profiles/useProfileDataManager', () => ({
  useProfileDataManager: () => ({ verifyPin: async () => false }),
}));
const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
beforeEach(() => void announce.mockClear());

const press = () => {};
const profile = { id: '1', name: 'Solveig' } as Parameters<typeof ProfileItem>[0]['item'];
const tab = { key: 'tab', name: 'MODULE_MAIN_MENU_HOME' };
const session = { isGuest: false, updatedConfigAvailable: false, currentLanguage: 'en' };
const pageStyle = DEFAULT_PAGE_STYLING;

const elements: { name: string; id: string; element: ReactElement }[] = [
  { name: 'Log in', id: 'button', element: <ActionButton title="LOGIN_BUTTON" testID="button" /> },
  {
    name: 'Search',
    id: 'icon',
    element: <SvgIconButton Svg={SearchIcon} label="MODULE_MAIN_MENU_SEARCH" testID="icon" />,
  },
  {
    name: 'Home',
    id: 'footer_module_main_menu_home',
    element: <Tab route={tab} index={0} isFocused onPress={press} {...session} />,
  },
  {
    name: 'Isfjorden',
    id: 'card_0',
    element: (
      <RibbonTouchable label="Isfjorden" testID="card_0">
        <Text>Now</Text>
      </RibbonTouchable>
    ),
  },
  {
    name: 'App Language',
    id: 'row',
    element: <SettingsRowItem item={{ title: 'SETTINGS_APP_LANGUAGE', testID: 'row' }} onPress={press} />,
  },
  { name: 'Solveig', id: 'profile', element: <ProfileItem item={profile} pageStyle={pageStyle} testID="profile" /> },
  { name: 'Close', id: 'close', element: <CloseButton onPress={press} testID="close" /> },
  {
    name: 'Kids mode',
    id: 'kids_true',
    element: <ProfileSwitch value onValueChange={press} testID="kids" label="PROFILE_KIDS_MODE_TOGGLE" />,
  },
  {
    name: 'Profile name',
    id: 'field',
    element: <ProfileNameInput name="" onChangeName={press} isValid pageStyle={pageStyle} testID="field" />,
  },
  { name: 'Loading...', id: 'spinner', element: <LoadingCircle testID="spinner" /> },
];

/**
 * Turns the phone's screen reader on or off. The client adds its listener only once, when the first test renders an
 * element, so all tests call that listener.
 */
async function switchReader(isOn: boolean) {
  const calls = jest.mocked(AccessibilityInfo.addEventListener).mock.calls;
  const [, onChange] = calls.find(([event]) => String(event) === 'screenReaderChanged') ?? [];
  await act(async () => onChange?.(isOn as never));
}

test.each(elements)(
  'a screen reader says "$name", and without one, test automation finds $id',
  async ({ name, id, element }) => {
    showComponent(element);
    await switchReader(false);
    expect(screen.getByTestId(id).props.accessibilityLabel).toBe(id);
    await switchReader(true);
    expect(screen.getByTestId(id)).toHaveAccessibleName(name);
  },
);

const said = () => announce.mock.calls.map(([text]) => text);

test.each([
  { what: 'a failed load', element: <LoadFailure onRetry={press} />, text: 'Something went wrong' },
  { what: 'an empty list', element: <EmptyListView />, text: 'There is no content available at the moment.' },
  { what: 'a blocked PIN', element: <PinHeading failure="wrong" isBlocked />, text: 'Invalid PIN code' },
])('$what is announced once', ({ element, text }) => {
  showComponent(element).rerender(element);
  expect(said()).toEqual([text]);
});

test('each wrong PIN is announced, but not the heading of the dialog', async () => {
  showComponent(<PinDialogBody pageStyle={pageStyle} onSubmit={press} onClose={press} />);
  expect(said()).toEqual([]);
  for (const pin of ['1111', '2222']) {
    await act(async () => void fireEvent.changeText(screen.getByLabelText('Enter PIN'), pin));
  }
  expect(said()).toEqual(Array(2).fill('The PIN you entered did not match, please try again'));
});
