import type { ChannelMetadata, StripeData } from 'src/services/content/types';
import type { RequestState } from '../core/types';

/** A service whose content the client shows. */
export interface ContentProvider {
  id: string;
  name?: string;
  logoUrl?: string;
  /** Whether on-demand titles carry the logo. */
  showLogo?: boolean;
  partnerId?: string;
  appName?: string;
  appButtonText?: string;
  appLink?: string;
}

/** An active rental or purchase of an on-demand title. */
export interface ActiveTvod {
  assetId: string;
  /** Date and time text: when a rental ends. */
  expires?: string;
  /** Bought for keeps: never ends. */
  est?: boolean;
}

export interface StripeSlice {
  channel: {
    /** In the back end's order. */
    channels: StripeData<ChannelMetadata>;
    getChannelsStripeRequest: RequestState;
    /** The same channels with the streams that a cast receiver plays; filled on iOS only. */
    iOSDashChannels: StripeData<ChannelMetadata>;
  };
  contentProviders: ContentProvider[];
  contentProvidersRequest: RequestState;
  /** The report that a purchased title has started to play. */
  purchasedVideoStarted: RequestState;
  /** Nothing when the back end's last reply named none. */
  purchasedTvods?: ActiveTvod[];
}
