import type { DataSource } from 'src/config/types';
import { fillPath } from './fillPath';
import { getSession } from './session';

/** The value of the first `id[…]` filter, which replaces ":id" in the route. */
function idOf(filters: readonly string[] = []): string | undefined {
  const idFilter = filters.find((filter) => /^id\[.+\]/s.test(filter));
  return idFilter?.slice('id['.length, -1);
}

/** The address of a data source, or undefined if the stored routes have none for it. */
export function getRequestUrl(dataSource: DataSource): string | undefined {
  const template = getSession().getRoutes()?.[dataSource.Service ?? '']?.[dataSource.request?.method ?? ''];
  if (!template) return undefined;
  const id = idOf(dataSource.params?.filter);
  if (id === undefined) return template;
  return fillPath(template, { id });
}
