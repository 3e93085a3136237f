/** The rows of the client's settings menu. Their titles are text keys. */
import { createIcon } from 'src/components/images/createIcon';
import { iconArt } from 'src/components/images/iconArt';
import { AUDIO_LANGUAGES, SUBTITLE_LANGUAGES } from 'src/components/languages/trackLanguages';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { DEV_OPTIONS_TITLE } from 'src/config/settingsTextKeys';
import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';
import { LANGUAGES } from 'src/services/locale/localeConstants';
import { VIDEO_QUALITIES } from 'src/services/locale/videoQualities';
import { KIDS_AGE_RATINGS } from 'src/services/profiles/ageRatings';
import type { SettingsMenuItem } from 'src/services/settings/settingsMenuItem';

const testIds = APPIUM_KEYS.SETTINGS;

export const PROFILE_SETTINGS_SECTION_ID = 'profile_settings';
export const ACCOUNT_SETTINGS_SECTION_ID = 'account_settings';
export const SETTINGS_PROFILE_SECTION_TITLE = 'SETTINGS_PROFILE_SECTION_TITLE';
export const SETTINGS_ACCOUNT_SECTION_TITLE = 'SETTINGS_ACCOUNT_SECTION_TITLE';

export const CONFIG_APP_AUDIO_ID = 'settings-app-audio-languages';
export const CONFIG_APP_SUBTITLES_ID = 'settings-app-subtitles-languages';
export const CONFIG_APP_AUDIO_HOH = 'settings-app-hard-of-hearing';
export const CONFIG_APP_AUDIO_DESCRIPTION = 'settings-app-audio-description';

export const settingsSections = [
  { id: PROFILE_SETTINGS_SECTION_ID, title: SETTINGS_PROFILE_SECTION_TITLE },
  { id: ACCOUNT_SETTINGS_SECTION_ID, title: SETTINGS_ACCOUNT_SECTION_TITLE },
] as const;

const AgeLimitIcon = createIcon(iconArt.kids);

const switchOnly = { swicthButton: true, tappable: false, swicthEnabled: false };

const audioAndSubtitles: readonly SettingsMenuItem[] = [
  {
    id: CONFIG_APP_AUDIO_ID,
    title: 'SCREEN_SETTINGS_AUDIO_LANGUAGE',
    action: { type: SettingsMenuActionType.CUSTOM },
    items: AUDIO_LANGUAGES,
    testID: testIds.AUDIO_AND_SUBTITLES.AUDIO.MENU_ITEM,
  },
  {
    id: CONFIG_APP_SUBTITLES_ID,
    title: 'SCREEN_SETTINGS_SUBTITLES_LANGUAGE',
    action: { type: SettingsMenuActionType.CUSTOM },
    items: SUBTITLE_LANGUAGES,
    testID: testIds.AUDIO_AND_SUBTITLES.SUBTITLE.MENU_ITEM,
  },
  {
    id: CONFIG_APP_AUDIO_HOH,
    title: 'SCREEN_SETTINGS_SUBTITLES_HOH',
    action: { type: SettingsMenuActionType.TOGGLE },
    ...switchOnly,
    testID: testIds.AUDIO_AND_SUBTITLES.SUBTITLE.MENU_ITEM,
  },
  {
    id: CONFIG_APP_AUDIO_DESCRIPTION,
    title: 'SCREEN_SETTINGS_SUBTITLES_AUDIO_DESCRIPTION',
    action: { type: SettingsMenuActionType.TOGGLE },
    ...switchOnly,
    testID: testIds.AUDIO_AND_SUBTITLES.SUBTITLE.MENU_ITEM,
  },
];

/** The login and the logout must stay at the end, because `settingsMenuOf` inserts more rows before the last two. */
export const localAppSettingConfig: readonly SettingsMenuItem[] = [
  {
    id: 'settings-list-audio-subtitles',
    title: 'SETTINGS_AUDIO_SUBTITLES_LANGUAGES',
    hint: 'SETTINGS_LANGUAGE_AUDIO_SUBTITLES_HINT',
    sectionId: PROFILE_SETTINGS_SECTION_ID,
    forKids: true,
    LeftIcon: createIcon(iconArt.subtitles),
    action: { type: SettingsMenuActionType.PARENT_MENU, subpages: audioAndSubtitles },
    testID: testIds.AUDIO_AND_SUBTITLES.MENU_ITEM,
    disabled: true,
  },
  {
    id: 'settings_video_quality',
    title: 'SETTINGS_VIDEO_QUALITY',
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    action: { type: SettingsMenuActionType.VIDEO_QUALITY },
    items: VIDEO_QUALITIES,
    testID: testIds.VIDEO_QUALITY.MENU_ITEM,
  },
  {
    id: 'settings_app_languages',
    title: 'SETTINGS_APP_LANGUAGE',
    sectionId: PROFILE_SETTINGS_SECTION_ID,
    forKids: true,
    LeftIcon: createIcon(iconArt.globe),
    action: { type: SettingsMenuActionType.LANGUAGES },
    items: LANGUAGES,
    testID: testIds.LANGUAGE.MENU_ITEM,
  },
  {
    id: 'settings_content_ratings',
    title: 'SETTINGS_PROFILE_AGE_RATING_LIMIT',
    sectionId: PROFILE_SETTINGS_SECTION_ID,
    forKids: true,
    LeftIcon: AgeLimitIcon,
    action: { type: SettingsMenuActionType.AGE_RATING_LIMIT },
    testID: testIds.AGE_RATING.MENU_ITEM,
  },
  {
    id: 'settings-list-system-info',
    title: 'SETTINGS_SYSTEM_INFORMATION',
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    LeftIcon: createIcon(iconArt.info),
    action: { type: SettingsMenuActionType.ABOUT },
    testID: testIds.ABOUT_APP.MENU_ITEM,
  },
  {
    id: 'settings_dev_options',
    title: `  ${DEV_OPTIONS_TITLE}`,
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    action: { type: SettingsMenuActionType.DEV_MODE },
  },
  {
    id: 'settings_login',
    title: 'SETTINGS_LOGIN',
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    LeftIcon: createIcon(iconArt.logIn),
    action: { type: SettingsMenuActionType.LOGIN },
    testID: testIds.LOGIN_BUTTON,
  },
  {
    id: 'screen_settings_logout',
    title: 'SCREEN_SETTINGS_LOGOUT',
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    LeftIcon: createIcon(iconArt.logOut),
    action: { type: SettingsMenuActionType.LOGOUT },
    testID: testIds.LOGOUT_BUTTON,
  },
];

export const consentsSettingsItem: SettingsMenuItem = {
  id: 'screen_settings_consents',
  title: 'SCREEN_SETTINGS_CONSENTS',
  sectionId: ACCOUNT_SETTINGS_SECTION_ID,
  forKids: false,
  LeftIcon: createIcon(iconArt.list),
  action: { type: SettingsMenuActionType.CONSENTS },
  testID: testIds.CONSENT_MENU_ITEM,
};

/** The values that turn the configuration's entry for customer service into a row of the menu. */
export const customerServiceRowStyle = {
  sectionId: ACCOUNT_SETTINGS_SECTION_ID,
  forKids: false,
  LeftIcon: createIcon(iconArt.support),
  testID: testIds.CUSTOMER_SERVICE_MENU_ITEM,
};

/** Returns the row that shows the age limit of a kids profile. */
export const getKidItem = (level: number): SettingsMenuItem => ({
  id: `settings_kid_mode_${level}`,
  title: KIDS_AGE_RATINGS[level]?.text ?? '',
  LeftIcon: AgeLimitIcon,
  action: { type: SettingsMenuActionType.AGE_RATING_LIMIT },
});
