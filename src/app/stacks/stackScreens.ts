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

const laterScreen = (name: SCREEN, titleKey?: string): StackScreen => ({
  name,
  getComponent: getLaterScreen,
  initialParams: titleKey ? { name: titleKey } : undefined,
});

const openedScreens: StackScreen[] = [
  laterScreen(SCREEN.NOW_NEXT_COLLECTION),
  laterScreen(SCREEN.DETAILS),
  laterScreen(SCREEN.WEB),
  laterScreen(SCREEN.SETTINGS, SETTINGS_SECTION_TITLE),
  laterScreen(SCREEN.LANGUAGE, SCREEN_APPSETTINGS_LANGUAGE),
  laterScreen(SCREEN.SUPPORT, SCREEN_SETTINGS_CUSTOMER_SERVICE),
  laterScreen(SCREEN.AGE_RATING, PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE),
  laterScreen(SCREEN.ABOUT, SETTINGS_SYSTEM_INFORMATION),
  laterScreen(SCREEN.DEV_PAGE, DEV_OPTIONS_TITLE),
  laterScreen(SCREEN.PARENT_MENU_SCREEN),
  laterScreen(SCREEN.CUSTOM_SCREEN),
  laterScreen(SCREEN.CHANNEL_DETAILS),
  laterScreen(SCREEN.CONSENTS_SETTINGS_LIST, SETTINGS_CONSENTS),
  laterScreen(SCREEN.VIDEO_QUALITY_SETTINGS, SETTINGS_VIDEO_QUALITY),
  {
    name: SCREEN.LOGIN_REQUIRED_DIALOG,
    getComponent: () => require('src/components/login/LoginRequiredDialog').LoginRequiredDialog,
  },
  { ...laterScreen(SCREEN.SEARCH), isBare: true },
  { ...laterScreen(SCREEN.PLAYER), isBare: true },
];

/** What every tab's stack can open above its own page. */
export const stackScreens = (isSportsPage: boolean): StackScreen[] => [
  { name: SCREEN.PAGE, getComponent: getModularPage, initialParams: { isSportsPage } },
  { name: SCREEN.COLLECTION, getComponent: getCollectionPage, initialParams: { isSportsPage } },
  ...openedScreens,
];
