import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { RestartBoundary } from './RestartBoundary';

let isBroken = true;
function Client() {
  if (isBroken) throw new TypeError('no page');
  return <Text>tabs</Text>;
}

test('a client that cannot draw says so, and starts again when asked to', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  showComponent(
    <RestartBoundary>
      <Client />
    </RestartBoundary>,
  );
  screen.getByText(/AG99$/);
  isBroken = false;
  fireEvent.press(screen.getByText('Retry'));
  screen.getByText('tabs');
  jest.restoreAllMocks();
});
