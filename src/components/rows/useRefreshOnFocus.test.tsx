import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { appState } from 'src/platform/appState';
import type { ShownItem } from 'src/services/content/types';
import { useRefreshOnFocus } from './useRefreshOnFocus';

const EVENING = Date.parse('2026-03-01T20:00:00Z');
const HOUR = 3_600_000;
const match = (endMs: number) => ({ id: String(endMs), air_time_end: endMs / 1000 }) as ShownItem;

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a row is refreshed on return to the app once a programme in it has ended since it was loaded', () => {
  jest.useFakeTimers({ now: EVENING });
  const subscribe = jest.spyOn(appState, 'subscribe');
  const comeBack = () => act(() => subscribe.mock.calls.forEach(([listener]) => void listener('active')));
  const navigation = { isFocused: () => true, addListener: () => () => {} };
  const onRefresh = jest.fn();
  // The first match had ended before the row was loaded, for example in a row of recordings.
  const items = [match(EVENING - HOUR), match(EVENING + HOUR), match(EVENING + 5 * HOUR)];
  renderHook(() => useRefreshOnFocus({ items, isPersonal: false, onRefresh }), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    ),
  });

  jest.setSystemTime(EVENING + HOUR / 2);
  comeBack();
  expect(onRefresh).not.toHaveBeenCalled();
  jest.setSystemTime(EVENING + 2 * HOUR);
  comeBack();
  expect(onRefresh.mock.calls).toEqual([[true]]);
});
