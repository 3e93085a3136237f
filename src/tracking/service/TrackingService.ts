import { isOlderThan } from 'src/services/refresh/requestTimes';
import { TimeUnit } from 'src/services/time/TimeUnit';
import type { Track } from '../events/types';
import type { ITrackingSystem } from './ITrackingSystem';
import { trackingLog } from './trackingLog';
import type { TrackingProps } from './types';

/**
 * Reports contain the time at which they are sent. After this, it would be too far from the time of the log-in. New
 * customers read the consents in between, which takes some minutes.
 */
const MAX_LOG_IN_AGE_MS = TimeUnit.MINUTES.toMillis(10);

interface MissedLogIn {
  timeMs: number;
  send: () => void;
}

/** Sends every event to all tracking systems. */
export class TrackingService {
  isInitialized = false;
  isDisabled = false;
  initInProgress = false;
  private onInitService: (() => void) | null = null;
  /** What has changed while the systems were starting. */
  private propsAfterInit: TrackingProps | undefined;
  private readonly missedLogIns = new Map<ITrackingSystem, MissedLogIn>();
  private readonly trackSystems: readonly ITrackingSystem[];

  constructor(systems: readonly ITrackingSystem[]) {
    this.trackSystems = [...systems];
    for (const system of systems) system.onStarted = () => this.sendMissedLogIn(system);
  }

  /**
   * Starts all systems, and calls `onInit` when they have started. If the systems are already running, it does nothing.
   * If they are still starting, they get the new properties right after that. In both cases, it never calls `onInit`.
   */
  initializeSystems(props: TrackingProps, onInit: () => void): void {
    if (this.initInProgress) this.propsAfterInit = props;
    if (this.initInProgress || this.isInitialized) return;
    this.onInitService = onInit;
    this.initInProgress = true;
    this.log('Initializing systems');
    for (const system of this.trackSystems) void system.initialize(props, this.handleInitSystem);
  }

  reConfigureSystems(props: TrackingProps): void {
    this.log('Reconfiguring systems');
    for (const system of this.trackSystems) system.updateConfiguration(props);
  }

  disableService(): void {
    this.isDisabled = true;
  }

  /** Allows `initializeSystems` to start the systems again. Doesn't stop systems that are running. */
  resetServiceSystems(): void {
    this.isInitialized = false;
    this.isDisabled = false;
    this.initInProgress = false;
    this.propsAfterInit = undefined;
    this.missedLogIns.clear();
  }

  /**
   * Sends an event even before the systems have started. Callers that don't want this must check `isInitialized` first.
   */
  track: Track = (event, attributes, superProperties, videoCompleted) => {
    if (this.isDisabled) {
      this.log('Track is not possible because service is disabled');
      return;
    }
    this.log(event, attributes);
    for (const system of this.trackSystems) {
      if (!system.isDisabled) void system.track(event, attributes, superProperties, videoCompleted);
    }
  };

  /**
   * Sends the event of a log-in. Some systems don't run for guests, and only start when the back end has allowed them for
   * the user who has just signed in. They get the event then.
   */
  trackLogIn: Track = (event, ...details) => {
    this.track(event, ...details);
    this.missedLogIns.clear();
    if (this.isDisabled) return;
    for (const system of this.trackSystems) {
      if (system.takesEvents) continue;
      this.missedLogIns.set(system, { timeMs: Date.now(), send: () => void system.track(event, ...details) });
    }
  };

  private sendMissedLogIn(system: ITrackingSystem): void {
    const missed = this.missedLogIns.get(system);
    this.missedLogIns.delete(system);
    if (missed && !this.isDisabled && !isOlderThan(missed.timeMs, MAX_LOG_IN_AGE_MS)) missed.send();
  }

  private readonly handleInitSystem = (): void => {
    this.isInitialized = this.trackSystems.every((system) => system.isInitialized || system.isDisabled);
    if (this.isInitialized && this.onInitService) {
      this.initInProgress = false;
      this.onInitService();
      const changed = this.propsAfterInit;
      this.propsAfterInit = undefined;
      if (changed) this.reConfigureSystems(changed);
    }
  };

  private log(message: string, ...details: unknown[]): void {
    trackingLog('Tracking', message, ...details);
  }
}
