import { isChannelDataSource, isChannelsCatchupDataSource } from 'src/config/dataSourceKinds';
import type { DataSource } from 'src/config/types';

const ALL_CHANNELS = 1000;
const DEFAULT_PAGE_SIZE = 15;

/** Returns how many items a grid requests at a time. Channels are requested all at once. */
export function getParamsSize({ datasource, page_size }: { datasource: DataSource; page_size?: number }): number {
  if (isChannelDataSource(datasource) || isChannelsCatchupDataSource(datasource)) return ALL_CHANNELS;
  return Number(datasource.params?.size) || page_size || DEFAULT_PAGE_SIZE;
}
