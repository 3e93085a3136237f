import type { ContentMetadata } from 'src/services/content/types';
import type { createdAttributes, updatedAttributes } from 'src/services/profiles/profileEvents';
import type { ACTIVATION_TYPE, PROFILE_TYPE } from 'src/services/profiles/profileTypes';
import type {
  MovieViewedAttributes,
  PlaybackAttributes,
  PurchaseAttributes,
  SelectionAttributes,
  SeriesViewedAttributes,
} from './eventAttributes';
import type { TrackingEvent } from './types';

const allowedEvents: string[] = [];
/** The events that screens may send to the tracking systems. */
export const ALLOWED_TRACKING_EVENTS: readonly string[] = allowedEvents;

/** Declares an event that screens may send, and the attributes that they send with it. */
function allowed<Attributes = NoAttributes>(name: string) {
  allowedEvents.push(name);
  return name as TrackingEvent<Attributes>;
}
type NoAttributes = Record<string, never>;

/** An event of the player. */
export type PlaybackEvent = TrackingEvent<PlaybackAttributes>;

// Session and account
export const SWRVE_APP_OPEN = allowed('App Open');
export const SWRVE_LOG_IN = allowed<{ type: 'Apple SSO' | 'VQ'; apple_sso_state: '' }>('Log In');
export const SWRVE_GUEST_LOG_IN = allowed('Guest Log In');
/** The duration is in seconds. */
export const SWRVE_SESSION_END = allowed<{ duration?: number }>('Session End');
export const SWRVE_PAGE_VIEW = allowed<{ page_name: string | undefined }>('Page View');
export const SWRVE_PRIVACY_SET = allowed<{ preference_name: string | undefined; status: 'True' | 'False' }>(
  'Privacy Preference Set',
);

// Playback
export const SWRVE_LIVE_TV_VIEWED = allowed<{
  channel_id: number;
  channel_name: string | undefined;
  content_provider: string | undefined;
  local_hour: number;
  program_id: string | undefined;
  program_name: string | undefined;
  stream_origin: string;
}>('Live-TV Viewed');
export const SWRVE_SERIES_VIEWED = allowed<SeriesViewedAttributes>('Series Viewed');
export const SWRVE_MOVIE_VIEWED = allowed<MovieViewedAttributes>('Movie Viewed');
export const SWRVE_VIDEO_SELECTED = allowed<SelectionAttributes>('Video Selected');
export const SWRVE_VIDEO_PLAYED = allowed<PlaybackAttributes>('Video Played');
/**
 * The event for a video that fails to play. Its name is "Video Played", too, because dashboards recognise failures by
 * the attributes. Nothing in the client uses this constant.
 */
export const SWRVE_VIDEO_PLAYED_FAILED = SWRVE_VIDEO_PLAYED;
export const SWRVE_VIDEO_PAUSED = allowed<PlaybackAttributes>('Video Paused');
export const SWRVE_VIDEO_RESUMED = allowed<PlaybackAttributes>('Video Resumed');
export const SWRVE_VIDEO_END = allowed<PlaybackAttributes>('Video End');
export const SWRVE_SCREENCAST_USED = allowed<{
  screencast_method: 'AirPlay' | 'Chromecast';
  series_name: string | undefined;
  video_name: string | undefined;
  local_hour: number;
  content_type: string;
  asset_id: string | undefined;
}>('Screencast Used');
export const SWRVE_PIP_ACTION = allowed<{ 'Pip Action': 'open' | 'close' }>('Picture In Picture');

// For the audience measurement only
export const SWRVE_VIDEO_LOAD = 'Video Load' as PlaybackEvent;
export const AD_BREAK = 'Ad Break' as PlaybackEvent;
export const END_AD_BREAK = 'End Ad Break' as PlaybackEvent;

// Discovery
export const SWRVE_SEARCH = allowed<{ searched_from: string; keyword_searched: string; triggered_by: string }>(
  'Search',
);
export const SWRVE_SEARCH_RESULTS = allowed<{
  keyword_searched: string;
  number_of_results: string;
  content_type: string;
}>('Search Results');
export const SWRVE_EXTERNAL_URL_TRIGGERED = allowed<{ url_string: string; link_type: string | undefined }>(
  'External URL Triggered',
);
export const SWRVE_EDITORIAL_SELECTED = allowed<{
  title: string | undefined;
  action_name: string | undefined;
  action_type: string | undefined;
  screen_selected_from: string;
  section_selected_from: string;
  action_url?: string;
  action_page_name?: string;
  action_application?: string;
}>('Editorial Selected');
export const SWRVE_EXTERNAL_APP_OPENED = allowed<{
  access_point: string;
  access_point_code: number;
  external_application_id: string;
}>('External App Opened');

type FavoriteAttributes = {
  asset_id: string | undefined;
  content_provider: string;
  content_type: string;
  genre_of_video: ContentMetadata['genres'];
  name: string | undefined;
};
export const SWRVE_ADDED_TO_FAVORITES = allowed<
  FavoriteAttributes & {
    section_title_added_from: string;
    screen_selected_from: string | undefined;
    section_selected_from: string;
  }
>('Added to Favorites');
export const SWRVE_REMOVED_FROM_FAVORITES = allowed<FavoriteAttributes>('Removed From Favorites');

// Purchases
export const SWRVE_BUY_NOW_SELECTED = allowed<PurchaseAttributes>('Buy Now Selected');
export const SWRVE_BUY_SUCCESSFUL = allowed<PurchaseAttributes>('Buy Successful');
export const SWRVE_BUY_UNSUCCESSFUL = allowed<PurchaseAttributes>('Buy Unsuccessful');
export const SWRVE_RENT_NOW_SELECTED = allowed<PurchaseAttributes>('Rent Now Selected');
export const SWRVE_RENT_SUCCESSFUL = allowed<PurchaseAttributes>('Rent Successful');
export const SWRVE_RENT_UNSUCCESSFUL = allowed<PurchaseAttributes>('Rent Unsuccessful');

// Profiles
export const SWRVE_PROFILE_CREATED = allowed<ReturnType<typeof createdAttributes>>('Profile Created');
export const SWRVE_PROFILE_UPDATED = allowed<ReturnType<typeof updatedAttributes>>('Profile Updated');
export const SWRVE_PROFILE_DELETED = allowed<{
  profile_id: string;
  profile_type: PROFILE_TYPE;
  active_profile: boolean;
}>('Profile Deleted');
export const SWRVE_PROFILE_ACTIVATED = allowed<{
  profile_id: string;
  profile_type: PROFILE_TYPE;
  activation_type: ACTIVATION_TYPE;
}>('Profile Activated');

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
