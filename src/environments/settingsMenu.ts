import { buildSettings } from './buildSettings';
import { SettingsMenuActionType } from './settingsMenuActionType';
import type { SettingsMenuItem } from './types';

/**
 * The settings menu of the built-in configuration. The settings screens don't show it: they have a list of their own.
 */
export const SETTINGS_MENU: readonly SettingsMenuItem[] = [
  {
    id: '221bf23b-4abd-48a7-a5e2-62f0e3637fe6',
    title: 'Switch User',
    action: { type: SettingsMenuActionType.SWITCH_USER },
  },
  {
    id: '2f334828-faf7-49d8-a0fc-66da86dcf83b',
    title: 'SCREEN_APPSETTINGS_LANGUAGE',
    action: { type: SettingsMenuActionType.LANGUAGES },
  },
  {
    id: 'f1801764-f26b-4f28-8339-125729b95fc7',
    title: 'SETTING_HELP',
    action: { type: SettingsMenuActionType.DEEPLINKING, url: buildSettings.HELP_URL },
  },
  {
    id: '1350e444-1a30-49d1-b69e-4e728ec5fe35',
    title: 'SETTINGS_ABOUT_APP',
    action: { type: SettingsMenuActionType.ABOUT },
  },
  {
    id: '79a5357e-a977-4e95-9095-2073b7c78f50',
    title: 'SETTINGS_LOGIN',
    action: { type: SettingsMenuActionType.LOGIN },
  },
  {
    id: '1bbc688a-7224-45b0-8910-c76970079ca3',
    title: 'SCREEN_SETTINGS_SIGNOUT',
    action: { type: SettingsMenuActionType.LOGOUT },
  },
];
