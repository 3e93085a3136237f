import { appState } from 'src/platform/appState';
import { swrve } from 'src/platform/swrve';
import type { UserConsent } from 'src/services/data-manager/consents';
import { isOlderThan } from 'src/services/refresh/requestTimes';
import { TimeUnit } from 'src/services/time/TimeUnit';
import type { TrackingAttributes } from '../events/types';
import { getEnabledSystemConfig } from '../service/getMonitoringSystemConfig';
import { ITrackingSystem, type TrackedEvent } from '../service/ITrackingSystem';
import type { TrackingProps } from '../service/types';
import { privacyPreference } from './privacyPreference';
import { toSnakeCase } from './toSnakeCase';

const MIXPANEL_ONLY = new Set([
  'percent_watched_mixpanel',
  'video_completed_mixpanel',
  'playback_context_mixpanel',
  'content_type_mixpanel',
  'video_name_mixpanel',
]);

/** The client loads the consents again when the user returns after this time. */
const SHORT_ABSENCE_MS = TimeUnit.MINUTES.toMillis(1);

/** Customer engagement. This system only runs for signed-in users. */
export class SwrveTrackingSystem extends ITrackingSystem {
  /** Set while the client is in the background. */
  private leftMs: number | undefined;
  private outdatedConsents: readonly UserConsent[] | undefined;

  constructor() {
    super('MSGGEAR');
    appState.subscribe((state) => {
      if (state === 'background') this.leftMs = Date.now();
      if (state !== 'active') return;
      this.noteAbsence();
      this.leftMs = undefined;
    });
  }

  /** During a longer absence, the user may have withdrawn a consent on another device. */
  private noteAbsence(): void {
    const isLong = this.leftMs !== undefined && isOlderThan(this.leftMs, SHORT_ABSENCE_MS);
    if (isLong) this.outdatedConsents = this.props?.consents;
  }

  /** Returns the user's properties, which are stored in the Swrve profile and sent with every event. */
  getUserPreferences(): Record<string, unknown> {
    if (!this.props) throw new Error('The system was never started');
    const { envConfig: _serviceKeys, ...userProps } = this.props.customUserProps;
    // Phones send "App Open" when the user returns, but perhaps before the client has noticed the return.
    this.noteAbsence();
    const { consents } = this.props;
    // A report with outdated consents would restore those that the user has withdrawn.
    const preference = privacyPreference(consents === this.outdatedConsents ? [] : consents);
    return {
      ...(preference !== undefined && { privacy_preference: preference }),
      ...this.config?.attributes,
      ...userProps,
      external_user_id: this.config?.userId,
    };
  }

  async initialize(props: TrackingProps, onDone = () => {}): Promise<void> {
    const config = getEnabledSystemConfig(this.tag, props.monitoringConfig);
    if (!config) {
      this.disableSystem();
      // After a sign-out, no further event would send the last ones, and what the user has watched would stay on the
      // device.
      swrve.sendWaiting(props.customUserProps.envConfig);
      onDone();
      return;
    }
    // These are set before the request that identifies the user, so that events can already be sent during that request,
    // and so that the system can be disabled again.
    this.config = config;
    this.props = props;
    this.isDisabled = false;
    try {
      swrve.start(props.customUserProps.envConfig);
      if (config.userId) await swrve.identify(config.userId);
      // If the user has signed out during the request, the system must stay disabled.
      if (this.config === config) {
        swrve.userUpdate({});
        this.markStarted();
      }
    } catch (error) {
      if (this.config === config) this.markStartFailed(error);
    }
    onDone();
  }

  remapEvent(event: string, attributes: TrackingAttributes = {}): TrackedEvent {
    const forSwrve = Object.entries(attributes).filter(([key]) => !MIXPANEL_ONLY.has(key));
    return { event, attributes: Object.fromEntries(forSwrve.map(([key, value]) => [toSnakeCase(key), value])) };
  }

  async track(event: string, attributes?: TrackingAttributes): Promise<void> {
    try {
      const preferences = this.getUserPreferences();
      swrve.userUpdate(preferences);
      const remapped = this.remapEvent(event, { ...attributes, ...preferences });
      this.log(event, remapped.attributes);
      swrve.event(event, remapped.attributes);
    } catch (error) {
      this.log(`${event} tracking error `, error);
    }
  }

  /** Sends a changed consent at once. If it was the last one, the back end disables this system a moment later. */
  protected override onReconfigured(): void {
    swrve.userUpdate(this.getUserPreferences());
  }
}
