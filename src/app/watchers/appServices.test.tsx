import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { showComponent } from 'src/components/testing/showComponent';
import { type AppStateName, appState } from 'src/platform/appState';
import * as launchTime from 'src/platform/launchTime';
import { screenAnalytics } from 'src/platform/screenAnalytics';
import { prevStateRef } from 'src/services/navigation/navigation';
import { refreshTimes } from 'src/services/refresh/refreshTimes';
import { preloadConfig } from 'src/store/config/actions';
import { getPrograms } from 'src/store/programs/actions';
import { trackingService } from 'src/tracking/service/sharedTrackingService';
import { TimeTrackingService } from 'src/tracking/timing/TimeTrackingService';
import { useNavigationRoute } from './useNavigationRoute';
import { useProgramsRectanglesUpdate } from './useProgramsRectanglesUpdate';
import { useRefreshOnReturn } from './useRefreshOnReturn';
import { useUpdateConfigByInterval } from './useUpdateConfigByInterval';
import { useWarmStartTracker } from './useWarmStartTracker';

const MINUTE = 60_000;
const NOON = Date.parse('2026-03-01T12:00:00Z');

let goTo: (state: AppStateName) => void;

beforeEach(() => {
  jest.useFakeTimers({ now: NOON });
  const listeners = new Set<(state: AppStateName) => void>();
  jest.spyOn(appState, 'current').mockReturnValue('active');
  jest.spyOn(appState, 'subscribe').mockImplementation((listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  });
  goTo = (state) => act(() => listeners.forEach((listener) => void listener(state)));
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

function withState(state: object) {
  const store = legacy_createStore(() => state);
  const dispatch = jest.spyOn(store, 'dispatch');
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return { wrapper, dispatched: () => dispatch.mock.calls.map(([action]) => action as unknown) };
}

test('the client checks for a newer configuration at the update time, but not in the background', async () => {
  const api = { update_interval: 10 * MINUTE, update_interval_randomizer: 1 };
  const { wrapper, dispatched } = withState({ config: { lastUpdate: NOON, api } });
  renderHook(useUpdateConfigByInterval, { wrapper });
  await pass(10 * MINUTE);
  expect(dispatched()).toEqual([]);
  goTo('background');
  await pass(30 * MINUTE);
  expect(dispatched()).toEqual([]);
  goTo('active');
  await pass(MINUTE);
  expect(dispatched()).toEqual([preloadConfig()]);
});

function ReturnWatcher() {
  useRefreshOnReturn();
  return null;
}

test('outdated data load again once at a return, and each quarter of an hour after it', async () => {
  const refreshed = jest.fn();
  refreshTimes.subscribe(refreshed);
  showComponent(<ReturnWatcher />);
  goTo('background');
  await pass(14 * MINUTE);
  goTo('active');
  await pass(14 * MINUTE);
  expect(refreshed).toHaveBeenCalledTimes(1);
  await pass(MINUTE + 1);
  expect(refreshed).toHaveBeenCalledTimes(2);
});

test('the next programmes are loaded at a random time shortly before the loaded ones end', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0.5);
  const endTime = NOON + 5 * MINUTE;
  const { wrapper, dispatched } = withState({
    config: { app: { epg_settings: { chunk_load_randomizer: 2 * MINUTE } } },
    programs: { programsRectangles: [{ endTime }] },
    stripe: { channel: { channels: { items: [{ id: 'c1' }] } } },
  });
  const { unmount } = renderHook(useProgramsRectanglesUpdate, { wrapper });
  await pass(4 * MINUTE);
  expect(dispatched()).toEqual([]);
  await pass(MINUTE);
  expect(dispatched()).toEqual([getPrograms(endTime + 1, ['c1'])]);
  unmount();
  await pass(5 * MINUTE);
  expect(dispatched()).toHaveLength(1);
});

test('only a return from the background is a warm start, and older timings are reset before it', () => {
  const steps: string[] = [];
  jest.spyOn(TimeTrackingService, 'resetTimerAfterBackground').mockImplementation(() => void steps.push('reset'));
  jest.spyOn(TimeTrackingService, 'startupTrackTime').mockImplementation((time) => void steps.push(`start ${time}`));
  jest.spyOn(launchTime, 'getLaunchTime').mockImplementation((key, callback) => {
    if (key === 'WarmStartTime') callback('1234');
  });
  renderHook(useWarmStartTracker);
  goTo('inactive');
  goTo('active');
  expect(steps).not.toContain('start 1234');
  goTo('background');
  goTo('active');
  expect(steps.slice(-2)).toEqual(['reset', 'start 1234']);
  expect(prevStateRef.current).toBe('background');
});

test('a page is only reported if the user stays on it, and a screen whenever it is new', async () => {
  const track = jest.spyOn(trackingService, 'track').mockReturnValue();
  trackingService.isInitialized = true;
  const logScreen = jest.spyOn(screenAnalytics, 'logScreenView').mockResolvedValue();
  let onState: () => void = () => {};
  let route: object = {};
  const navigation = {
    addListener: (_event: string, listener: () => void) => {
      onState = listener;
      return () => {};
    },
    isReady: () => true,
    getCurrentRoute: () => route,
  };
  renderHook(() => useNavigationRoute(navigation as never));
  const open = async (next: object) => {
    route = next;
    onState();
    await pass(300);
  };
  await open({ name: 'PAGE', params: { moduleConfig: { title: 'HOME' } } });
  await open({ name: 'PAGE', params: { name: 'SPORT', moduleConfig: { title: 'HOME' } } });
  await open({ name: 'SEARCH', params: { title: 'Search', name: 'SPORT' } });
  await open({ name: 'PLAYER' });
  await pass(1000);
  expect(track.mock.calls.map(([event, attributes]) => [event, attributes])).toEqual([
    ['Page View', { page_name: 'Search' }],
  ]);
  expect(logScreen.mock.calls.map(([{ screenName }]) => screenName)).toEqual(['PAGE', 'SEARCH', 'PLAYER']);
});
