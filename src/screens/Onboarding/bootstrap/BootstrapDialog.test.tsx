import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { translate } from 'src/services/locale/translationSetup';
import { getNewRelicError } from 'src/tracking/monitoring/getNewRelicError';
import { BootstrapDialog } from './BootstrapDialog';
import type { BootstrapState } from './types';

function open(failure: BootstrapState['failure'], state: Partial<BootstrapState> = {}) {
  const send = jest.fn();
  showComponent(<BootstrapDialog state={{ failure, ...state } as BootstrapState} send={send} />);
  return send;
}

test('a refused sign-in is explained by the client’s own text, not by the server’s', () => {
  const data = { errorCode: 1101, message: 'No contract' };
  open({ kind: 'signIn', record: getNewRelicError({ response: { status: 401, data } }, translate) });
  screen.getByText(/^You don't have an active subscription/);
  expect(screen.queryByText(/No contract/)).toBeNull();
});

test('if the channels could not be loaded, the button says that it only tries again', () => {
  const send = open({ kind: 'startupData' });
  fireEvent.press(screen.getByText('Try again'));
  expect(send).toHaveBeenCalledWith({ type: 'retryStartupData' });
  expect(screen.queryByText('Logout')).toBeNull();
});

test('a user whose retry has failed, too, can log out, but not by the back button', () => {
  const options = { isGuest: false, shouldIgnoreConsents: true };
  const send = open({ kind: 'startupData' }, { options, hasRetried: true });
  screen.getByText('Try again');
  fireEvent(screen.getByText('Logout'), 'requestClose');
  expect(send).not.toHaveBeenCalledWith({ type: 'logOut' });
  fireEvent.press(screen.getByText('Logout'));
  expect(send).toHaveBeenCalledWith({ type: 'logOut' });
});
