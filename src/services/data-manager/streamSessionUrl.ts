import type { DataSource } from 'src/config/types';
import { getRequestUrl } from 'src/services/http/getRequestUrl';
import { filtersOf } from './getFromDataSource';

export interface StreamSessionRequest {
  datasource: DataSource;
  accessToken: string;
}

export const isSessionFilter = (filter: string) => filter.includes('sessionId');

/** The address of a stream session. The session's id is the client's own UUID and goes in as it is. */
export function streamSessionUrl(dataSource: DataSource): string | undefined {
  const sessionFilter = filtersOf(dataSource).find(isSessionFilter);
  const url = getRequestUrl(dataSource);
  if (sessionFilter === undefined) return url;
  return url?.replace('{sessionId}', () => sessionFilter.slice('sessionId['.length, -1));
}
