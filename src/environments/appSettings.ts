/**
 * The settings for the client's behaviour, for guests and signed-in users in production and staging. Times are in
 * milliseconds. Many settings are used nowhere: they are only part of the stored record, as the service once sent them.
 */
import { demoKey } from './demoBackEnd';
import type { AppSettings, EpgSettings, PlayerSettings } from './types';

const marked = { background: '#FD6100', color: '#ffffff' };

const locale_settings = {
  currency: 'EUR',
  currency_sign: '€',
  decimal_seperator: ',',
  number_seperator: '.',
  date_format: 'dd.MM.YYYY',
  time_format: 'HH:mm',
};

const content_markers = {
  _DEFAULT: marked,
  CONTENT_MARKER_NOW: marked,
  CONTENT_MARKER_NOW_PLAYING: marked,
  CONTENT_MARKER_LIVE: marked,
  CONTENT_MARKER_NEXT: marked,
  CONTENT_MARKER_PAST: marked,
  CONTENT_MARKER_RENTED: {},
  CONTENT_MARKER_PURCHASED: {},
  CONTENT_MARKER_NOT_SUBSCRIBED: {},
  CONTENT_MARKER_NEW: {},
  CONTENT_MARKER_FREE: {},
  CONTENT_MARKER_NEW_EPISODES: {},
};

const playerSettings: PlayerSettings = {
  skip_forward_interval: 60_000,
  skip_back_interval: 30_000,
  hide_controls_after: 3,
  binge_watching_threshold: 20_000,
  bookmark_threshold: 95,
  start_over_show_timeout: 10_000,
  start_over_pre_padding_time: 150_000,
  start_over_post_padding_time: 210_000,
  single_press_jump_factor_percentage: 2,
  maximum_seeking_speed: 30_000,
  minimum_seeking_speed: 1_000,
  maximum_seeking_speed_rewind: 10_000,
  jump_to_live_show_timeout: 40_000,
  snack_bar_timeout: 2_000,
  snack_bar_digits_limit: 4,
};

/** The guide shows seven days back and seven days ahead. */
const epgSettings: EpgSettings = {
  past_visibility: 604_800_000,
  future_visibility: 604_800_000,
  guide_timeout_seconds: 15_000,
};
const epgChunks = { chunk_size: 15, chunk_load_randomizer: 120_000, chunk_time_length: 21_600_000 };

const authentication = { retry_timeout: 900_000, polling_interval: 15_000 };

const loadingPage = { loading_page_minimum_display_time: 1_500 };

const shared = {
  channel_zapper_settings: { channel_zapper_timeout_seconds: 5_000 },
  countries: [
    { code: 'no', label: 'COUNTRY_NORWAY', languageCode: 'no' },
    { code: 'dk', label: 'COUNTRY_DENMARK', languageCode: 'da' },
    { code: 'se', label: 'COUNTRY_SWEDEN', languageCode: 'sv' },
    { code: 'fi', label: 'COUNTRY_FINLAND', languageCode: 'fi' },
  ],
  pin_settings: { allowed_wrong_attempts: null, wrong_attempts_lock_duration: null },
  age_mapping: {},
  tracking: [
    { service_name: 'google_analytics', key: process.env.EXPO_PUBLIC_GOOGLE_ANALYTICS_KEY || '' },
    { service_name: 'mixpanel', key: process.env.EXPO_PUBLIC_TRACKING_MIXPANEL_KEY || '' },
  ],
};

const production = {
  locale_settings,
  content_markers,
  epg_settings: { ...epgSettings, prime_time: 75_600_000, ...epgChunks },
  search_settings: { key_threshold: 3, trigger_timeout: 1_000 },
  miscellanious: {
    max_items_collection: 30,
    gallery_auto_scroll: 10_000,
    detail_page_small_image_threshold: 768,
    ...loadingPage,
    static_splash_screen_show_time: 1_000,
  },
  ...shared,
};

export const productionGuest: AppSettings = {
  ...production,
  player_settings: {
    ...playerSettings,
    vod_playback_default_subtitle_handling: false,
    vod_playback_url_rewrite: true,
  },
  authentication: {
    ...authentication,
    guest_entitlement_tag: [
      { language: 'no', value: process.env.EXPO_PUBLIC_PROD_GUEST_TAG_NO || demoKey('guest-no') },
      { language: 'se', value: process.env.EXPO_PUBLIC_PROD_GUEST_TAG_SE || demoKey('guest-se') },
      { language: 'dk', value: process.env.EXPO_PUBLIC_PROD_GUEST_TAG_DK || demoKey('guest-dk') },
      { language: 'fi', value: process.env.EXPO_PUBLIC_PROD_GUEST_TAG_FI || demoKey('guest-fi') },
    ],
  },
};

export const productionSignedIn: AppSettings = {
  ...production,
  player_settings: {
    ...playerSettings,
    vod_playback_default_subtitle_handling: false,
    vod_playback_url_rewrite: false,
  },
  authentication,
};

/**
 * The ids of the channels with the numbers 1 to 52. Each id is the same as the number, except that number 47 has the id
 * 14.
 */
const demoLineup = Array.from({ length: 52 }, (_, index) => String(index === 46 ? 14 : index + 1));
const lineup: string[] = process.env.EXPO_PUBLIC_STAGE_CHANNEL_LINEUP?.split(',') ?? demoLineup;

const staging = {
  template: { movie_detail: 'A', series_detail: 'B', program_detail: 'A', mini_epg: 'A', channel_logo_set: '' },
  player_config: { skip_back_interval: 10, skip_forward_interval: 30 },
  locale_settings,
  play_apps: { featured: [], store: [] },
  segment_id: process.env.EXPO_PUBLIC_STAGE_SEGMENT_ID || '00000000',
  content_markers,
  channel_lineup: {
    default: {
      channels: lineup.map((channel_id, index) => ({ channel_id, channel_no: String(index + 1), weight: 0 })),
    },
  },
  style_settings: { font_style: 'tavorin', content_marker_style: 'tavorin', button_style: 'tavorin' },
  search_threshold: 3,
  prime_time: { default: '', PST: '' },
  genres: ['__empty'],
  ...shared,
};

const stagingMiscellanious = {
  max_items_collection: null,
  gallery_auto_scroll: null,
  detail_page_small_image_threshold: null,
  ...loadingPage,
};

const stagingGuestTag = process.env.EXPO_PUBLIC_STAGE_GUEST_TAG || demoKey('guest-stage');

export const stagingGuest: AppSettings = {
  ...staging,
  player_settings: {
    ...playerSettings,
    skip_forward_interval: 30_000,
    skip_back_interval: 10_000,
    binge_watching_threshold: null,
    bookmark_threshold: null,
  },
  epg_settings: epgSettings,
  search_settings: { key_threshold: null, trigger_timeout: null },
  miscellanious: stagingMiscellanious,
  authentication: {
    ...authentication,
    guest_entitlement_tag: [
      { language: 'no', value: stagingGuestTag },
      { language: 'dk', value: stagingGuestTag },
    ],
  },
  forced_update: { minimum_version_ios: '2.3.5', minimum_version_android: '3.5.4' },
};

export const stagingSignedIn: AppSettings = {
  ...staging,
  player_settings: {
    ...playerSettings,
    binge_watching_threshold: 10_000,
    bookmark_threshold: null,
    vod_playback_default_subtitle_handling: false,
    vod_playback_url_rewrite: true,
  },
  epg_settings: { ...epgSettings, ...epgChunks },
  search_settings: { key_threshold: 3, trigger_timeout: 1_000 },
  miscellanious: { ...stagingMiscellanious, static_splash_screen_show_time: 1_000 },
  authentication,
};
