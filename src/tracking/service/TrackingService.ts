import type { Track } from '../events/types';
import type { ITrackingSystem } from './ITrackingSystem';
import { trackingLog } from './trackingLog';
import type { TrackingProps } from './types';

/** Sends every event to all tracking systems. */
export class TrackingService {
  isInitialized = false;
  isDisabled = false;
  initInProgress = false;
  private onInitService: (() => void) | null = null;
  private readonly trackSystems: readonly ITrackingSystem[];

  constructor(systems: readonly ITrackingSystem[]) {
    this.trackSystems = [...systems];
  }

  /**
   * Starts all systems, and calls `onInit` when they have started. If the systems are already starting or running, it
   * does nothing and never calls `onInit`.
   */
  initializeSystems(props: TrackingProps, onInit: () => void): void {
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

  private readonly handleInitSystem = (): void => {
    this.isInitialized = this.trackSystems.every((system) => system.isInitialized || system.isDisabled);
    if (this.isInitialized && this.onInitService) {
      this.initInProgress = false;
      this.onInitService();
    }
  };

  private log(message: string, ...details: unknown[]): void {
    trackingLog('Tracking', message, ...details);
  }
}
