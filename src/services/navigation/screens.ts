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
    /** False puts the tab's own page below the route, even if the tab has never been open. */
    initial?: boolean;
  };
}

/** The highest number of main menu pages in the tab bar, which has no room for more. */
export const MAX_ITEMS_FOR_TAB_BAR_NAVIGATION = 5;

/** The titles of configured pages. Their styles are found by these titles. */
export const MODULE_MAIN_MENU_HOME_SCREEN_NAME = 'MODULE_MAIN_MENU_HOME';
export const MODULE_MAIN_MENU_FAVOURITES = 'MODULE_MAIN_MENU_FAVOURITE';
export const SETTINGS_STACK = 'Settings';
export const MODULE_MAIN_MENU_SEARCH = 'MODULE_MAIN_MENU_SEARCH';
export const MODULE_MAIN_MENU_SPORT = 'MODULE_MAIN_MENU_SPORT';

/**
 * Screens that are not reloaded when the connection is back: they load again by themselves, or a reload would interrupt
 * what the user is doing.
 */
export const SCREENS_NOT_TO_RELOAD: readonly string[] = [
  SCREEN.PERSONALIZE_SCREEN,
  SCREEN.COLLECTION,
  SCREEN.NOW_NEXT_COLLECTION,
  SCREEN.PLAYER,
  SCREEN.CONSENTS_SETTINGS_LIST,
  SCREEN.SUPPORT,
];

/** A value for `customBackRoute`: go back one screen instead of opening a route. */
export const NAVIGATION_BACK = 'BACK';
