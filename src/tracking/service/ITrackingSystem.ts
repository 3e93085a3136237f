import type { MonitoringSystem } from 'src/services/data-manager/monitoringSystems';
import type { TrackingAttributes } from '../events/types';
import { getEnabledSystemConfig } from './getMonitoringSystemConfig';
import { trackingLog } from './trackingLog';
import type { TrackingProps } from './types';

export interface TrackedEvent {
  event: string;
  attributes: Record<string, unknown>;
}

/** One external analytics service. Its errors are caught here, because reporting must never disturb the client. */
export abstract class ITrackingSystem {
  isInitialized = false;
  isDisabled = false;
  config: MonitoringSystem | null = null;
  props: TrackingProps | undefined;
  /** Called each time the system has started or has new properties. */
  onStarted = () => {};

  /** `tag` is the system's name in the user's monitoring list. */
  protected constructor(readonly tag: string) {}

  /** False before the first start, and while the back end doesn't allow the system. Events are then lost. */
  get takesEvents(): boolean {
    return !this.isDisabled && !!this.config;
  }

  /** Returns the attributes that this system adds to every event. */
  abstract getUserPreferences(): Record<string, unknown>;

  /** Starts the system. Calls `onDone` once, when the system runs or is disabled. */
  abstract initialize(props: TrackingProps, onDone?: () => void): Promise<void>;

  /** Converts the client's names to those of the service. */
  abstract remapEvent(event: string, attributes?: TrackingAttributes): TrackedEvent;

  abstract track(
    event: string,
    attributes?: TrackingAttributes,
    superProperties?: TrackingAttributes,
    videoCompleted?: boolean,
  ): Promise<void>;

  disableSystem(): void {
    this.log('Disabling system');
    this.config = null;
    this.isDisabled = true;
    this.isInitialized = false;
  }

  /** Starts, stops or reconfigures the system, depending on the new monitoring list. */
  updateConfiguration(props: TrackingProps): void {
    const config = getEnabledSystemConfig(this.tag, props.monitoringConfig);
    if (!config) {
      if (!this.isDisabled) this.disableSystem();
    } else if (this.isInitialized) {
      this.config = config;
      this.props = props;
      this.onReconfigured(props);
    } else {
      void this.initialize(props);
    }
  }

  protected markStarted(): void {
    this.log('System initialized');
    this.isInitialized = true;
    this.isDisabled = false;
    this.onStarted();
  }

  protected markStartFailed(error: unknown): void {
    this.log('SDK initialization error', error);
    this.isDisabled = true;
  }

  /** Override this if a running system must send something to its service after each reconfiguration. */
  protected onReconfigured(_props: TrackingProps): void {}

  protected log(message: string, ...details: unknown[]): void {
    trackingLog(this.tag, message, ...details);
  }
}
