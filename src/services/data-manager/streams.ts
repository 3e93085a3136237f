import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import { bearer } from 'src/services/http/bearer';
import { getRequestUrl } from 'src/services/http/getRequestUrl';
import { httpClient } from 'src/services/http/httpClient';
import { plainHttpClient } from 'src/services/http/plainHttpClient';
import { number, record, text } from 'src/services/records/readers';
import { filtersOf, jsonHeaders } from './dataSource';

interface StreamSessionRequest {
  datasource: DataSource;
  accessToken: string;
}

const isSessionFilter = (filter: string) => filter.includes('sessionId');

/**
 * The address of a stream session. The session's id needs no encoding, because it is a UUID that the client has
 * created.
 */
function streamSessionUrl(dataSource: DataSource): string | undefined {
  const sessionFilter = filtersOf(dataSource).find(isSessionFilter);
  const url = getRequestUrl(dataSource);
  if (sessionFilter === undefined) return url;
  return url?.replace('{sessionId}', () => sessionFilter.slice('sessionId['.length, -1));
}

const readReport = record({ nextUpdateInSec: number });

/**
 * Reports that a stream is still playing or has ended. The back end rejects the request if the account plays too many
 * streams.
 */
export async function checkConcurrencyStream({ datasource, accessToken }: StreamSessionRequest) {
  const url = streamSessionUrl(datasource);
  if (!url) return undefined;
  const fields = filtersOf(datasource)
    .filter((filter) => !isSessionFilter(filter))
    .map((filter) => filter.replace(']', '').split('['))
    .filter(([key, value]) => key && value);
  try {
    const response = await httpClient.post(url, Object.fromEntries(fields), { headers: bearer(accessToken) });
    return readReport(response.data);
  } catch (error) {
    warn('checkConcurrencyStream', error);
    throw error;
  }
}

const readLicense = record({ license: text });

interface LicenseRequest {
  url?: string;
  accessToken: string;
  /** The licence request that the player's DRM system has created. */
  spcString: string;
  key?: string;
}

export async function getLicenseStream({ url, accessToken, spcString, key }: LicenseRequest) {
  if (!url) return undefined;
  try {
    const response = await plainHttpClient.post(
      url,
      { spc: spcString, ...(key && { keyReference: key }) },
      { headers: { ...jsonHeaders, ...bearer(accessToken) } },
    );
    return readLicense(response.data)?.license;
  } catch (error) {
    warn('getLicenseStream', error);
    throw error;
  }
}
