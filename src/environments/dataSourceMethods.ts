/** Route keys by which code knows what kind of list a data source asks for. */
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

/** The older names of the same lists, which configurations still use. */
export const DATASOURCE_REQUEST_METHODS_2 = {
  CHANNELS: 'tv_channel_index',
  NOW_NEXT: 'tv_program_now_next',
} as const;
