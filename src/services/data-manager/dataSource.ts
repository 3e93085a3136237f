import type { DataSource } from 'src/config/types';
import { bearer } from 'src/services/http/bearer';
import { fillPath } from 'src/services/http/fillPath';
import { buildQuery } from 'src/services/http/filters';
import { getRequestUrl } from 'src/services/http/getRequestUrl';
import { httpClient } from 'src/services/http/httpClient';
import type { QueryValue } from 'src/services/http/types';

/** A request with the viewer's access token, or without one for data that everybody may see. */
export interface ViewerRequest {
  dataSource: DataSource;
  accessToken?: string;
}

interface Query {
  /** The request's own parameters. They replace filters of the same name. */
  parameters?: Record<string, QueryValue>;
  /** Values for the placeholders in filters. The keys are the placeholders, such as ":streamType". */
  placeholders?: Record<string, string>;
  accessToken?: string;
  /** Values for the placeholders of the address. The keys are their names without the colon. */
  path?: Record<string, string | undefined>;
}

export const filtersOf = (dataSource: DataSource) => dataSource.params?.filter ?? [];

/** Returns the data source with additional filters. */
export const withFilters = (dataSource: DataSource, filters: readonly string[]): DataSource => ({
  ...dataSource,
  params: { ...dataSource.params, filter: [...filtersOf(dataSource), ...filters] },
});

/**
 * Sends the request of a data source and returns the response. If the stored routes lack its address, nothing is sent
 * and the result is undefined.
 */
export async function getFromDataSource(dataSource: DataSource, query: Query): Promise<unknown> {
  const request = dataSourceRequest(dataSource, query);
  return request && (await httpClient.get(request.url, request.options)).data;
}

/**
 * The address and options of a data source's request. Undefined if the stored routes lack the address, or if `path`
 * lacks a value for it.
 */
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
