import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { option } from 'src/platform/accessibility';
import { isIos } from 'src/platform/os';
import { SCREEN } from 'src/services/navigation/screens';
import type { SettingsPageParams } from 'src/services/settings/settingsMenuItem';
import { setAudioLanguage } from 'src/store/user/actions';
import { CustomPage } from './CustomPage';
import { localAppSettingConfig } from './menu/localAppSettingConfig';
import { ParentMenuPage } from './ParentMenuPage';

jest.unmock('src/components/dialogs/useHasAppeared');

jest.mock('src/components/header/useHeaderConfig', () => ({ useHeaderConfig: () => ({}) }));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const [menuItem] = localAppSettingConfig;
const navigation = {
  navigate: jest.fn(),
  goBack: jest.fn(),
  canGoBack: () => true,
  isFocused: () => true,
  reset: jest.fn(),
};
const paramsOf = (data = menuItem) => ({ params: { data, name: data?.title } as SettingsPageParams });

test('the page shows and changes the languages, subtitles and audio description of videos', () => {
  const { state } = showComponent(<ParentMenuPage navigation={navigation} route={paramsOf()} />, {
    actions: [setAudioLanguage('fi')],
  });
  screen.getByText('Finnish');
  expect(screen.getAllByText('Disabled')).toHaveLength(2);
  fireEvent(screen.getByLabelText('Subtitles for hard of hearing'), 'valueChange', true);
  expect(state().user.selectedHOH).toBe(true);
  expect(screen.getAllByText('Disabled')).toHaveLength(1);

  fireEvent.press(screen.getByText('Subtitles'));
  const [name, params] = navigation.navigate.mock.lastCall;
  expect(name).toBe(SCREEN.CUSTOM_SCREEN);
  screen.unmount();
  const choice = showComponent(<CustomPage navigation={navigation} route={{ params }} />);
  // A page ignores presses while it appears, because they were meant for the page below.
  act(() => void jest.advanceTimersByTime(500));
  fireEvent.press(screen.getByLabelText('subtitle_submenu_off'));
  expect(choice.state().user.subtitlesLanguage).toBe('off');
  const chosen = isIos() ? { selected: true } : { checked: true };
  expect(screen.getByRole(option(true).role!, chosen).props.testID).toBe('subtitle_submenu_off');
});
