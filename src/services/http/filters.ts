import type { Profile } from 'src/services/profiles/profileTypes';
import type { QueryValue } from './types';

/**
 * Whether a filter is sent as a parameter. The filter `id[…]` is not sent, because the id is already part of the path.
 * There is one exception: an id that contains anything but letters, digits and underscores is sent as well.
 */
export const filterOutId = (filter: string) => !/^id\[\w+\]/.test(filter);

/** The filters for the profile's age limit. The back end then leaves out content above it. */
export function getParentalProps(profile?: Pick<Profile, 'parentalLevel' | 'kids'> | null): string[] {
  const level = profile?.parentalLevel;
  if (level === undefined || level === null || level <= -1) return [];
  return [`parentalLevel[${level}]`, `kids[${!!profile?.kids}]`];
}

/**
 * The query of a data source's request. Every filter becomes a parameter. The request's own parameters replace filters
 * of the same name. `fillIn` replaces placeholders such as ":streamType".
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
