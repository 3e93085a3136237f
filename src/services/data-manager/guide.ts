import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { readItems } from 'src/services/content/backendRecords';
import { parsePrograms } from 'src/services/content/parseLists';
import type { StripeData } from 'src/services/content/types';
import { getFromDataSource } from './dataSource';

interface EpgRequest {
  dataSource: DataSource;
  /** Several ids, separated by commas. */
  channelIds?: string;
  entitlementTag?: string;
  /** `startTS` and `endTs` are the start and the end of the requested time, in milliseconds since the epoch. */
  startTS?: number;
  endTs?: number;
}

/** The programmes of some channels between two times, or undefined after a failure. */
export async function getEpgData(request: EpgRequest): Promise<StripeData | undefined> {
  const { dataSource, channelIds, entitlementTag = '', startTS = 0, endTs = 0 } = request;
  try {
    const response = await getFromDataSource(dataSource, {
      parameters: { entitlementTag, startTs: startTS, endTs, channelIds },
    });
    if (!response) return undefined;
    const list = readItems(response);
    const { resultCount } = list;
    return { size: resultCount, total_items: resultCount, items: parsePrograms(list) };
  } catch (error) {
    warn('getEpgData', error);
    return undefined;
  }
}
