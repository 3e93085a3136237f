import { collectLogs } from 'src/services/storage/collectLogs';
import { fileLogger } from '../log/fileLogger';
import { recordKPI } from '../monitoring/recordKPI';
import { EventName, type NewRelicKPIKeys } from './timingNames';
import { finishTiming, type PendingTiming, startTiming, startTimingAt, type TimingContext } from './timings';

export { EventName, NewRelicKPIKeys } from './timingNames';

/**
 * The stopwatch for what users wait for: one screen starts a timing by its name, another stops it where the result
 * shows.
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

  /** Without a running timing of that name, nothing happens: screens stop timings each time a result shows. */
  static stopTrackTime(eventName: EventName, extraData?: TimingContext, newRelicKPIKey?: NewRelicKPIKeys): void {
    TimeTrackingService.getInstance().stopTrack(eventName, extraData, newRelicKPIKey);
  }

  /** The start-up began before this program ran: the platform knows when, in milliseconds since the epoch. */
  static startupTrackTime(startTime: number): void {
    const service = TimeTrackingService.getInstance();
    service.eventList = startTimingAt(service.eventList, EventName.APP_STARTUP, startTime);
  }

  /** Drops the running timings: half of their time belongs to the other setting. */
  static setCollectLogs(flag: boolean): void {
    const service = TimeTrackingService.getInstance();
    service.eventList = [];
    service.collectLogs = flag;
    service.isCollectionSwitched = true;
  }

  static checkAndDeleteStartupEvent(): void {
    TimeTrackingService.getInstance().drop(EventName.APP_STARTUP);
  }

  /** Time in the background is no time that a user waited. */
  static resetTimerAfterBackground(): void {
    TimeTrackingService.instance = undefined;
    TimeTrackingService.getInstance();
  }

  async getCollectLogs(): Promise<void> {
    const stored = await collectLogs.read();
    // The switch may have been used while the storage was read; then the stored value is the old one.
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
    // A log that cannot be written is no trouble of whoever stopped the timing.
    if (this.collectLogs) fileLogger.addLogData(finished).catch(() => {});
  }

  private drop(eventName: EventName): void {
    this.eventList = this.eventList.filter((timing) => timing.eventName !== eventName);
  }
}

collectLogs.onSwitched(TimeTrackingService.setCollectLogs);
