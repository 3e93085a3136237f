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
import { getLaterScreen } from '../laterScreens/LaterScreen';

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

const openedScreens: StackScreen[] = [
  {
    name: SCREEN.NOW_NEXT_COLLECTION,
    getComponent: getLaterScreen,
  },
  { name: SCREEN.DETAILS, getComponent: getLaterScreen },
  { name: SCREEN.WEB, getComponent: getLaterScreen },
  {
    name: SCREEN.SETTINGS,
    getComponent: getLaterScreen,
    initialParams: { name: SETTINGS_SECTION_TITLE },
  },
  {
    name: SCREEN.LANGUAGE,
    getComponent: getLaterScreen,
    initialParams: { name: SCREEN_APPSETTINGS_LANGUAGE },
  },
  {
    name: SCREEN.SUPPORT,
    getComponent: getLaterScreen,
    initialParams: { name: SCREEN_SETTINGS_CUSTOMER_SERVICE },
  },
  {
    name: SCREEN.AGE_RATING,
    getComponent: getLaterScreen,
    initialParams: { name: PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE },
  },
  {
    name: SCREEN.ABOUT,
    getComponent: getLaterScreen,
    initialParams: { name: SETTINGS_SYSTEM_INFORMATION },
  },
  {
    name: SCREEN.DEV_PAGE,
    getComponent: getLaterScreen,
    initialParams: { name: DEV_OPTIONS_TITLE },
  },
  {
    name: SCREEN.PARENT_MENU_SCREEN,
    getComponent: getLaterScreen,
  },
  { name: SCREEN.CUSTOM_SCREEN, getComponent: getLaterScreen },
  {
    name: SCREEN.CHANNEL_DETAILS,
    getComponent: getLaterScreen,
  },
  {
    name: SCREEN.CONSENTS_SETTINGS_LIST,
    getComponent: getLaterScreen,
    initialParams: { name: SETTINGS_CONSENTS },
  },
  {
    name: SCREEN.VIDEO_QUALITY_SETTINGS,
    getComponent: getLaterScreen,
    initialParams: { name: SETTINGS_VIDEO_QUALITY },
  },
  {
    name: SCREEN.SEARCH,
    getComponent: getLaterScreen,
    isBare: true,
  },
  {
    name: SCREEN.LOGIN_REQUIRED_DIALOG,
    getComponent: () => require('src/components/login/LoginRequiredDialog').LoginRequiredDialog,
  },
  { name: SCREEN.PLAYER, getComponent: getLaterScreen, isBare: true },
];

/** What every tab's stack can open above its own page. */
export const stackScreens = (isSportsPage: boolean): StackScreen[] => [
  { name: SCREEN.PAGE, getComponent: getModularPage, initialParams: { isSportsPage } },
  { name: SCREEN.COLLECTION, getComponent: getCollectionPage, initialParams: { isSportsPage } },
  ...openedScreens,
];
