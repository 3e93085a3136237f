import type { DataSource } from 'src/config/types';
import { bearer } from 'src/services/http/bearer';
import { buildQuery } from 'src/services/http/filters';
import { getRequestUrl } from 'src/services/http/getRequestUrl';
import { httpClient } from 'src/services/http/httpClient';
import type { QueryValue } from 'src/services/http/types';

interface Query {
  /** What the request itself asks for; wins over filters of the same name. */
  parameters: Record<string, QueryValue>;
  /** Values for the placeholders that filters hold, by placeholder. */
  placeholders?: Record<string, string>;
  accessToken?: string;
}

export const filtersOf = (dataSource: DataSource) => dataSource.params?.filter ?? [];

/** The reply to a data source's request, or nothing, without a request, when the stored routes lack its address. */
export async function getFromDataSource<Reply>(
  dataSource: DataSource,
  { parameters, placeholders = {}, accessToken }: Query,
): Promise<Reply | undefined> {
  const url = getRequestUrl(dataSource);
  if (!url) return undefined;
  const fillIn = (_key: string, value: string) => (Object.hasOwn(placeholders, value) ? placeholders[value] : value);
  const response = await httpClient.get<Reply>(url, {
    headers: accessToken ? { ...jsonHeaders, ...bearer(accessToken) } : undefined,
    params: buildQuery(filtersOf(dataSource), parameters, fillIn),
  });
  return response.data;
}

export const jsonHeaders = { 'Content-Type': 'application/json', Accept: 'application/json' };
