/** The names of the timings: what users wait for. */
export const EventName = {
  APP_STARTUP: 'App startup',
  PLAY: 'Play',
  SEEK_TO: 'Seek to',
  STARTOVER: 'Startover',
  SHOW_HOMESCREEN: 'Show home screen',
  SHOW_FULL_EPG: 'Show Full EPG',
  SHOW_MINI_EPG: 'Show Mini EPG',
  SHOW_SEARCH_MOVIE: 'Show search movies',
  SHOW_SEARCH_SERIES: 'Show search series',
  SHOW_DETAIL_PAGE: 'Show detail page',
  PROFILE_SWITCH: 'Profile switch',
} as const;
/**
 * The union of the values above, such as 'Play', not of the property names. `as const` keeps the
 * values literal; without it, this type would be plain `string` and accept any text. A running
 * timing is found by this value, so two entries with the same value would share one timing.
 */
export type EventName = (typeof EventName)[keyof typeof EventName];

/** The keys under which timings are reported. A timing without a key is only written to the log. */
export const NewRelicKPIKeys = {
  APP_STARTUP_COLDSTART_LOGGED_IN: 'appStartColdLoggedInSingleProfile',
  APP_STARTUP_COLDSTART_LOGGED_OUT: 'appStartColdNotLoggedInSingleProfile',
  APP_STARTUP_COLDSTART_MULTI_PROFILE: 'appStartColdLoggedInMultiProfile',
  APP_STARTUP_WARM_START: 'appStartWarm',
  PLAY_LIVE_OTT_CHANNEL_START: 'playLiveOttChannelStart',
  PLAY_LIVE_OTT_CHANNEL_ZAP: 'playLiveOttChannelZap',
  PLAY_LIVE_OTT_FROM_DETAIL_PAGE: 'playLiveOttChannelStartFromDetailPage',
  PLAY_CATCHUP_FROM_DETAIL_PAGE: 'playCatchupFromDetailPage',
  PLAY_VOD_FROM_DETAIL_PAGE: 'playVodFromDetailPage',
  PLAY_VOD_SEEK_TO: 'playVodSeekTo',
  PLAY_VOD_STARTOVER: 'playVodStartover',
  SHOW_HOMESCREEN_GUEST: 'showHomeScreenGuest',
  SHOW_HOMESCREEN_LOGGED_IN: 'showHomeScreenLoggedIn',
  SHOW_FULL_EPG: 'showFullEpg',
  SHOW_MINI_EPG: 'showMiniEpg',
  SHOW_SEARCH_MOVIES: 'showSearchResultsMovies',
  SHOW_SEARCH_SERIES: 'showSearchResultsSeries',
  SHOW_VOD_DETAIL_PAGE: 'showVodMovieDetailPage',
  SHOW_SERIES_DETAIL_PAGE: 'showVodSeriesDetailPage',
  SHW_LIVE_MOVIE_DETAIL_PAGE: 'showLiveMovieDetailPage',
  SHOW_LIVE_SERIES_DETAIL_PAGE: 'showLiveSeriesDetailPage',
  PROFILE_SWITCH: 'switchProfile',
} as const;
/**
 * Built in the same way, from the values that are sent as the KPI's name. Renaming a property
 * changes nothing in the reports, but changing its value does: `APP_STARTUP_WARM_START` is
 * reported as 'appStartWarm'.
 */
export type NewRelicKPIKeys = (typeof NewRelicKPIKeys)[keyof typeof NewRelicKPIKeys];
