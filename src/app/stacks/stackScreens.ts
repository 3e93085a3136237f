import type { ComponentType } from 'react';
import {
  DEV_OPTIONS_TITLE,
  PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE,
  SCREEN_APPSETTINGS_LANGUAGE,
  SCREEN_SETTINGS_CUSTOMER_SERVICE,
  SETTINGS_CONSENTS,
  SETTINGS_SECTION_TITLE,
  SETTINGS_SYSTEM_INFORMATION,
  SETTINGS_VIDEO_QUALITY,
} from 'src/config/settingsTextKeys';
import { type RouteParams, SCREEN } from 'src/services/navigation/screens';

type Screen = ComponentType<any>;

interface StackScreen {
  name: SCREEN;
  /** Asked when the screen is first opened: until then its code is not run. */
  getComponent: () => Screen;
  /** `name` is the text key of the title in the screen's header. */
  initialParams?: RouteParams;
  /** It fills the whole stack and appears at once. */
  isBare?: boolean;
}

export const getModularPage = (): Screen => require('src/screens/ModularPage/ModularPage').ModularPage;
export const getCollectionPage = (): Screen => require('src/screens/ModularPage/CollectionPage').CollectionPage;

/** What every tab's stack can open above its own page. */
export const stackScreens = (isSportsPage: boolean): StackScreen[] => [
  { name: SCREEN.PAGE, getComponent: getModularPage, initialParams: { isSportsPage } },
  { name: SCREEN.COLLECTION, getComponent: getCollectionPage, initialParams: { isSportsPage } },
  {
    name: SCREEN.NOW_NEXT_COLLECTION,
    getComponent: () => require('src/screens/ModularPage/NowNextCollection').NowNextCollection,
  },
  { name: SCREEN.DETAILS, getComponent: () => require('src/screens/Detail/DetailPage').DetailPage },
  { name: SCREEN.WEB, getComponent: () => require('src/screens/Settings/WebPage').WebPage },
  {
    name: SCREEN.SETTINGS,
    getComponent: () => require('src/screens/Settings/SettingsPage').SettingsPage,
    initialParams: { name: SETTINGS_SECTION_TITLE },
  },
  {
    name: SCREEN.LANGUAGE,
    getComponent: () => require('src/screens/Settings/LanguagePage').LanguagePage,
    initialParams: { name: SCREEN_APPSETTINGS_LANGUAGE },
  },
  {
    name: SCREEN.SUPPORT,
    getComponent: () => require('src/screens/Settings/SupportPage').SupportPage,
    initialParams: { name: SCREEN_SETTINGS_CUSTOMER_SERVICE },
  },
  {
    name: SCREEN.AGE_RATING,
    getComponent: () => require('src/screens/Settings/AgeRatingPage').AgeRatingPage,
    initialParams: { name: PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE },
  },
  {
    name: SCREEN.ABOUT,
    getComponent: () => require('src/screens/Settings/AboutPage').AboutPage,
    initialParams: { name: SETTINGS_SYSTEM_INFORMATION },
  },
  {
    name: SCREEN.DEV_PAGE,
    getComponent: () => require('src/screens/Settings/DevPage').DevPage,
    initialParams: { name: DEV_OPTIONS_TITLE },
  },
  {
    name: SCREEN.PARENT_MENU_SCREEN,
    getComponent: () => require('src/screens/Settings/ParentMenuPage').ParentMenuPage,
  },
  { name: SCREEN.CUSTOM_SCREEN, getComponent: () => require('src/screens/Settings/CustomPage').CustomPage },
  {
    name: SCREEN.CHANNEL_DETAILS,
    getComponent: () => require('src/screens/ModularPage/ChannelDetailsScreen').ChannelDetailsScreen,
  },
  {
    name: SCREEN.CONSENTS_SETTINGS_LIST,
    getComponent: () => require('src/screens/Settings/ConsentsSettingsList').ConsentsSettingsList,
    initialParams: { name: SETTINGS_CONSENTS },
  },
  {
    name: SCREEN.VIDEO_QUALITY_SETTINGS,
    getComponent: () => require('src/screens/Settings/VideoQualityPage').VideoQualityPage,
    initialParams: { name: SETTINGS_VIDEO_QUALITY },
  },
  {
    name: SCREEN.SEARCH,
    getComponent: () => require('src/screens/Search/SearchModularScreen').SearchModularScreen,
    isBare: true,
  },
  {
    name: SCREEN.LOGIN_REQUIRED_DIALOG,
    getComponent: () => require('src/components/login/LoginRequiredDialog').LoginRequiredDialog,
  },
  { name: SCREEN.PLAYER, getComponent: () => require('src/screens/Player/Player').Player, isBare: true },
];
