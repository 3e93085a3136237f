export enum SCREEN {
  LOGIN_SCREEN = 'LOGIN_SCREEN',
  PERSONALIZE_SCREEN = 'PERSONALIZE_SCREEN',
  LANDING_SCREEN = 'LANDING_SCREEN',
  ROOT = 'ROOT',
  PROFILE_SELECT = 'PROFILE_SELECT',
  PROFILE_ADD = 'PROFILE_ADD',
  PROFILE_DELETE_EDIT = 'PROFILE_DELETE_EDIT',
  PROFILE_AVATAR_COLLECTION = 'PROFILE_AVATAR_COLLECTION',
  MODULAR_ROOT = 'MODULAR_ROOT',
  LANGUAGE = 'LANGUAGE',
  WEB = 'WEB',
  ABOUT = 'ABOUT',
  AGE_RATING = 'AGE_RATING',
  SETTINGS_STACK = 'SETTINGS_STACK',
  SETTINGS = 'SETTINGS',
  PARENT_MENU_SCREEN = 'PARENT_MENU_SCREEN',
  CUSTOM_SCREEN = 'CUSTOM_SCREEN',
  SEARCH_STACK = 'SEARCH_STACK',
  SEARCH = 'SEARCH',
  DETAILS = 'DETAILS',
  PLAYER = 'PLAYER',
  PAGE = 'PAGE',
  COLLECTION = 'COLLECTION',
  NOW_NEXT_COLLECTION = 'NOW_NEXT_COLLECTION',
  WELCOME_SCREEN = 'WELCOME_SCREEN',
  SPLASH_ANIMATION_SCREEN = 'SPLASH_ANIMATION_SCREEN',
  SSO_LOGIN = 'SSO_LOGIN',
  SSO_REGISTER = 'SSO_REGISTER',
  CONSENTS_SETTINGS_LIST = 'CONSENTS_SETTINGS_LIST',
  VIDEO_QUALITY_SETTINGS = 'VIDEO_QUALITY_SETTINGS',
  CATCHUP_PAGE = 'CATCHUP_PAGE',
  CHANNEL_DETAILS = 'CHANNEL_DETAILS',
  TV_PROVIDER_SSO_LOGIN = 'TV_PROVIDER_SSO_LOGIN',
  FAVORITES = 'FAVORITES',
  SUPPORT = 'SUPPORT',
  LOGIN_REQUIRED_DIALOG = 'LOGIN_REQUIRED_DIALOG',
  DEV_PAGE = 'DEV_PAGE',
}

export type RouteParams = Record<string, any>;

/** Opens a tab, and optionally a route of that tab's own stack. `screen` is the tab's page title. */
export interface RootParams {
  screen: string;
  params?: {
    screen: SCREEN;
    params?: RouteParams;
    /** False puts the tab's own page below the route, also when the tab has not been shown before. */
    initial?: boolean;
  };
}

/** More main-menu pages than these have no room in the tab bar. */
export const MAX_ITEMS_FOR_TAB_BAR_NAVIGATION = 5;

/** Page titles: the keys under which pages are configured and their styles found. */
export const MODULE_MAIN_MENU_HOME_SCREEN_NAME = 'MODULE_MAIN_MENU_HOME';
export const MODULE_MAIN_MENU_FAVOURITES = 'MODULE_MAIN_MENU_FAVOURITE';
export const SETTINGS_STACK = 'Settings';
export const MODULE_MAIN_MENU_SEARCH = 'MODULE_MAIN_MENU_SEARCH';
export const MODULE_MAIN_MENU_SPORT = 'MODULE_MAIN_MENU_SPORT';

/** These load again by themselves, or hold something a reload would lose, when the connection comes back. */
export const SCREENS_NOT_TO_RELOAD: readonly string[] = [
  SCREEN.PERSONALIZE_SCREEN,
  SCREEN.COLLECTION,
  SCREEN.NOW_NEXT_COLLECTION,
  SCREEN.PLAYER,
  SCREEN.CONSENTS_SETTINGS_LIST,
  SCREEN.SUPPORT,
];

/** As a detail page's custom back route: go back one screen, and redirect nowhere. */
export const NAVIGATION_BACK = 'BACK';
