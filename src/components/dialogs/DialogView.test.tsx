import { fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import * as linking from 'src/platform/linking';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { showPlayerSetItem } from 'src/store/player/actions';
import { selectIfFullscreenBlocked } from 'src/store/player/selectors';
import type { PlayerItemConfig } from 'src/store/player/types';
import { DialogView } from './DialogView';
import { NoInternetConnectionDialog } from './NoInternetConnectionDialog';

const recorded = jest.spyOn(monitoringAgent, 'recordError').mockImplementation(() => {});
const opened = jest.spyOn(linking, 'openUrl').mockResolvedValue();
beforeEach(() => jest.clearAllMocks());

test('a dialog keeps the player from full screen until a button with a handler is pressed', () => {
  const onPress = jest.fn();
  const { state } = showComponent(
    <DialogView title="Delete?" actionButtonTitle="OK_BUTTON" actionButtonOnPress={onPress} cancelButtonTitle="Idle" />,
  );
  expect(selectIfFullscreenBlocked(state())).toBe(true);
  fireEvent.press(screen.getByText('Idle'));
  expect(selectIfFullscreenBlocked(state())).toBe(true);
  fireEvent.press(screen.getByText('OK'));
  expect(selectIfFullscreenBlocked(state())).toBe(false);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a dialog that disappears by itself allows full screen again, unless another dialog replaces it', () => {
  const { state, rerender } = showComponent(<DialogView key="offline" title="No connection" />);
  rerender(<DialogView key="delete" title="Delete?" />);
  expect(selectIfFullscreenBlocked(state())).toBe(true);
  rerender(<View />);
  expect(selectIfFullscreenBlocked(state())).toBe(false);
});

test('the hardware back button calls the cancel handler, if there is one', () => {
  const cancel = jest.fn();
  const { rerender } = showComponent(<DialogView title="Delete?" cancelButtonOnPress={cancel} />);
  fireEvent(screen.getByText('Delete?'), 'requestClose');
  expect(cancel).toHaveBeenCalledTimes(1);
  rerender(<DialogView title="Delete?" />);
  fireEvent(screen.getByText('Delete?'), 'requestClose');
  screen.getByText('Delete?');
});

test('an error is reported once, however often its dialog is rendered, and another error is reported, too', () => {
  const { AG02, AM02 } = APPLICATION_ERRORS;
  const { rerender } = showComponent(
    <DialogView errorToReport={AG02} errorCode="AG02" contentData={{ assetName: 'Film' }} />,
  );
  screen.getByText('Error Code: AG02');
  rerender(<DialogView errorToReport={AG02} />);
  expect(recorded).toHaveBeenCalledTimes(1);
  expect(recorded.mock.lastCall?.[0].customAttributes?.get('assetName')).toBe('Film');
  rerender(<DialogView errorToReport={AM02} />);
  expect(recorded).toHaveBeenCalledTimes(2);
});

test('help is linked only where an address is configured', () => {
  const dialog = <DialogView title="Sorry" showTappableErrorURL />;
  showComponent(dialog);
  expect(screen.queryByRole('link')).toBeNull();
  screen.unmount();
  showComponent(dialog, { appSettings: { errorCodeUrl: 'https://he.lp/%error_code_url%/%error_code_url%' } });
  fireEvent.press(screen.getByRole('link'));
  expect(opened).toHaveBeenCalledWith('https://he.lp/link/%error_code_url%');
});

test('without a connection one dialog is visible, but none over the player, which shows its own', () => {
  const dialog = <NoInternetConnectionDialog shouldReport setShouldReport={() => {}} />;
  showComponent(
    <>
      {dialog}
      {dialog}
    </>,
  );
  screen.getByText('Error Code: AN01');
  screen.unmount();
  recorded.mockClear();
  showComponent(dialog, { actions: [showPlayerSetItem({} as PlayerItemConfig)] });
  expect(screen.toJSON()).toBeNull();
  expect(recorded).not.toHaveBeenCalled();
});
