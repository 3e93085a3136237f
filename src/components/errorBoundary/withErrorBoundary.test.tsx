import { fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { withErrorBoundary } from './withErrorBoundary';

function Broken(): never {
  throw new TypeError('no page');
}

test('a screen that fails to draw gives way to an error that leads back', () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  const Screen = withErrorBoundary(Broken);
  const { navigation } = showComponent(<Screen />);
  screen.getByText('Error Code: AG99 - TypeError: no page');
  expect(logged).toHaveBeenCalledWith('Component Broken has an error');
  fireEvent.press(screen.getByText('OK'));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  navigation.canGoBack.mockReturnValue(false);
  fireEvent.press(screen.getByText('OK'));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
  logged.mockRestore();
});
