import type { StackNavigationOptions } from '@react-navigation/stack';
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
import { SCREEN } from 'src/services/navigation/screens';
import { getLazyScreen } from './lazyScreens/LazyScreen';

type Loader = () => ComponentType<any>;

interface ScreenRecord {
  name: SCREEN;
  /**
   * Where the screen can open. At the `root` it covers the tabs. In a `tab` it opens above that tab's page, and the
   * tabs stay visible.
   */
  navigators: readonly ('root' | 'tab')[];
  /** The text key of the title in the screen's header. */
  title?: string;
  /** Loads the component. Without this function, the screen is one of the `lazyScreens`. */
  load?: Loader;
  /** True for a screen that has no header and appears without an animation. */
  isBare?: boolean;
  /**
   * Calculates a screen's id from its params. If the same screen is opened again with the same id, the user returns to
   * the open one. With another id, a second one opens above it.
   */
  getId?: (route: { params?: { deeplink?: string } }) => string | undefined;
}

export const getModularPage: Loader = () => require('./stacks/ConfiguredPage').ConfiguredPage;
export const getCollectionPage: Loader = () => require('src/screens/ModularPage/CollectionPage').CollectionPage;

/**
 * All screens with a fixed name, except for the tabs and their first pages. The client starts with the first one. A
 * screen's code runs when the screen first opens.
 */
export const screens: readonly ScreenRecord[] = [
  {
    name: SCREEN.SPLASH_ANIMATION_SCREEN,
    navigators: ['root'],
    load: () => require('src/screens/Onboarding/SplashAnimationScreen').SplashAnimationScreen,
    isBare: true,
  },
  { name: SCREEN.LANDING_SCREEN, navigators: ['root'] },
  {
    name: SCREEN.PERSONALIZE_SCREEN,
    navigators: ['root'],
    load: () => require('src/screens/Onboarding/PersonalizeScreen').PersonalizeScreen,
    isBare: true,
  },
  { name: SCREEN.TV_PROVIDER_SSO_LOGIN, navigators: ['root'] },
  {
    name: SCREEN.WELCOME_SCREEN,
    navigators: ['root'],
    load: () => require('src/screens/Onboarding/WelcomeScreen').WelcomeScreen,
    isBare: true,
  },
  { name: SCREEN.LOGIN_SCREEN, navigators: ['root'] },
  {
    name: SCREEN.SSO_LOGIN,
    navigators: ['root'],
    load: () => require('src/screens/Onboarding/SSOLoginPage').SSOLoginPage,
  },
  { name: SCREEN.SSO_REGISTER, navigators: ['root'] },
  { name: SCREEN.PROFILE_SELECT, navigators: ['root'] },
  { name: SCREEN.PROFILE_ADD, navigators: ['root'] },
  { name: SCREEN.PROFILE_DELETE_EDIT, navigators: ['root'] },
  { name: SCREEN.PROFILE_AVATAR_COLLECTION, navigators: ['root'] },
  { name: SCREEN.PLAYER, navigators: ['root', 'tab'], isBare: true },
  { name: SCREEN.PAGE, navigators: ['tab'], load: getModularPage },
  { name: SCREEN.COLLECTION, navigators: ['tab'], load: getCollectionPage },
  { name: SCREEN.NOW_NEXT_COLLECTION, navigators: ['tab'] },
  { name: SCREEN.CHANNEL_DETAILS, navigators: ['tab'] },
  { name: SCREEN.DETAILS, navigators: ['tab'], getId: ({ params }) => params?.deeplink },
  { name: SCREEN.SEARCH, navigators: ['tab'], isBare: true },
  { name: SCREEN.WEB, navigators: ['tab'] },
  {
    name: SCREEN.LOGIN_REQUIRED_DIALOG,
    navigators: ['tab'],
    load: () => require('src/components/login/LoginRequiredDialog').LoginRequiredDialog,
  },
  { name: SCREEN.SETTINGS, navigators: ['tab'], title: SETTINGS_SECTION_TITLE },
  { name: SCREEN.LANGUAGE, navigators: ['tab'], title: SCREEN_APPSETTINGS_LANGUAGE },
  { name: SCREEN.PARENT_MENU_SCREEN, navigators: ['tab'] },
  { name: SCREEN.CUSTOM_SCREEN, navigators: ['tab'] },
  { name: SCREEN.VIDEO_QUALITY_SETTINGS, navigators: ['tab'], title: SETTINGS_VIDEO_QUALITY },
  { name: SCREEN.AGE_RATING, navigators: ['tab'], title: PROFILE_AGE_RATING_LIMIT_SELECTION_PAGE_TITLE },
  { name: SCREEN.CONSENTS_SETTINGS_LIST, navigators: ['tab'], title: SETTINGS_CONSENTS },
  { name: SCREEN.SUPPORT, navigators: ['tab'], title: SCREEN_SETTINGS_CUSTOMER_SERVICE },
  { name: SCREEN.ABOUT, navigators: ['root', 'tab'], title: SETTINGS_SYSTEM_INFORMATION },
  { name: SCREEN.DEV_PAGE, navigators: ['root', 'tab'], title: DEV_OPTIONS_TITLE },
];

const rootHeaderOptions: StackNavigationOptions = { headerShown: true, headerTitle: '' };
/**
 * No header and no animation. The first screens of a start also use this, because an animation would delay the next
 * screen.
 */
export const withoutAnimation: StackNavigationOptions = { headerShown: false, animation: 'none' };

const routeOf = ({ name, title, load, getId }: ScreenRecord) => ({
  name,
  getId,
  getComponent: load ?? getLazyScreen,
  initialParams: title ? { name: title } : undefined,
});

export const rootRoutes = screens
  .filter(({ navigators }) => navigators.includes('root'))
  .map((screen) => ({
    ...routeOf(screen),
    options: screen.isBare ? withoutAnimation : screen.title ? rootHeaderOptions : undefined,
  }));

/** The screens that every tab can open above its own page. */
export const tabRoutes = (isSportsPage: boolean) =>
  screens
    .filter(({ navigators }) => navigators.includes('tab'))
    .map((screen) => {
      const { initialParams, ...route } = routeOf(screen);
      const isPage = screen.name === SCREEN.PAGE || screen.name === SCREEN.COLLECTION;
      return {
        ...route,
        initialParams: isPage ? { isSportsPage } : initialParams,
        options: screen.isBare ? withoutAnimation : undefined,
      };
    });
