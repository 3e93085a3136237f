/**
 * The rows of the client's settings menu: their titles, which are text keys, whom they are for, what they show and what a
 * press does.
 */
import { createIcon } from 'src/components/images/createIcon';
import { iconArt } from 'src/components/images/iconArt';
import { ReceiverIcon, SettingsIcon } from 'src/components/images/icons';
import { APPIUM_KEYS } from 'src/components/testIds/appiumKeys';
import { DEV_OPTIONS_TITLE } from 'src/config/settingsTextKeys';
import { EnvTitle } from 'src/environments/env';
import { SettingsMenuActionType } from 'src/environments/settingsMenuActionType';
import { LANGUAGES } from 'src/services/locale/localeConstants';
import { VIDEO_QUALITIES } from 'src/services/locale/videoQualities';
import { SCREEN } from 'src/services/navigation/screens';
import { ageLimitOf } from 'src/services/profiles/ageLimit';
import { getAgeRating, KIDS_AGE_RATINGS } from 'src/services/profiles/ageRatings';
import type { SettingsMenuItem } from 'src/services/settings/settingsMenuItem';
import { LogoutDialog } from './LogoutDialog';
import type { Menu, MenuRow, MenuViewer, RowLook } from './menuRow';
import { AUDIO_LANGUAGES, SUBTITLE_LANGUAGES } from './trackLanguages';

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

/** Opens a page that lists the row's `items`. */
const openChoices =
  (screen: typeof SCREEN.LANGUAGE | typeof SCREEN.VIDEO_QUALITY_SETTINGS | typeof SCREEN.PARENT_MENU_SCREEN) =>
  ({ navigation }: Menu, row: MenuRow) =>
    navigation.navigate(screen, { data: row, name: row.title });

/** The login and the logout must stay at the end, because `settingsMenuOf` inserts more rows before the last two. */
export const localAppSettingConfig: readonly MenuRow[] = [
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
    press: openChoices(SCREEN.PARENT_MENU_SCREEN),
  },
  {
    id: 'settings_video_quality',
    title: 'SETTINGS_VIDEO_QUALITY',
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    action: { type: SettingsMenuActionType.VIDEO_QUALITY },
    items: VIDEO_QUALITIES,
    testID: testIds.VIDEO_QUALITY.MENU_ITEM,
    look: ({ isGuest, videoQualityId }) =>
      isGuest
        ? undefined
        : {
            subTitle: (VIDEO_QUALITIES.find(({ id }) => id === videoQualityId) ?? VIDEO_QUALITIES[0])?.title,
            LeftIcon: ReceiverIcon,
            hasArrow: true,
          },
    press: openChoices(SCREEN.VIDEO_QUALITY_SETTINGS),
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
    look: ({ language }) => ({ subTitle: LANGUAGES.find(({ id }) => id === language)?.title, hasArrow: true }),
    press: openChoices(SCREEN.LANGUAGE),
  },
  {
    id: 'settings_content_ratings',
    title: 'SETTINGS_PROFILE_AGE_RATING_LIMIT',
    sectionId: PROFILE_SETTINGS_SECTION_ID,
    forKids: true,
    LeftIcon: AgeLimitIcon,
    action: { type: SettingsMenuActionType.AGE_RATING_LIMIT },
    testID: testIds.AGE_RATING.MENU_ITEM,
    look: ageLimitLook,
    press: ({ navigation }) => navigation.navigate(SCREEN.AGE_RATING),
  },
  {
    id: 'settings-list-system-info',
    title: 'SETTINGS_SYSTEM_INFORMATION',
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    LeftIcon: createIcon(iconArt.info),
    action: { type: SettingsMenuActionType.ABOUT },
    testID: testIds.ABOUT_APP.MENU_ITEM,
    press: ({ navigation }) => navigation.navigate(SCREEN.ABOUT),
  },
  {
    id: 'settings_dev_options',
    title: `  ${DEV_OPTIONS_TITLE}`,
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    action: { type: SettingsMenuActionType.DEV_MODE },
    look: (viewer) =>
      viewer.hasDeveloperOptions
        ? { subTitle: previewLine(viewer), LeftIcon: SettingsIcon, hasArrow: true }
        : undefined,
    press: ({ navigation }) => navigation.navigate(SCREEN.DEV_PAGE),
  },
  {
    id: 'settings_login',
    title: 'SETTINGS_LOGIN',
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    LeftIcon: createIcon(iconArt.logIn),
    action: { type: SettingsMenuActionType.LOGIN },
    testID: testIds.LOGIN_BUTTON,
    look: ({ isSignedIn }) => (isSignedIn ? undefined : {}),
    press: ({ logIn }) => logIn(),
  },
  {
    id: 'screen_settings_logout',
    title: 'SCREEN_SETTINGS_LOGOUT',
    sectionId: ACCOUNT_SETTINGS_SECTION_ID,
    forKids: false,
    LeftIcon: createIcon(iconArt.logOut),
    action: { type: SettingsMenuActionType.LOGOUT },
    testID: testIds.LOGOUT_BUTTON,
    look: ({ isSignedIn }) => (isSignedIn ? {} : undefined),
    press: ({ openDialog }) => openDialog(LogoutDialog),
  },
];

export const consentsSettingsItem: MenuRow = {
  id: 'screen_settings_consents',
  title: 'SCREEN_SETTINGS_CONSENTS',
  sectionId: ACCOUNT_SETTINGS_SECTION_ID,
  forKids: false,
  LeftIcon: createIcon(iconArt.list),
  action: { type: SettingsMenuActionType.CONSENTS },
  testID: testIds.CONSENT_MENU_ITEM,
  press: ({ navigation }) => navigation.navigate(SCREEN.CONSENTS_SETTINGS_LIST),
};

/** The values that turn the configuration's entry for customer service into a row of the menu. */
export const customerServiceRowStyle: Partial<MenuRow> = {
  sectionId: ACCOUNT_SETTINGS_SECTION_ID,
  forKids: false,
  LeftIcon: createIcon(iconArt.support),
  testID: testIds.CUSTOMER_SERVICE_MENU_ITEM,
  look: ({ isGuest }) => (isGuest ? undefined : { hasArrow: true }),
  press: ({ navigation }) => navigation.navigate(SCREEN.SUPPORT),
};

/** Returns the row that shows the age limit of a kids profile. */
export const getKidItem = (level: number): SettingsMenuItem => ({
  id: `settings_kid_mode_${level}`,
  title: KIDS_AGE_RATINGS[level]?.text ?? '',
  LeftIcon: AgeLimitIcon,
  action: { type: SettingsMenuActionType.AGE_RATING_LIMIT },
});

/**
 * Shows the age limit. For a kids profile, the row can't be pressed, because that limit is changed where the profile is
 * edited.
 */
function ageLimitLook({ isGuest, profile, countryCode }: MenuViewer): RowLook | undefined {
  if (isGuest) return undefined;
  const hasOwnLevel = typeof profile?.parentalLevel === 'number';
  const level = hasOwnLevel ? ageLimitOf(profile, countryCode) : undefined;
  if (profile?.kids && level !== undefined) {
    return { item: getKidItem(level), subTitle: 'PROFILE_AGE_RATING_LIMIT_KIDS_SETTINGS_DESCRIPTION', disabled: true };
  }
  return { subTitle: getAgeRating(level)?.text, hasArrow: true };
}

function previewLine({ hasPreview, environment }: MenuViewer): string {
  const titles: Readonly<Record<string, string | undefined>> = EnvTitle;
  return `  Preview: ${hasPreview ? 'ON' : 'OFF'} \n  Environment ${titles[environment] ?? environment}`;
}
