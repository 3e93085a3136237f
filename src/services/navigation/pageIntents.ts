/** Not every screen has a configured page of its own. These rules say which page's style and content a screen uses. */

import { CCQCcPageIntent } from 'src/config/libraryAliases';
import { MetadataTypes } from 'src/services/content/enumerations';
import { isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import {
  MODULE_MAIN_MENU_HOME_SCREEN_NAME,
  MODULE_MAIN_MENU_SEARCH,
  SCREEN,
  SETTINGS_STACK,
} from 'src/services/navigation/screens';

type MaybeItem = ContentMetadata | null | undefined;

const SETTINGS_SCREENS: readonly string[] = [
  SCREEN.SETTINGS,
  SCREEN.SETTINGS_STACK,
  SCREEN.ABOUT,
  SCREEN.DEV_PAGE,
  SCREEN.CONSENTS_SETTINGS_LIST,
  SCREEN.LANGUAGE,
  SCREEN.CUSTOM_SCREEN,
  SCREEN.PARENT_MENU_SCREEN,
  SCREEN.SUPPORT,
];

export const isSettingsScreen = (name = '') => SETTINGS_SCREENS.includes(name);

export function getCCIntentFromScreen(name?: string): CCQCcPageIntent {
  if (isSettingsScreen(name)) return CCQCcPageIntent.SETTINGS;
  switch (name) {
    case SCREEN.WELCOME_SCREEN:
      return CCQCcPageIntent.WELCOME;
    case SCREEN.COLLECTION:
    case SCREEN.NOW_NEXT_COLLECTION:
    case SCREEN.CATCHUP_PAGE:
      return CCQCcPageIntent.AUTO_COLLECTION;
    case SCREEN.FAVORITES:
      return CCQCcPageIntent.FAVORITES;
    case SCREEN.SEARCH:
    case SCREEN.SEARCH_STACK:
      return CCQCcPageIntent.SEARCH;
    case SCREEN.MODULAR_ROOT:
    case SCREEN.ROOT:
      return CCQCcPageIntent.HOME;
    case SCREEN.CHANNEL_DETAILS:
      return CCQCcPageIntent.CHANNEL_DETAILS;
    default:
      return CCQCcPageIntent.UNKNOWN;
  }
}

export function getDetailPageIntent(item: MaybeItem): CCQCcPageIntent {
  switch (item?.type) {
    case MetadataTypes.MOVIE:
    case MetadataTypes.OTHER:
      return isVodData(item) ? CCQCcPageIntent.VOD_MOVIE_DETAILS : CCQCcPageIntent.TV_MOVIE_DETAILS;
    case MetadataTypes.SERIES:
      return isVodData(item) ? CCQCcPageIntent.VOD_SERIES_DETAILS : CCQCcPageIntent.TV_SERIES_DETAILS;
    case MetadataTypes.EPISODE:
      return CCQCcPageIntent.TV_SERIES_DETAILS;
    default:
      return CCQCcPageIntent.CHANNEL_DETAILS;
  }
}

export const getPlayerPageIntent = (item: MaybeItem): CCQCcPageIntent =>
  isVodData(item) ? CCQCcPageIntent.VOD_PLAYER : CCQCcPageIntent.TV_PLAYER;

/** The title of a route's page in the configuration. */
export function getPageTitleFromRoute(name: string | undefined): string | undefined {
  if (isSettingsScreen(name)) return SETTINGS_STACK;
  if (name === SCREEN.ROOT || name === SCREEN.MODULAR_ROOT) return MODULE_MAIN_MENU_HOME_SCREEN_NAME;
  if (name === SCREEN.SEARCH || name === SCREEN.SEARCH_STACK) return MODULE_MAIN_MENU_SEARCH;
  return name;
}
