import type { ChannelMetadata, StripeData } from 'src/services/content/types';
import type { ContentProvider } from 'src/services/data-manager/partners';
import type { ActiveTvod } from 'src/services/data-manager/purchases';
import type { RequestState } from '../core/types';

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
  /** The back end's last list, which may be from an earlier run. Undefined while there is none. */
  purchasedTvods?: ActiveTvod[];
  purchasedTvodsRequest: RequestState;
  /**
   * What the user has recently paid for in this client. It is kept separately, because the back end's list can lack it
   * for a while.
   */
  newPurchases: ActiveTvod[];
}
