import { collectLogs } from 'src/services/storage/collectLogs';
import { fileLogger } from '../log/fileLogger';
import { recordKPI } from '../monitoring/recordKPI';
import { EventName, type NewRelicKPIKeys } from './timingNames';
import { finishTiming, type PendingTiming, startTiming, startTimingAt, type TimingContext } from './timings';

export { EventName, NewRelicKPIKeys } from './timingNames';

/**
 * Measures how long users wait. One screen starts a timing by its name, and another stops it when the result is
 * visible.
 */
export class TimeTrackingService {
  private static instance: TimeTrackingService | undefined;

  private eventList: PendingTiming[] = [];
  private collectLogs = false;
  private isCollectionSwitched = false;

  static getInstance(): TimeTrackingService {
    if (!TimeTrackingService.instance) {
      TimeTrackingService.instance = new TimeTrackingService();
      void TimeTrackingService.instance.getCollectLogs();
    }
    return TimeTrackingService.instance;
  }

  static startTrackTime(eventName: EventName, extraData?: TimingContext, newRelicKPIKey?: NewRelicKPIKeys): void {
    TimeTrackingService.getInstance().trackTime(eventName, extraData, newRelicKPIKey);
  }

  /** Does nothing without a running timing of this name, because screens call this each time they show a result. */
  static stopTrackTime(eventName: EventName, extraData?: TimingContext, newRelicKPIKey?: NewRelicKPIKeys): void {
    TimeTrackingService.getInstance().stopTrack(eventName, extraData, newRelicKPIKey);
  }

  /**
   * Sets the start of the app's start-up, in milliseconds since the epoch. The platform reports this time, because the
   * start-up begins before JavaScript runs.
   */
  static startupTrackTime(startTime: number): void {
    const service = TimeTrackingService.getInstance();
    service.eventList = startTimingAt(service.eventList, EventName.APP_STARTUP, startTime);
  }

  /** Turns log collection on or off. Also drops the running timings, because they began with the other setting. */
  static setCollectLogs(flag: boolean): void {
    const service = TimeTrackingService.getInstance();
    service.eventList = [];
    service.collectLogs = flag;
    service.isCollectionSwitched = true;
  }

  static checkAndDeleteStartupEvent(): void {
    TimeTrackingService.getInstance().drop(EventName.APP_STARTUP);
  }

  /** Drops the running timings, because the user isn't waiting while the app is in the background. */
  static resetTimerAfterBackground(): void {
    TimeTrackingService.instance = undefined;
    TimeTrackingService.getInstance();
  }

  async getCollectLogs(): Promise<void> {
    const stored = await collectLogs.read();
    // If the user has changed the setting while the storage was read, the stored value is outdated.
    if (!this.isCollectionSwitched) this.collectLogs = stored;
  }

  trackTime(eventName: EventName, extraData?: TimingContext, newRelicKPIKey?: NewRelicKPIKeys): void {
    this.eventList = startTiming(this.eventList, { eventName, startTime: Date.now(), extraData, newRelicKPIKey });
  }

  stopTrack(eventName: EventName, extraData?: TimingContext, newRelicKPIKey?: NewRelicKPIKeys): void {
    const pending = this.eventList.find((timing) => timing.eventName === eventName);
    if (!pending) return;

    this.drop(eventName);
    const finished = finishTiming(pending, Date.now(), extraData, newRelicKPIKey);
    if (finished.newRelicKPIKey) {
      recordKPI({ kpiName: finished.newRelicKPIKey, score: finished.endTime - finished.startTime });
    }
    // An error while writing the log is ignored, because it doesn't concern the caller.
    if (this.collectLogs) fileLogger.addLogData(finished).catch(() => {});
  }

  private drop(eventName: EventName): void {
    this.eventList = this.eventList.filter((timing) => timing.eventName !== eventName);
  }
}

collectLogs.onSwitched(TimeTrackingService.setCollectLogs);
