import type { Source } from '../../demo/configuration/rows';

/** The back end's lists that rows can show. */

export const medialist = (id: string, size = 50): Source => ({ group: 'Mixed', method: 'medialist', id, size });

export const onNow: Source = { group: 'Tv', method: 'nowandnext', size: 60 };

export const favouriteList = (favoriteType: string): Source => ({
  group: 'Mixed',
  method: 'favourites_stripe',
  query: { favoriteType },
  size: 60,
});

/** The query must not contain a search term, because it would replace the text that the user has typed. */
export const searchList = (contentType?: string): Source => ({
  group: 'Mixed',
  method: 'search',
  query: contentType ? { contentType } : {},
  size: 60,
});

/**
 * The programmes that a channel has already shown on one day. `day` is ":today", ":today-1d" for yesterday, and so on.
 */
export const catchupOf = (day: string): Source => ({
  group: 'Tv',
  method: 'catchupxdaysago',
  query: { air_time_start: day },
  size: 100,
});
