import type { DataSource } from 'src/config/types';
import { bearer } from 'src/services/http/bearer';
import { fillPath } from 'src/services/http/fillPath';
import { buildQuery } from 'src/services/http/filters';
import { getRequestUrl } from 'src/services/http/getRequestUrl';
import { httpClient } from 'src/services/http/httpClient';
import type { QueryValue } from 'src/services/http/types';

/** A request for the viewer's own records, or for what anyone may have when it carries no token. */
export interface ViewerRequest {
  dataSource: DataSource;
  accessToken?: string;
}

interface Query {
  /** What the request itself asks for; wins over filters of the same name. */
  parameters?: Record<string, QueryValue>;
  /** Values for the placeholders that filters hold, by placeholder. */
  placeholders?: Record<string, string>;
  accessToken?: string;
  /** Values for the placeholders of the address, by name. */
  path?: Record<string, string | undefined>;
}

export const filtersOf = (dataSource: DataSource) => dataSource.params?.filter ?? [];

/** The same source with further filters behind its own. */
export const withFilters = (dataSource: DataSource, filters: readonly string[]): DataSource => ({
  ...dataSource,
  params: { ...dataSource.params, filter: [...filtersOf(dataSource), ...filters] },
});

/** The reply to a data source's request, or nothing, without a request, when the stored routes lack its address. */
export async function getFromDataSource(dataSource: DataSource, query: Query): Promise<unknown> {
  const request = dataSourceRequest(dataSource, query);
  return request && (await httpClient.get(request.url, request.options)).data;
}

/** Where and how a data source is asked; nothing when the stored routes lack its address or `path` can't fill it. */
export function dataSourceRequest(
  dataSource: DataSource,
  { parameters = {}, placeholders = {}, accessToken, path = {} }: Query,
) {
  const template = getRequestUrl(dataSource);
  const url = template && fillPath(template, path);
  if (!url) return undefined;
  const fillIn = (_key: string, value: string) => (Object.hasOwn(placeholders, value) ? placeholders[value] : value);
  return {
    url,
    options: {
      headers: accessToken ? { ...jsonHeaders, ...bearer(accessToken) } : undefined,
      params: buildQuery(filtersOf(dataSource), parameters, fillIn),
    },
  };
}

export const jsonHeaders = { 'Content-Type': 'application/json', Accept: 'application/json' };
