/*
 * Defines the menus that both built-in records share. The settings menu is a flat list in which
 * parent entries name their children by id, while an entry of the main menu has the id of the page
 * it opens. The footer menu is derived from the main menu, so a change there affects both.
 */
import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';
import type { BuiltInContent, BuiltInMenuEntry, BuiltInSettingsEntry } from './builtInTypes';
import { pictureUrl } from './pictures';

/**
 * Serves the audio, app and subtitle settings alike. Only the subtitles put an 'off' entry before
 * these.
 */
const languages = [
  { id: 'en', label: 'SETTINGS_ENGLISH' },
  { id: 'no', label: 'SETTINGS_NORWEGIAN' },
  { id: 'sv', label: 'SETTINGS_SWEDISH' },
  { id: 'da', label: 'SETTINGS_DANISH' },
  { id: 'fi', label: 'SETTINGS_FINNISH' },
];

/**
 * Goes into the record as JSON text, because `items` of a settings entry is a string.
 */
const aboutRows = [
  { id: 'username', android: true, web: true, label: 'SCREEN_SETTINGS_ABOUT_USERNAME' },
  { id: 'app_version', android: true, web: true, label: 'SETTINGS_SYSTEM_INFORMATION_APP_VERSION' },
  { id: 'device_name', android: true, web: true, label: 'SETTINGS_SYSTEM_INFORMATION_DEVICE_NAME' },
  { id: 'device_model', android: false, web: true, label: 'SCREEN_SETTINGS_ABOUT_MODEL' },
  { id: 'device_id', android: false, web: true, label: 'SCREEN_SETTINGS_ABOUT_DEVICE_ID' },
  { id: 'os_version', android: true, web: true, label: 'SCREEN_SETTINGS_ABOUT_OS_VERSION' },
  { id: 'config_id', android: true, web: true, label: 'SETTINGS_SYSTEM_INFORMATION_CONFIG_ID' },
];

const { ABOUT, CUSTOM, PARENT_MENU } = SettingsMenuActionType;

/**
 * The arguments are ids of other entries in `settingsMenu`. A test fails if one of them doesn't
 * exist there.
 */
const parent = (...subpages: string[]) => ({ type: PARENT_MENU, subpages });

/**
 * The nesting exists only through ids: 'settings-list-system-info' leads to 'settings-app-about',
 * which stands in the same list. When you rename an entry, rename it in its parent's `subpages`
 * too.
 */
const settingsMenu: readonly BuiltInSettingsEntry[] = [
  {
    id: 'settings-list-audio-subtitles',
    title: 'SETTINGS_AUDIO_SUBTITLES_LANGUAGES',
    action: parent('settings-app-audio-languages', 'settings-app-subtitles-languages'),
    hint: 'SETTINGS_LANGUAGE_AUDIO_SUBTITLES_HINT',
  },
  { id: 'settings-list-app-menu', title: 'SETTINGS_APP_LANGUAGE', action: parent('settings-app-languages') },
  {
    id: 'settings-app-about',
    title: 'SETTINGS_SYSTEM_INFORMATION',
    action: { type: ABOUT },
    items: JSON.stringify(aboutRows),
  },
  {
    id: 'settings-app-audio-languages',
    title: 'SCREEN_SETTINGS_AUDIO_LANGUAGE',
    action: { type: CUSTOM },
    items: JSON.stringify(languages),
  },
  {
    id: 'settings-app-languages',
    title: 'SETTINGS_APP_LANGUAGE',
    action: { type: CUSTOM },
    items: JSON.stringify(languages),
  },
  {
    id: 'settings-app-subtitles-languages',
    title: 'SCREEN_SETTINGS_SUBTITLES_LANGUAGE',
    action: { type: CUSTOM },
    items: JSON.stringify([{ id: 'off', label: 'SCREEN_SUBTITLE_OFF' }, ...languages]),
  },
  { id: 'settings-list-system-info', title: 'SETTINGS_SYSTEM_INFORMATION', action: parent('settings-app-about') },
];

/**
 * The order matters, because the footer takes the first five entries. SETTINGS is the sixth and so
 * stays out of the footer.
 */
const mainMenu: readonly BuiltInMenuEntry[] = [
  { title: 'MODULE_MAIN_MENU_HOME', id: 'HOME', icon: pictureUrl('menu-home') },
  { title: 'MODULE_MAIN_MENU_CATCHUP', id: 'CATCHUP_PAGE', icon: pictureUrl('menu-catchup') },
  { title: 'MODULE_MAIN_MENU_SERIES', id: 'MODULE_MAIN_MENU_SERIES', icon: pictureUrl('menu-series') },
  { title: 'MODULE_MAIN_MENU_MOVIES', id: 'MODULE_MAIN_MENU_MOVIES', icon: pictureUrl('menu-movie') },
  { title: 'MODULE_MAIN_MENU_FAVOURITES', id: 'FAVORITES', icon: pictureUrl('menu-heart') },
  { title: 'SETTINGS_SECTION_TITLE', id: 'SETTINGS', icon: pictureUrl('menu-settings') },
];

/**
 * The footer entries are new objects without icons. An entry inserted before FAVORITES would push
 * FAVORITES out of the footer.
 */
export const menus: Omit<BuiltInContent, 'configs'> = {
  settings_menu: settingsMenu,
  main_menu: mainMenu,
  footer_menu: mainMenu.slice(0, 5).map(({ title, id }) => ({ title, id })),
};
