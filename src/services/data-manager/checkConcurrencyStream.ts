import { warn } from 'src/platform/logger';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { number, record } from 'src/services/records/readers';
import { filtersOf } from './getFromDataSource';
import { isSessionFilter, type StreamSessionRequest, streamSessionUrl } from './streamSessionUrl';

const readReport = record({ nextUpdateInSec: number });

/** Reports that a stream session goes on, or ends. The back end refuses it when the account plays too many streams. */
export async function checkConcurrencyStream({ datasource, accessToken }: StreamSessionRequest) {
  const url = streamSessionUrl(datasource);
  if (!url) return undefined;
  const facts = filtersOf(datasource)
    .filter((filter) => !isSessionFilter(filter))
    .map((filter) => filter.replace(']', '').split('['))
    .filter(([key, value]) => key && value);
  try {
    const response = await httpClient.post(url, Object.fromEntries(facts), { headers: bearer(accessToken) });
    return readReport(response.data);
  } catch (error) {
    warn('checkConcurrencyStream', error);
    throw error;
  }
}
