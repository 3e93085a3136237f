import { readChannelList } from 'src/services/content/backendRecords';
import type { StripeData } from 'src/services/content/types';
import { getRequestUrl } from 'src/services/http/getRequestUrl';
import { networkFirst } from 'src/services/responseCache/responseCache';
import { channelsOf, requestStripe, type StripeRequest } from './pages';

/**
 * Returned if the configuration has no channel route, which means that there is no live TV. Callers always expect a
 * list.
 */
const noChannels: StripeData = { size: 0, total_items: 0, items: [] };

export interface ChannelList {
  channels: StripeData;
  /** These two are as in `networkFirst`. */
  isFresh: boolean;
  slowResponse?: Promise<StripeData | undefined>;
}

/** All channels of this viewer, or the last known list while the service fails. */
export async function getChannelList(request: StripeRequest): Promise<ChannelList> {
  if (!getRequestUrl(request.dataSource)) return { channels: noChannels, isFresh: true };
  const { value, isFresh, slowResponse } = await networkFirst({
    service: 'channels',
    varyBy: request.forceStreamType,
    request: () => requestStripe(request),
    read: readChannelList,
    isUrgent: true,
  });
  return {
    channels: channelsOf(value),
    isFresh,
    slowResponse: slowResponse?.then((list) => list && channelsOf(list)),
  };
}
