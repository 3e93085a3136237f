import type { Source } from '../../demo/configuration/rows';

/** The lists of the back end that rows show. */

export const medialist = (id: string, size = 50): Source => ({ group: 'Mixed', method: 'medialist', id, size });

export const onNow: Source = { group: 'Tv', method: 'nowandnext', size: 60 };

export const favouriteList = (favoriteType: string): Source => ({
  group: 'Mixed',
  method: 'favourites_stripe',
  query: { favoriteType },
  size: 60,
});

/** Names no search term: a filter of that name would take the place of what was typed. */
export const searchList = (contentType?: string): Source => ({
  group: 'Mixed',
  method: 'search',
  query: contentType ? { contentType } : {},
  size: 60,
});

/** What was sent on a day, written as ":today" or ":today-1d". */
export const catchupOf = (day: string): Source => ({
  group: 'Tv',
  method: 'catchupxdaysago',
  query: { air_time_start: day },
  size: 100,
});
