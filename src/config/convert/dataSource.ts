import type { CCQCcDynamicSource, CCQCcItem, CCQCcSourceParameters } from 'src/config/libraryAliases';
import type { DataSource } from 'src/config/types';

/** Returns filters of the form `key[value]`. The value of a parameter named "filter" already has this form. */
const getFilters = (parameters: readonly CCQCcSourceParameters[] | null | undefined): string[] =>
  (parameters ?? []).map(({ key, value }) => (key === 'filter' ? value : `${key}[${value}]`));

/**
 * Converts a source of the configuration. Without a source, the result is an empty data source, which loads nothing.
 */
export function convertDataSource(source?: CCQCcDynamicSource | null, size?: number | null): DataSource {
  const idParameters = source?.pathParameters?.filter(({ key }) => key === 'id');
  return {
    Service: source?.subService ?? undefined,
    request: { method: source?.method ?? '', baseUrl: source?.baseUrl ?? undefined },
    params: {
      filter: [...getFilters(source?.queryParameters), ...getFilters(idParameters)],
      sort: source?.sort ?? undefined,
      size: size ?? undefined,
    },
  };
}

export const getItemDataSource = (item?: CCQCcItem): DataSource =>
  convertDataSource(item?.dynamicSource, item?.maxNumberOfElements);
