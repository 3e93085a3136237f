import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import * as navigation from 'src/services/navigation/navigation';
import { showExitKidsModal } from 'src/store/profiles/actions';
import { ExitKidsModal } from './ExitKidsModal';

const navigate = jest.spyOn(navigation, 'navigateToScreen').mockImplementation(() => {});
beforeEach(() => navigate.mockClear());

test('a user who stays in kids mode stays on the same page', () => {
  showComponent(<ExitKidsModal />, { actions: [showExitKidsModal()] });
  fireEvent.press(screen.getByText('No, stay'));
  expect(screen.queryByText('Leave Kids mode')).toBeNull();
  expect(navigate).not.toHaveBeenCalled();
});

test('a user who leaves kids mode sees the question until the profile selection has opened', () => {
  showComponent(<ExitKidsModal />, { actions: [showExitKidsModal()] });
  fireEvent.press(screen.getByText('Yes, continue'));
  expect(navigate).toHaveBeenCalledWith('PROFILE_SELECT', { isOpenedFromHeader: true });
  screen.getByText('Leave Kids mode');
});
