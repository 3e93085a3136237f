// Session and account
export const SWRVE_APP_OPEN = 'App Open';
export const SWRVE_LOG_IN = 'Log In';
export const SWRVE_GUEST_LOG_IN = 'Guest Log In';
export const SWRVE_SESSION_END = 'Session End';
export const SWRVE_PAGE_VIEW = 'Page View';
export const SWRVE_PRIVACY_SET = 'Privacy Preference Set';

// Playback
export const SWRVE_LIVE_TV_VIEWED = 'Live-TV Viewed';
export const SWRVE_SERIES_VIEWED = 'Series Viewed';
export const SWRVE_MOVIE_VIEWED = 'Movie Viewed';
export const SWRVE_VIDEO_SELECTED = 'Video Selected';
export const SWRVE_VIDEO_PLAYED = 'Video Played';
/**
 * The event for a video that fails to play. Its name is "Video Played", too, because dashboards recognise failures by
 * the attributes. Nothing in the client uses this constant.
 */
export const SWRVE_VIDEO_PLAYED_FAILED = 'Video Played';
export const SWRVE_VIDEO_PAUSED = 'Video Paused';
export const SWRVE_VIDEO_RESUMED = 'Video Resumed';
export const SWRVE_VIDEO_END = 'Video End';
export const SWRVE_SCREENCAST_USED = 'Screencast Used';
export const SWRVE_PIP_ACTION = 'Picture In Picture';

// For the audience measurement only
export const SWRVE_VIDEO_LOAD = 'Video Load';
export const AD_BREAK = 'Ad Break';
export const END_AD_BREAK = 'End Ad Break';

// Discovery
export const SWRVE_SEARCH = 'Search';
export const SWRVE_SEARCH_RESULTS = 'Search Results';
export const SWRVE_EXTERNAL_URL_TRIGGERED = 'External URL Triggered';
export const SWRVE_EDITORIAL_SELECTED = 'Editorial Selected';
export const SWRVE_EXTERNAL_APP_OPENED = 'External App Opened';
export const SWRVE_ADDED_TO_FAVORITES = 'Added to Favorites';
export const SWRVE_REMOVED_FROM_FAVORITES = 'Removed From Favorites';

// Purchases
export const SWRVE_BUY_NOW_SELECTED = 'Buy Now Selected';
export const SWRVE_BUY_SUCCESSFUL = 'Buy Successful';
export const SWRVE_BUY_UNSUCCESSFUL = 'Buy Unsuccessful';
export const SWRVE_RENT_NOW_SELECTED = 'Rent Now Selected';
export const SWRVE_RENT_SUCCESSFUL = 'Rent Successful';
export const SWRVE_RENT_UNSUCCESSFUL = 'Rent Unsuccessful';

// Profiles
export const SWRVE_PROFILE_CREATED = 'Profile Created';
export const SWRVE_PROFILE_UPDATED = 'Profile Updated';
export const SWRVE_PROFILE_DELETED = 'Profile Deleted';
export const SWRVE_PROFILE_ACTIVATED = 'Profile Activated';

/** The events that screens may send to the tracking systems. */
export const ALLOWED_TRACKING_EVENTS: readonly string[] = [
  SWRVE_APP_OPEN,
  SWRVE_LOG_IN,
  SWRVE_SESSION_END,
  SWRVE_LIVE_TV_VIEWED,
  SWRVE_SERIES_VIEWED,
  SWRVE_MOVIE_VIEWED,
  SWRVE_VIDEO_PLAYED,
  SWRVE_VIDEO_END,
  SWRVE_VIDEO_PAUSED,
  SWRVE_VIDEO_RESUMED,
  SWRVE_PAGE_VIEW,
  SWRVE_GUEST_LOG_IN,
  SWRVE_PRIVACY_SET,
  SWRVE_SEARCH,
  SWRVE_SEARCH_RESULTS,
  SWRVE_EXTERNAL_URL_TRIGGERED,
  SWRVE_VIDEO_SELECTED,
  SWRVE_EDITORIAL_SELECTED,
  SWRVE_ADDED_TO_FAVORITES,
  SWRVE_REMOVED_FROM_FAVORITES,
  SWRVE_RENT_NOW_SELECTED,
  SWRVE_RENT_SUCCESSFUL,
  SWRVE_RENT_UNSUCCESSFUL,
  SWRVE_BUY_NOW_SELECTED,
  SWRVE_BUY_SUCCESSFUL,
  SWRVE_BUY_UNSUCCESSFUL,
  SWRVE_SCREENCAST_USED,
  SWRVE_EXTERNAL_APP_OPENED,
  SWRVE_PROFILE_DELETED,
  SWRVE_PROFILE_CREATED,
  SWRVE_PROFILE_ACTIVATED,
  SWRVE_PROFILE_UPDATED,
  SWRVE_PIP_ACTION,
];

/** The player's mini guide, as the origin of playback and as the name of a page. */
export const SWRVE_PLAYED_FROM_MINI_EPG = 'MINI_EPG';
/** The item type in the deeplink of a live channel. */
export const SWRVE_LIVE_TYPE = 'live';

/** The `type` of a channel in a row of items. Nothing in the client uses this constant. */
export const SWRVE_TV_CHANNEL_TYPE = 'tv_channel';
export const SRVE_PIP_PARAM = 'PiP Action';

export const SWRVE_PAGES = { PLAYER: 'PLAYER' } as const;

export const PURCHASE_RENT_FAILURE_RESPONSE = {
  invalid_credentials: 'Invalid username/password',
  bad_request: 'Bad request',
  product_cant_be_purchased: "Product can't be purchased",
  purchase_aborted: 'Purchase aborted',
} as const;

/** The places from which another app can be opened. */
export const EXTERNAL_APP_MAPPING = {
  HOME_SCREEN: { message: 'Home Screen', code: 0 },
} as const;

/** The names of the rows of search results in analytics. The keys are the rows' titles. */
export const SWRVE_SEARCH_STRIPE_VALUES_MAP = {
  SCREEN_SEARCH_STRIPE_CHANNELS: 'CHANNEL',
  SCREEN_SEARCH_STRIPE_MOVIES: 'MOVIE',
  SCREEN_SEARCH_STRIPE_SERIES: 'SERIES',
  SCREEN_SEARCH_STRIPE_ALL: 'ALL',
} as const;
