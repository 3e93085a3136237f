import { VIDEO_QUALITIES } from 'src/services/locale/videoQualities';
import type { DictionaryLanguage } from 'src/translations/dictionaries';

const appLanguageNames: Readonly<Record<string, string>> = {
  en: 'english',
  no: 'norwegian',
  sv: 'swedish',
  da: 'danish',
  fi: 'finnish',
} satisfies Record<DictionaryLanguage, string>;

function testIdByQuality(qualityId: string): string {
  const quality = VIDEO_QUALITIES.find(({ id }) => id === String(qualityId));
  return quality ? `settings_page_${quality.title}` : '';
}

function testIdByLanguage(languageId: string): string {
  return Object.hasOwn(appLanguageNames, languageId)
    ? `settings_page_${appLanguageNames[languageId]}_app_language`
    : '';
}

/**
 * The identifiers by which UI automation finds elements. Its scripts depend on every letter. If an identifier ends with
 * an underscore, the element appends its own part.
 */
export const APPIUM_KEYS = {
  WELCOME: {
    APP_LOGO: 'welcome_screen_logo',
    HEADER: 'welcome_screen_header',
    SUB_HEADER: 'welcome_screen_sub_header',
    LOGIN_BUTTON: 'welcome_screen_login_button',
    GUEST_BUTTON: 'welcome_screen_guest_button',
  },
  LOADING: {
    LOGO: 'loading_screen_logo',
    SPINNER: 'loading_screen_spinner',
    TEXT: 'loading_screen_text',
  },
  TOP_MENU: {
    CAST: 'header_cast',
    SEARCH: 'header_search_menu_icon',
    ACCOUNT: 'header_account_menu_icon',
    LOGO: 'header_logo',
  },
  BOTTOM_BAR: {
    FOOTER: 'footer_',
    HOME: 'footer_home_menu',
    ARCHIVE: 'footer_archive_menu',
  },
  DETAIL: {
    LOGO: 'dp_channel_logo',
    TITLE: 'dp_title',
    PARENTAL: 'dp_parental_rating_',
    METADATA: 'dp_metadata',
    DESCRIPTION: 'dp_description',
    WATCH_BUTTON: 'dp_watch_button',
    WATCH_TRAILER_BUTTON: 'dp_watch_trailer_button',
    WATCH_ON_3RD_PARTY_APP: 'dp_watch_on_3rd_party_app_',
    LOGIN_BUTTON: 'dp_login_button',
    BUY_BUTTON: 'dp_buy_button',
    RENT_BUTTON: 'dp_rent_button',
    SEASON_TAB: 'dp_season_tab',
    SEASON_BUTTON: 'dp_season_button_',
    EPISODE_STRIPE: 'dp_ep_stripe_asset_id_',
    CLOSE_BUTTON: 'close_button',
    MARKER: 'dp_marker_',
    ADD_TO_FAVORITE_BUTTON: 'dp_add_to_favorite_button',
    REMOVE_FROM_FAVORITE_BUTTON: 'dp_remove_from_favorite_button',
    CHANNEL_ID: 'dp_channel_id_',
  },
  SEARCH: {
    SEARCH_ICON: 'search_screen_search_icon',
    SEARCH_INPUT: 'search_screen_search_input',
    SEARCH_X_BUTTON: 'search_screen_search_x_button',
    SEARCH_CANCEL_BUTTON: 'search_screen_search_cancel_button',
    SEARCH_NO_RESULTS: 'search_screen_no_results',
  },
  STRIPE: {
    TITLE: 'stripe_title_',
    STRIPE: 'stripe_',
    CARD: 'card_',
    HEADER_BUTTON: 'stripe_disclosure_button_',
  },
  COLLECTION: {
    TITLE: 'collection_title',
    CARD_COLLECTION: 'asset_id_',
  },
  SETTINGS: {
    TITLE: 'settings_page_title',
    LOGIN_BUTTON: 'settings_page_login_button',
    LOGOUT_BUTTON: 'settings_page_logout_button',
    LOGOUT_CANCEL_BUTTON: 'settings_page_logout_cancel_button',
    LOGOUT_PAGE_TITLE: 'settings_page_logout_page_title',
    SUPPORT_BUTTON_CANCEL: 'settings_page_support_button_cancel_',
    SUPPORT_BUTTON_ACTION: 'settings_page_support_button_action_',
    CONSENT_BUTTON_ACCEPT: 'settings_page_consent_button_accept_',
    CONSENT_BUTTON_DECLINE: 'settings_page_consent_button_decline_',
    CONSENT_MENU_ITEM: 'settings_page_consent',
    CONSENT_ITEM: 'settings_page_consent_item_',
    CUSTOMER_SERVICE_MENU_ITEM: 'settings_page_customer_service',
    ABOUT_APP: {
      MENU_ITEM: 'settings_page_about_app',
      TITLE: 'settings_page_about_app_title',
      USERNAME: 'settings_page_about_app_username',
      APP_VERSION: 'settings_page_about_app_version',
      DEVICE_NAME: 'settings_page_about_app_device_name',
      MODEL: 'settings_page_about_app_model',
      OS_VERSION: 'settings_page_about_app_os_version',
      CONFIG_ID: 'settings_page_about_app_config id',
    },
    VIDEO_QUALITY: {
      MENU_ITEM: 'settings_page_video_quality',
      TITLE: 'settings_page_video_quality_title',
      GET_TESTID_BY_QUALITY: testIdByQuality,
    },
    AGE_RATING: {
      MENU_ITEM: 'settings_page_age_rating',
      ITEM: 'settings_page_age_rating_item_',
      TITLE: 'settings_page_age_rating_title',
    },
    LANGUAGE: {
      MENU_ITEM: 'settings_page_app_language',
      TITLE: 'settings_page_app_language_title',
      GET_TESTID_BY_LANGUAGE: testIdByLanguage,
    },
    AUDIO_AND_SUBTITLES: {
      MENU_ITEM: 'settings_page_audio_subtitle',
      TITLE: 'settings_page_audio_subtitle_title',
      AUDIO: {
        MENU_ITEM: 'audio_submenu',
        TITLE: 'audio_submenu_title',
        ENGLISH: 'audio_submenu_english',
        NORWEGIAN: 'audio_submenu_norwegian',
        SWEDISH: 'audio_submenu_swedish',
        DANISH: 'audio_submenu_danish',
        FINNISH: 'audio_submenu_finnish',
      },
      SUBTITLE: {
        MENU_ITEM: 'subtitle_submenu',
        TITLE: 'subtitle_submenu_title',
        OFF: 'subtitle_submenu_off',
        ENGLISH: 'subtitle_submenu_english',
        NORWEGIAN: 'subtitle_submenu_norwegian',
        SWEDISH: 'subtitle_submenu_swedish',
        DANISH: 'subtitle_submenu_danish',
        FINNISH: 'subtitle_submenu_finnish',
        NORWEGIAN_HOH: 'subtitle_submenu_norwegian_hoh',
        SWEDISH_HOH: 'subtitle_submenu_swedish_hoh',
        DANISH_HOH: 'subtitle_submenu_danish_hoh',
        FINNISH_HOH: 'subtitle_submenu_finnish_hoh',
      },
    },
  },
  COMMON: {
    BACK_BUTTON: 'back_button',
  },
  PLAYER: {
    PLAY_BUTTON: 'player_play_button',
    PAUSE_BUTTON: 'player_pause_button',
    STARTOVER_BUTTON: 'player_startover_button',
    INFO_BUTTON: 'player_info_button',
    AUDIO_SUBTITLE_BUTTON: 'player_aud_sub_button',
    NEXT_EPISODE: 'next_episode_button',
    EPISODE_LIST: 'episode_list_button',
    JUMP_TO_LIVE_BUTTON: 'player_jump_live_button',
    CHANNEL_NUMBER: 'player_ch_number',
    CHANNEL_LOGO: 'player_ch_logo',
    TITLE: 'player_title',
    PARENTAL_RATING: 'player_parental_rating',
    METADATA: 'player_metadata',
    START_TIME: 'player_start_time',
    END_TIME: 'player_end_time',
    PROGRESS_BAR: 'player_progress_bar',
    SCRUBBER: 'player_scrubber',
    SKIP_BACK: 'player_skip_bwd',
    SKIP_FORWARD: 'player_skip_fwd',
    CLOSE: 'player_close',
  },
  HEADER: {
    TITLE: 'header_title_',
    DEFAULT: 'header_root_default',
    LEFT: 'header_root_left',
    RIGHT: 'header_root_right',
    ANIMATED_TITLE: 'header_root_animated_title',
    ANIMATED_BACKGROUND: 'header_root_animated_background',
  },
  AUDIO_AND_SUBTITLES: {
    AUDIO_TRACK: 'audio_track_',
    SUBTITLE: 'subtitle_',
  },
  EPG: {
    TITLE: 'epg_title_',
    DATE_PICKER: 'epg_date_picker',
    DATE_PICKER_DAY: 'epg_date_picker_day_',
    CHANNEL_NUMBER: 'epg_channel_number_',
    CHANNEL_FAVORITE_ICON: 'epg_channel_favorite_icon_',
    CHANNEL_NAME: 'epg_channel_name_',
    PRIME_TIME: 'epg_prime_time_',
    NOW_MARKER: 'epg_now_marker',
    JUMP_MARKER: 'epg_tomorrow_marker_',
  },
  PROFILES: {
    AVATAR: 'profile_header_avatar',
    WHO_IS_WATCHING: {
      TITLE: 'profiles_who_is_watching_title',
      SUBTITLE: 'profiles_who_is_watching_subtitle',
      EXIT_BUTTON: 'profiles_who_is_watching_close_button',
      PROFILES: 'profiles_who_is_watching_profiles',
      REMEMBER_ME_TOGGLE: 'profiles_who_is_watching_remember_me_toggle',
      REMEMBER_ME_TEXT: 'profiles_who_is_watching_remember_me_text',
      MANAGE_PROFILES_BUTTON: 'profiles_who_is_watching_manage_button',
      ADD_PROFILE_BUTTON: 'profiles_who_is_watching_add_profile_button',
    },
    MANAGE_PROFILE: {
      TITLE: 'profiles_manage_profile_title',
      SUBTITLE: 'profiles_manage_profile_subtitle',
      EXIT_BUTTON: 'profiles_manage_profile_close',
      PROFILES: 'profiles_manage_profile_profiles',
      EDIT: 'profiles_manage_profile_edit',
    },
    EDIT_MODE: {
      TITLE: 'profiles_edit_mode_title',
      SUBTITLE: 'profiles_edit_mode_subtitle',
      ICON: 'profiles_edit_mode_icon',
      PROFILE_NAME_FIELD: 'profiles_edit_mode_profile_name_field',
      KIDS_MODE_TOGGLE: 'profiles_edit_mode_kids_mode_toggle',
      KIDS_MODE_TITLE: 'profiles_edit_mode_kids_mode_title',
      SAVE_BUTTON: 'profiles_edit_mode_save_button',
      DELETE_BUTTON: 'profiles_edit_mode_delete_button',
      EXIT_BUTTON: 'profiles_edit_mode_close_button',
    },
    DELETE_PROFILE: {
      TITLE: 'profiles_delete_profile_title',
      SUBTITLE: 'profiles_delete_profile_subtitle',
      DELETE_BUTTON: 'profiles_delete_profile_delete_button',
      KEEP_BUTTON: 'profiles_delete_profile_keep_button',
    },
    ADD_PROFILE: {
      TITLE: 'profiles_add_profile_title',
      SUBTITLE: 'profiles_add_profile_subtitle',
      EMPTY_NAME_ERROR: 'profiles_add_profile_empty_name_error',
      PROFILE_NAME_FIELD: 'profiles_add_profile_profile_name_field',
      KIDS_MODE_TOGGLE: 'profiles_add_profile_kids_mode_toggle',
      KIDS_MODE_TITLE: 'profiles_add_profile_kids_mode_title',
      SAVE_BUTTON: 'profiles_add_profile_save_button',
      EXIT_BUTTON: 'profiles_add_profile_close_button',
      ICON: 'profiles_add_profile_icon',
    },
    AVATAR_PAGE: {
      TITLE: 'profiles_avatar_page_title',
      AVATARS: 'profiles_avatar_page_avatars',
      EXIT_BUTTON: 'profiles_avatar_page_close_button',
    },
    CONTENT_RATING: {
      LIST_ITEM: 'profiles_content_rating_list_item',
      EXIT_BUTTON: 'profiles_content_rating_close_button',
      TITLE: 'profiles_content_rating_title',
      AGE_RATING_BUTTON: 'profiles_content_rating_age_rating_button',
    },
    EXIT_KIDS_MODE: {
      TITLE: 'profiles_exit_kids_mode_title',
      SUBTITLE: 'profiles_exit_kids_mode_subtitle',
      EXIT_BUTTON: 'profiles_exit_kids_mode_exit_button',
      CANCEL_BUTTON: 'profiles_exit_kids_mode_cancel_button',
    },
  },
} as const;
