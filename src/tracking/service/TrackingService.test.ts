import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';
import { SWRVE_GUEST_LOG_IN, SWRVE_PAGE_VIEW, SWRVE_SEARCH } from '../events/eventNames';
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
      this.config = { systemName: this.tag, enabled: true };
      this.markStarted();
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

test('changes that arrive while the systems start apply right after that', () => {
  const system = new SlowSystem();
  const service = new TrackingService([system]);
  const enabled = { systemName: 'SLOW', enabled: true };
  service.initializeSystems(propsWith(enabled), () => {});
  service.initializeSystems(propsWith({ ...enabled, enabled: false }), () => {});
  system.finishStart();
  expect(system.isDisabled).toBe(true);
});

describe('a system that doesn’t run for guests', () => {
  const enabled = propsWith({ systemName: 'SLOW', enabled: true });
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  function signIn() {
    const [system, other] = [new SlowSystem(), new SlowSystem('OTHER')];
    const service = new TrackingService([system, other]);
    service.initializeSystems(enabled, () => {});
    other.finishStart();
    system.disableSystem();
    service.trackLogIn(SWRVE_GUEST_LOG_IN);
    return { service, system, other };
  }

  test('gets the log-in once, as soon as it runs for the user', () => {
    const { service, system, other } = signIn();
    jest.advanceTimersByTime(9 * 60_000);
    for (let round = 0; round < 2; round++) {
      service.reConfigureSystems(enabled);
      system.finishStart();
    }
    expect([system.sent, other.sent]).toEqual([['Guest Log In'], ['Guest Log In']]);
  });

  test.each<[string, (service: TrackingService) => void]>([
    ['more than ten minutes later', () => jest.advanceTimersByTime(10 * 60_000 + 1)],
    ['for the next user', (service) => service.resetServiceSystems()],
    ['while the user’s consents are unknown', (service) => service.disableService()],
  ])('doesn’t get the log-in %s', (_when, happen) => {
    const { service, system } = signIn();
    happen(service);
    service.reConfigureSystems(enabled);
    system.finishStart();
    expect(system.sent).toEqual([]);
  });
});
