import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { getMonitoringSystemsSuccess } from 'src/store/user/actions';
import { RestartBoundary } from './RestartBoundary';

let isBroken = true;
function Client() {
  if (isBroken) throw new TypeError('no page');
  return <Text>tabs</Text>;
}

test('if the client fails to render, the user sees an error and can restart it', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const recordCrash = jest.spyOn(monitoringAgent, 'recordCrash');
  showComponent(
    <RestartBoundary>
      <Client />
    </RestartBoundary>,
    // The null in this list makes parts of the dialog fail, too. The dialog must still appear.
    { actions: [getMonitoringSystemsSuccess([null] as never)] },
  );
  screen.getByText(/AG99$/);
  expect(recordCrash).toHaveBeenCalledWith(new TypeError('no page'));
  isBroken = false;
  fireEvent.press(screen.getByText('Retry'));
  screen.getByText('tabs');
  jest.restoreAllMocks();
});
