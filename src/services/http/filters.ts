import type { Profile } from 'src/services/profiles/profileTypes';
import type { QueryValue } from './types';

/** False for a plain `id[…]` filter, which travels in the path. An id with other characters travels in both places. */
export const filterOutId = (filter: string) => !/^id\[\w+\]/.test(filter);

/** The filters that keep content above the viewer's age limit away. */
export function getParentalProps(profile?: Pick<Profile, 'parentalLevel' | 'kids'> | null): string[] {
  const level = profile?.parentalLevel;
  if (level === undefined || level === null || level <= -1) return [];
  return [`parentalLevel[${level}]`, `kids[${!!profile?.kids}]`];
}

/**
 * The query of a data source's request: one parameter a filter, then the request's own parameters, which win over
 * filters of the same name. `fillIn` replaces placeholders such as ":streamType".
 */
export function buildQuery(
  filters: readonly string[],
  fixedParameters: Record<string, QueryValue>,
  fillIn: (key: string, value: string) => QueryValue = (_key, value) => value,
): Record<string, QueryValue> {
  const query = new Map<string, QueryValue>();
  for (const filter of filters.filter(filterOutId)) {
    const [key = '', value = ''] = filter.replace(']', '').split('[');
    query.set(key, fillIn(key, value));
  }
  for (const [key, value] of Object.entries(fixedParameters)) query.set(key, value);
  return Object.fromEntries(query);
}
