import { act, renderHook } from '@testing-library/react-native';
import { useSelectedDate } from './useSelectedDate';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 28, 23, 59) }));
afterEach(() => jest.useRealTimers());

test('at midnight a guide that shows today changes to the new day, and one that shows another day stays', () => {
  const { result } = renderHook(() => useSelectedDate());
  const beginNextDay = () => act(() => void jest.advanceTimersByTime(90_000));
  const shownDay = () => result.current[0].getDate();
  beginNextDay();
  expect(shownDay()).toBe(29);

  act(() => result.current[1](new Date(2026, 2, 25)));
  act(() => jest.setSystemTime(new Date(2026, 2, 29, 23, 59)));
  beginNextDay();
  expect(shownDay()).toBe(25);
});
