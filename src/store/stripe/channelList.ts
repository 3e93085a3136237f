import type { DataSource } from 'src/config/types';

/** The data source of the list of all channels, for `getChannelsStripe`. */
export const CHANNEL_LIST: DataSource = { Service: 'Tv', request: { method: 'tv_channel_index' }, params: {} };
