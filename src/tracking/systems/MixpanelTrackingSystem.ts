import { createMixpanel, type Mixpanel } from 'src/platform/mixpanel';
import { isIos } from 'src/platform/os';
import {
  SWRVE_APP_OPEN,
  SWRVE_VIDEO_END,
  SWRVE_VIDEO_PAUSED,
  SWRVE_VIDEO_PLAYED,
  SWRVE_VIDEO_RESUMED,
} from '../events/eventNames';
import type { TrackingAttributes } from '../events/types';
import { getEnabledSystemConfig } from '../service/getMonitoringSystemConfig';
import { ITrackingSystem, type TrackedEvent } from '../service/ITrackingSystem';
import type { TrackingProps } from '../service/types';
import { mixpanelKeysConversion } from './mixpanelKeysConversion';
import { initialSuperProperties, remapSuperAttributes } from './sessionSuperProperties';

const mixPanelCountries: Readonly<Record<string, string>> = {
  NO: 'Norway',
  SE: 'Sweden',
  DK: 'Denmark',
  FI: 'Finland',
};

const SIGNED_IN = 'Authenticated';

const SWRVE_ONLY = new Set(['percent_watched', 'video_completed']);

/** These events don't contain how the user came to the video, because "Video Played" has already reported it. */
const EVENTS_WITHOUT_ROUTE: readonly string[] = [SWRVE_VIDEO_END, SWRVE_VIDEO_RESUMED, SWRVE_VIDEO_PAUSED];
const ROUTE_PROPERTIES = [
  'Screen Selected From',
  'Section Title Played From',
  'Stream Origin',
  'Triggered From',
  'Url',
];

/** Product analytics. This system also runs for guests. */
export class MixpanelTrackingSystem extends ITrackingSystem {
  private mixpanel: Mixpanel | null = null;
  /** Whether Mixpanel may still know the visitor as a signed-in user. */
  private isUserKnown = false;
  /** The counters since the start of the client, or since the last sign-out. */
  private mixpanelSuperProps = initialSuperProperties;

  constructor() {
    super('MIXPANEL');
  }

  getUserPreferences(): Record<string, unknown> {
    return { ...this.config?.attributes };
  }

  /**
   * Doesn't wait for anything, although it is `async`: when the call returns, the system already runs or is disabled.
   */
  async initialize(props: TrackingProps, onDone = () => {}): Promise<void> {
    // Mixpanel stores the user for the next run. So it may know a user for whom it is disabled in this one.
    this.isUserKnown ||= !props.isGuest;
    const config = getEnabledSystemConfig(this.tag, props.monitoringConfig);
    if (!config) {
      this.log('System disabled');
      this.isDisabled = true;
      onDone();
      return;
    }
    try {
      const mixpanel = createMixpanel(props.customUserProps.envConfig.MIXPANEL_KEY);
      // After a sign-out, the guest is a new visitor, who hasn't watched anything.
      if (this.isUserKnown && props.isGuest) {
        mixpanel.reset();
        this.mixpanelSuperProps = initialSuperProperties;
        this.isUserKnown = false;
      } else if (!this.mixpanel && props.isGuest) {
        // The last run may have ended during a sign-out, before it could reset Mixpanel.
        mixpanel.resetIf('User Type', SIGNED_IN);
      }
      this.mixpanel = mixpanel;
      this.config = config;
      this.props = props;

      const { attributes = {}, userId } = config;
      const userProperties = {
        'User Selected Country': mixPanelCountries[String(attributes.Country)],
        'User Type': props.isGuest ? 'Guest' : SIGNED_IN,
        'User Service Type': attributes['Product Category'],
        'Number of Profiles': props.customUserProps.numberOfProfiles,
      };
      mixpanel.init();
      mixpanel.registerSuperProperties({
        ...attributes,
        Platform: isIos() ? 'iOS' : 'Android',
        ...userProperties,
        ...this.mixpanelSuperProps,
      });
      if (!props.isGuest && userId) {
        const now = new Date().toISOString();
        mixpanel.identify(userId);
        mixpanel.getPeople().setOnce({ 'First Open Date': now, 'First Login Date': now });
        mixpanel.getPeople().set({ 'Last Open Date': now, 'Last Login Date': now, ...userProperties });
      }
      this.markStarted();
    } catch (error) {
      this.markStartFailed(error);
    }
    onDone();
  }

  remapEvent(event: string, attributes: TrackingAttributes = {}): TrackedEvent {
    const forMixpanel = Object.entries(attributes).filter(([key]) => !SWRVE_ONLY.has(key));
    return {
      event,
      attributes: Object.fromEntries(forMixpanel.map(([key, value]) => [mixpanelKeysConversion[key] ?? key, value])),
    };
  }

  async track(
    event: string,
    attributes?: TrackingAttributes,
    superProperties: TrackingAttributes = {},
    videoCompleted = false,
  ): Promise<void> {
    try {
      if (!this.config || !this.mixpanel) throw new Error('The system was never started');
      if (event === SWRVE_APP_OPEN) await this.countVisit(this.mixpanel);
      // With this timer, "Video End" contains the time since the start of the video.
      if (event === SWRVE_VIDEO_PLAYED) this.mixpanel.timeEvent(SWRVE_VIDEO_END);

      this.mixpanelSuperProps = remapSuperAttributes(superProperties, this.mixpanelSuperProps);
      const properties: Record<string, unknown> = {
        ...this.remapEvent(event, { ...attributes, ...this.getUserPreferences() }).attributes,
        ...(videoCompleted && { 'Video Completed': true }),
        ...this.mixpanelSuperProps,
      };
      if (EVENTS_WITHOUT_ROUTE.includes(event)) {
        for (const name of ROUTE_PROPERTIES) delete properties[name];
      }
      this.log(event, properties);
      this.mixpanel.track(event, properties);
    } catch (error) {
      this.log(`${event} tracking error `, error);
    }
  }

  protected override onReconfigured(props: TrackingProps): void {
    void this.initialize(props);
  }

  private async countVisit(mixpanel: Mixpanel): Promise<void> {
    const { 'Number of Visits': visits } = await mixpanel.getSuperProperties();
    mixpanel.registerSuperProperties({ 'Number of Visits': (Number(visits) || 0) + 1 });
  }
}
