import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import type { UserData } from 'src/services/data-manager/session';
import { selectIfFullscreenBlocked } from 'src/store/player/selectors';
import {
  GET_USER_CONSENTS,
  getUserConsentsFailure,
  getUserConsentsSuccess,
  loginSsoSuccess,
  UPDATE_USER_CONSENTS,
  updateUserConsentsFailure,
  updateUserConsentsSuccess,
} from 'src/store/user/actions';
import { ConsentsSettingsList } from './ConsentsSettingsList';

jest.unmock('src/components/dialogs/useHasAppeared');

jest.mock('src/components/header/useHeaderConfig', () => ({ useHeaderConfig: () => ({}) }));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const consents = [{ id: 'NEWS', summary: 'News in the app', consentText: 'About new films', value: 'no' as const }];
const navigation = {
  navigate: jest.fn(),
  goBack: jest.fn(),
  canGoBack: () => true,
  isFocused: () => true,
  reset: jest.fn(),
};
const show = (countryCode: string, ...actions: object[]) =>
  showComponent(<ConsentsSettingsList navigation={navigation} route={{ params: undefined }} />, {
    actions: [loginSsoSuccess({ countryCode } as UserData), getUserConsentsSuccess(consents), ...(actions as never[])],
  });
const waitUntilOpen = () => act(() => void jest.advanceTimersByTime(500));
function open(row: string) {
  fireEvent.press(screen.getByText(row));
  waitUntilOpen();
}

test('a consent can be closed without an answer, and can be answered', () => {
  const { lastDispatched, state } = show('no');
  open('Declined');
  expect(selectIfFullscreenBlocked(state())).toBe(true);
  fireEvent.press(screen.getByLabelText('Close'));
  expect(screen.queryByText('About new films')).toBeNull();
  expect(selectIfFullscreenBlocked(state())).toBe(false);
  expect(lastDispatched(UPDATE_USER_CONSENTS)).toBeUndefined();

  open('News in the app');
  fireEvent.press(screen.getByText('Accept'));
  expect(lastDispatched(UPDATE_USER_CONSENTS)?.payload.consents).toEqual([{ id: 'NEWS', value: 'yes' }]);
  expect(screen.queryByText('Nielsen Privacy Statement')).toBeNull();
});

test('users in Denmark also get a statement that needs no answer', () => {
  const { lastDispatched } = show('dk');
  open('Nielsen Privacy Statement');
  expect(screen.queryByText('Decline')).toBeNull();
  screen.getByText('www.nielsen.com/legal/privacy-statement');
  fireEvent.press(screen.getByText('OK'));
  expect(lastDispatched(UPDATE_USER_CONSENTS)).toBeUndefined();
});

test('an answer that was not saved is reported, even if another is saved later, and then the page closes', () => {
  show('no', updateUserConsentsFailure(new Error('offline')), updateUserConsentsSuccess(consents));
  waitUntilOpen();
  fireEvent.press(screen.getByText('OK'));
  expect(navigation.goBack).toHaveBeenCalled();
});

test('consents that could not be loaded are requested again when the user closes the message', () => {
  const { lastDispatched } = show('no', getUserConsentsFailure(new Error('out of order')));
  waitUntilOpen();
  fireEvent.press(screen.getByText('OK'));
  expect(lastDispatched(GET_USER_CONSENTS)).toBeDefined();
  expect(screen.queryByText('OK')).toBeNull();
});
