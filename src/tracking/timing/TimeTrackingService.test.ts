/*
 * Runs the timing service through its static methods with a fake clock, and replaces the
 * monitoring agent and the log file by spies. The tests start and stop timings and then check what
 * reached these two outputs. All tests share one instance of the service, so it has to be emptied
 * before each of them.
 */
import { monitoringAgent } from 'src/platform/monitoringAgent';
import { storageService } from 'src/services/storage/storageService';
import { fileLogger } from '../log/fileLogger';
import { EventName, NewRelicKPIKeys, TimeTrackingService } from './TimeTrackingService';

const { PLAY, APP_STARTUP, SHOW_DETAIL_PAGE } = EventName;
const { PLAY_VOD_FROM_DETAIL_PAGE, PLAY_LIVE_OTT_CHANNEL_ZAP, APP_STARTUP_WARM_START } = NewRelicKPIKeys;

const reported = jest.spyOn(monitoringAgent, 'recordCustomEvent').mockImplementation(() => {});
const logged = jest.spyOn(fileLogger, 'addLogData').mockResolvedValue();
const kpis = () => reported.mock.calls.map(([, , attributes]) => attributes);

beforeEach(() => {
  jest.useFakeTimers({ now: 1_000_000 });
  // Empties the list of running timings and also marks the setting as switched, so a storage read
  // that is still pending can't turn logging off again.
  TimeTrackingService.setCollectLogs(true);
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('a finished timing is reported in milliseconds and logged in seconds', () => {
  TimeTrackingService.startTrackTime(PLAY, { type: 'VOD' }, PLAY_VOD_FROM_DETAIL_PAGE);
  jest.advanceTimersByTime(2345);
  TimeTrackingService.stopTrackTime(PLAY);
  // The first stop removed the timing, so this one finds nothing and adds no second report.
  TimeTrackingService.stopTrackTime(PLAY);
  expect(reported.mock.calls).toEqual([['TavorinKpi', '', { kpiName: 'playVodFromDetailPage', score: 2345 }]]);
  expect(logged.mock.calls).toEqual([
    [
      {
        eventName: 'Play',
        startTime: 1_000_000,
        endTime: 1_002_345,
        duration: 2.345,
        extraData: { type: 'VOD' },
        newRelicKPIKey: 'playVodFromDetailPage',
      },
    ],
  ]);
});

test('a second start restarts the timing, with the context of both starts but only its own key', () => {
  TimeTrackingService.startTrackTime(PLAY, { type: 'VOD', info: 'first' }, PLAY_VOD_FROM_DETAIL_PAGE);
  jest.advanceTimersByTime(500);
  TimeTrackingService.startTrackTime(PLAY, { info: 'second' });
  jest.advanceTimersByTime(100);
  TimeTrackingService.stopTrackTime(PLAY);
  // The second start has no key, and this also discards the key of the first. The log shows 0.1
  // seconds, not 0.6, because the time counts from the restart.
  expect(kpis()).toEqual([]);
  expect(logged.mock.lastCall?.[0]).toMatchObject({ duration: 0.1, extraData: { type: 'VOD', info: 'second' } });

  TimeTrackingService.startTrackTime(PLAY, {}, PLAY_VOD_FROM_DETAIL_PAGE);
  // A key given at the stop takes precedence over the one given at the start.
  TimeTrackingService.stopTrackTime(PLAY, undefined, PLAY_LIVE_OTT_CHANNEL_ZAP);
  expect(kpis()).toEqual([{ kpiName: PLAY_LIVE_OTT_CHANNEL_ZAP, score: 0 }]);
});

test('the start-up is measured from the time that the platform reports, unless the timing was deleted', () => {
  TimeTrackingService.startupTrackTime(999_000);
  // Replaces the earlier start time, so the score is 1,000,000 - 999,500 = 500.
  TimeTrackingService.startupTrackTime(999_500);
  TimeTrackingService.stopTrackTime(APP_STARTUP, undefined, APP_STARTUP_WARM_START);
  expect(kpis()).toEqual([{ kpiName: 'appStartWarm', score: 500 }]);

  TimeTrackingService.startupTrackTime(999_000);
  TimeTrackingService.checkAndDeleteStartupEvent();
  TimeTrackingService.stopTrackTime(APP_STARTUP, undefined, APP_STARTUP_WARM_START);
  expect(reported).toHaveBeenCalledTimes(1);
});

test('running timings are dropped in the background, and log collection continues as it was stored', async () => {
  const stored = jest.spyOn(storageService, 'getItem').mockResolvedValue('true');
  TimeTrackingService.startTrackTime(PLAY);
  // Creates a new instance, whose list is empty and whose logging is off until the stored value
  // has been read.
  TimeTrackingService.resetTimerAfterBackground();
  TimeTrackingService.stopTrackTime(PLAY);
  // Lets the pending promises settle; without this, the next timing would end before logging is
  // on.
  await jest.advanceTimersByTimeAsync(0);
  TimeTrackingService.startTrackTime(SHOW_DETAIL_PAGE);
  TimeTrackingService.stopTrackTime(SHOW_DETAIL_PAGE);
  expect(logged.mock.calls.map(([{ eventName }]) => eventName)).toEqual([SHOW_DETAIL_PAGE]);

  // Switched off while the stored value is still being read.
  TimeTrackingService.resetTimerAfterBackground();
  // Marks the new instance as switched, so the stored 'true' that arrives later is ignored and the
  // count stays at 1.
  TimeTrackingService.setCollectLogs(false);
  await jest.advanceTimersByTimeAsync(0);
  TimeTrackingService.startTrackTime(PLAY);
  TimeTrackingService.stopTrackTime(PLAY);
  expect(logged).toHaveBeenCalledTimes(1);
  stored.mockRestore();
});
