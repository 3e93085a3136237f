import { act, fireEvent, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import * as reachability from 'src/platform/reachability';
import { TabBar } from './TabBar';

jest.unmock('src/components/dialogs/useHasAppeared');

test('a press that is meant for the dialog about a lost connection opens no tab when the dialog has just gone', () => {
  jest.useFakeTimers();
  const network = jest.spyOn(reachability, 'useReachability');
  const connect = (isConnected: boolean) =>
    network.mockReturnValue({ isConnected, type: isConnected ? 'wifi' : 'none', details: null });
  const navigate = jest.fn();
  const routes = ['Home', 'Films'].map((name) => ({ key: name, name }));
  const navigation = { navigate, getState: () => ({ routes }), dispatch: () => {} };
  // A new object for each render, because the component is memoized.
  const tabs = () => (
    <TabBar
      state={{ index: 0, routes }}
      navigation={{ ...navigation }}
      isGuest={false}
      updatedConfigAvailable={false}
      currentLanguage="no"
    />
  );
  const isOpenedByPress = () => {
    navigate.mockClear();
    fireEvent.press(screen.getByTestId('footer_films'));
    return navigate.mock.calls.length > 0;
  };

  connect(true);
  const { rerender } = showComponent(tabs());
  expect(isOpenedByPress()).toBe(true);
  connect(false);
  rerender(tabs());
  act(() => jest.advanceTimersByTime(5000));
  connect(true);
  rerender(tabs());
  expect(isOpenedByPress()).toBe(false);
  act(() => jest.advanceTimersByTime(400));
  expect(isOpenedByPress()).toBe(true);
  jest.useRealTimers();
});
