/** Route keys from which the code recognises the kind of list that a data source loads. */
export const DATASOURCE_REQUEST_METHODS_3 = {
  CHANNELS: 'allchannels',
  MEDIALIST: 'medialist',
  CATCHUP_CHANNELS: 'channelswithcatchup',
  NOW_NEXT: 'nowandnext',
  CATCHUP_LIST: 'catchupxdaysago',
  SEARCH_RESULTS: 'search',
  CONTINUE_WATCHING: 'continue_watching',
  FAVORITES_STRIPES: 'favourites_stripe',
  PURCHASED_STRIPE: 'purchases_stripe',
  RELATED_CONTENT: 'related_content',
} as const;

/** Older names for the same lists. Some configurations still use them. */
export const DATASOURCE_REQUEST_METHODS_2 = {
  CHANNELS: 'tv_channel_index',
  NOW_NEXT: 'tv_program_now_next',
} as const;
