import { act, screen } from '@testing-library/react-native';
import { showComponent } from 'src/components/testing/showComponent';
import { type AppStateName, appState } from 'src/platform/appState';
import { loginAsGuestSuccess, setLanguage } from 'src/store/user/actions';
import { Marker } from './Marker';

test('a badge is up to date when the app returns from the background', () => {
  const listeners = new Set<(state: AppStateName) => void>();
  const current = jest.spyOn(appState, 'current').mockReturnValue('active');
  jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  });
  const goTo = (state: AppStateName) =>
    act(() => {
      current.mockReturnValue(state);
      for (const listener of [...listeners]) listener(state);
    });
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 20, 30) });
  const at = (hour: number) => new Date(2026, 2, 10, hour).getTime() / 1000;
  showComponent(<Marker startTime={at(20)} endTime={at(21)} />);
  expect(screen.getByText(/./)).toBeVisible();
  goTo('background');
  jest.setSystemTime(new Date(2026, 2, 10, 22));
  goTo('active');
  expect(screen.queryByText(/./)).toBeNull();
  jest.useRealTimers();
});

test('a guest reads the weekday in the client’s language', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 9) });
  const startTime = new Date(2026, 2, 10, 13, 5).getTime() / 1000;
  showComponent(<Marker startTime={startTime} />, { actions: [loginAsGuestSuccess(true), setLanguage('sv')] });
  expect(screen.getByText('tis. 13:05')).toBeVisible();
  jest.useRealTimers();
});
