import type { SettingsMenuActionType } from './settingsMenuActionType';

/** The absolute address of each route, with its placeholders. The keys are the route's group and its name. */
export type RouteTable = Readonly<Record<string, Readonly<Record<string, string>>>>;

/** The settings with which the client reaches the back end. Times are in milliseconds. */
export interface ApiConfig {
  /**
   * The name of the current configuration. After a load, it is the group's name with the time of the last update in
   * parentheses.
   */
  config_id: string;
  style_settings?: Readonly<Record<string, string>>;
  timeout_limit: number | null;
  update_interval: number;
  update_interval_randomizer: number;
  slowlog_limit: number | null;
  page_size: number;
  web_url: string;
  routes: RouteTable;
}

export interface PlayerSettings {
  /** The client doesn't read this interval and the next one: its skip buttons use those of `PlayerSkipSettings`. */
  skip_forward_interval?: number;
  skip_back_interval?: number;
  /** In seconds, unlike the other times in this record. */
  hide_controls_after?: number;
  binge_watching_threshold?: number | null;
  bookmark_threshold?: number | null;
  start_over_show_timeout?: number;
  start_over_pre_padding_time?: number;
  start_over_post_padding_time?: number;
  single_press_jump_factor_percentage?: number;
  maximum_seeking_speed?: number;
  minimum_seeking_speed?: number;
  maximum_seeking_speed_rewind?: number;
  jump_to_live_show_timeout?: number;
  snack_bar_timeout?: number;
  snack_bar_digits_limit?: number;
  vod_playback_default_subtitle_handling?: boolean;
  vod_playback_url_rewrite?: boolean;
}

/** The player's skip buttons, in seconds. */
export interface PlayerSkipSettings {
  skip_back_interval?: number;
  skip_forward_interval?: number;
}

export interface EpgSettings {
  past_visibility: number;
  future_visibility: number;
  guide_timeout_seconds: number;
  prime_time?: number;
  chunk_size?: number;
  chunk_load_randomizer?: number;
  chunk_time_length?: number;
}

interface SearchSettings {
  key_threshold?: number | null;
  trigger_timeout?: number | null;
}

export interface GuestEntitlementTag {
  /** A country code, in spite of the field's name. */
  language: string;
  value: string;
}

interface RegistrationCountry {
  code: string;
  label: string;
  languageCode: string;
}

export interface SettingsMenuItem {
  id: string;
  title: string;
  hint?: string;
  action: {
    type: SettingsMenuActionType;
    url?: string;
    subpages?: SettingsMenuItem[];
  };
}

/**
 * The settings for the client's behaviour. Of the fields with the type `unknown`, the client only reads
 * `forced_update`. The others are only part of the stored record.
 */
export interface AppSettings {
  player_settings?: PlayerSettings;
  player_config?: PlayerSkipSettings;
  epg_settings?: EpgSettings;
  search_settings?: SearchSettings;
  authentication?: {
    retry_timeout: number;
    polling_interval: number;
    guest_entitlement_tag?: readonly GuestEntitlementTag[];
  };
  countries?: readonly RegistrationCountry[];
  miscellanious?: Readonly<Record<string, unknown>>;
  /**
   * True if the remote configuration requires an update. The built-in settings for guests in staging have an object
   * here, which has no effect.
   */
  forced_update?: unknown;
  locale_settings?: unknown;
  content_markers?: unknown;
  channel_zapper_settings?: unknown;
  pin_settings?: unknown;
  age_mapping?: unknown;
  tracking?: unknown;
  template?: unknown;
  play_apps?: unknown;
  segment_id?: unknown;
  channel_lineup?: unknown;
  style_settings?: unknown;
  search_threshold?: unknown;
  prime_time?: unknown;
  genres?: unknown;
  /** This and the following settings come from the remote configuration. */
  customer_service?: { customer_service: SettingsMenuItem[] };
  minimum_version?: string;
  errorCodeUrl?: string;
  thirdPartyActivationUrl?: string;
}

/** Service addresses and analytics keys of one environment. */
export interface EnvConfiguration {
  SSO_URL: string;
  SSO_REGISTER_URL: string;
  BASE_URL: string;
  IS_SENTRY_ON: boolean;
  SWRVE_APP_ID: number;
  SWRVE_API_KEY: string;
  MIXPANEL_KEY: string;
  ENV: string;
  NPAW_ENV: string;
  CONVIVA_API_KEY: string;
  CONVIVA_GATEWAY_URL?: string;
  APP_MODE: string;
  NEW_RELIC_IOS_TOKEN: string;
  NEW_RELIC_ANDROID_TOKEN: string;
  NIELSEN_ANDROID_SE_KEY: string;
  NIELSEN_IOS_SE_KEY: string;
  NIELSEN_ANDROID_DK_KEY: string;
  NIELSEN_IOS_DK_KEY: string;
  CC_URL: string;
  CC_CONFIG_PATH: string;
  CC_IOS_API_KEY: string;
  CC_ANDROID_API_KEY: string;
}

export type FeatureControl = Readonly<Record<FeatureSwitch, boolean>>;

type FeatureSwitch =
  | 'search'
  | 'show_download_button'
  | 'show_add_to_world_button'
  | 'pvr'
  | 'mini_epg'
  | 'multi_profile'
  | 'guest_mode_show_login'
  | 'guest_mode'
  | 'credential_login'
  | 'landing_page'
  | 'dev_mode'
  | 'watchlist'
  | 'google_cast'
  | 'show_register_button'
  | 'ipad_pip'
  | 'show_login_screen'
  | 'maintenance'
  | 'sidebar_navigation'
  | 'coverage_report_view';
