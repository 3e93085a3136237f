/*
 * Presses the button of the landing screen under different store states and checks what is written
 * to the storage and where the user is sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import * as navigation from 'src/services/navigation/navigation';
import { storageService } from 'src/services/storage/storageService';
import { getConfigSuccess } from 'src/store/config/actions';
import { changeProfile } from 'src/store/user/actions';
import { LandingScreen } from './LandingScreen';

/**
 * The redirect is replaced, while `setItem` is only watched and still runs. `clearAllMocks`
 * forgets the calls but keeps the replacement.
 */
const redirect = jest.spyOn(navigation, 'redirectTo').mockImplementation(() => {});
const write = jest.spyOn(storageService, 'setItem');
beforeEach(() => jest.clearAllMocks());

/**
 * The async `act` also waits for promises, because the redirect follows only after the storage
 * write has settled.
 */
const pressContinue = () => act(async () => void fireEvent.press(screen.getByText('SCREEN_LANDING_CONTINUE_BUTTON')));
const mustLogIn = getConfigSuccess({
  layout_config: {},
  feature_control: { guest_mode: true, guest_mode_show_login: true },
} as never);

// The first case sets both the login requirement and a profile, which proves that the profile is
// checked first.
test.each([
  ['a known user to the start-up', [mustLogIn, changeProfile({ name: 'Eva' })], 'PERSONALIZE_SCREEN'],
  ['a user without a session to the login', [mustLogIn], 'LOGIN_SCREEN'],
  ['a guest to the tabs', [], 'ROOT'],
])('the button takes %s', async (_, actions, route) => {
  showComponent(<LandingScreen />, { actions });
  await pressContinue();
  expect(write).toHaveBeenCalledWith('LANDING_PAGE_SHOWN', 'true');
  // Comparing the whole list of calls also rules out a second redirect.
  expect(redirect.mock.calls).toEqual([[route]]);
});

test('the screen stays open if the storage fails', async () => {
  write.mockRejectedValueOnce(new Error('full'));
  showComponent(<LandingScreen />);
  await pressContinue();
  expect(redirect).not.toHaveBeenCalled();
});
