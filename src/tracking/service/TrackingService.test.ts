import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';
import { SWRVE_PAGE_VIEW, SWRVE_SEARCH } from '../events/eventNames';
import { ITrackingSystem, type TrackedEvent } from './ITrackingSystem';
import { TrackingService } from './TrackingService';
import type { TrackingProps } from './types';

const propsWith = (...monitoringConfig: MonitoringSystem[]) => ({ monitoringConfig }) as unknown as TrackingProps;

/** A system whose start isn't complete until a test calls `finishStart`. */
class SlowSystem extends ITrackingSystem {
  starts = 0;
  sent: string[] = [];
  finishStart = () => {};

  constructor(tag = 'SLOW') {
    super(tag);
  }
  getUserPreferences = () => ({});
  remapEvent = (event: string): TrackedEvent => ({ event, attributes: {} });
  async track(event: string) {
    this.sent.push(event);
  }
  async initialize(_props: TrackingProps, onDone = () => {}) {
    this.starts++;
    this.finishStart = () => {
      this.isInitialized = true;
      this.isDisabled = false;
      onDone();
    };
  }
}

test('the service runs once every system has started or is disabled, and starts only once', () => {
  const [one, other] = [new SlowSystem(), new SlowSystem()];
  const service = new TrackingService([one, other]);
  const [onInit, onIgnored] = [jest.fn(), jest.fn()];
  service.initializeSystems(propsWith(), onInit);
  service.initializeSystems(propsWith(), onIgnored);
  one.finishStart();
  expect(service.isInitialized).toBe(false);
  other.finishStart();
  expect(service.isInitialized).toBe(true);
  service.initializeSystems(propsWith(), onIgnored);
  expect([onInit.mock.calls.length, onIgnored.mock.calls.length, one.starts]).toEqual([1, 0, 1]);

  service.resetServiceSystems();
  service.initializeSystems(propsWith(), onIgnored);
  one.finishStart();
  // `other` was started before the reset, and still runs.
  expect(service.isInitialized).toBe(true);
  expect(onIgnored).toHaveBeenCalledTimes(1);
});

test('events reach every system that is not disabled, and a disabled service sends none', () => {
  const [running, disabled] = [new SlowSystem(), new SlowSystem()];
  const service = new TrackingService([running, disabled]);
  disabled.disableSystem();
  service.track(SWRVE_SEARCH);
  service.disableService();
  service.track(SWRVE_PAGE_VIEW);
  expect([running.sent, disabled.sent]).toEqual([['Search'], []]);
});

test('a changed monitoring list starts, reconfigures and stops a system', () => {
  const system = new SlowSystem();
  const service = new TrackingService([system]);
  service.reConfigureSystems(propsWith({ systemName: 'SLOW', enabled: true }));
  system.finishStart();
  service.reConfigureSystems(propsWith({ systemName: 'SLOW', enabled: true, userId: 'u2' }));
  expect([system.starts, system.config?.userId]).toEqual([1, 'u2']);
  service.reConfigureSystems(propsWith({ systemName: 'SLOW', enabled: false }));
  expect(system).toMatchObject({ isInitialized: false, isDisabled: true, config: null });
  service.reConfigureSystems(propsWith({ systemName: 'SLOW', enabled: true }));
  expect(system.starts).toBe(2);
});
