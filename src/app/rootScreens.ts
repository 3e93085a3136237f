import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { DEV_OPTIONS_TITLE, SETTINGS_SYSTEM_INFORMATION } from 'src/config/settingsTextKeys';
import { type RouteParams, SCREEN } from 'src/services/navigation/screens';
import { getLaterScreen } from './laterScreens/LaterScreen';

interface RootScreen {
  name: SCREEN;
  getComponent: () => ComponentType<any>;
  options?: StackNavigationOptions;
  initialParams?: RouteParams;
}

const withHeader: StackNavigationOptions = { headerShown: true, headerTitle: '' };

/**
 * The root stack; it starts with the first screen. Each one's code runs when it first opens, so that the first picture
 * waits for no player and no tabs.
 */
export const rootScreens: readonly RootScreen[] = [
  {
    name: SCREEN.SPLASH_ANIMATION_SCREEN,
    getComponent: () => require('src/screens/Onboarding/SplashAnimationScreen').SplashAnimationScreen,
  },
  { name: SCREEN.LANDING_SCREEN, getComponent: () => require('src/screens/Onboarding/LandingScreen').LandingScreen },
  {
    name: SCREEN.ABOUT,
    getComponent: getLaterScreen,
    options: withHeader,
    initialParams: { name: SETTINGS_SYSTEM_INFORMATION },
  },
  {
    name: SCREEN.DEV_PAGE,
    getComponent: getLaterScreen,
    options: withHeader,
    initialParams: { name: DEV_OPTIONS_TITLE },
  },
  {
    name: SCREEN.PERSONALIZE_SCREEN,
    getComponent: () => require('src/screens/Onboarding/PersonalizeScreen').PersonalizeScreen,
  },
  {
    name: SCREEN.TV_PROVIDER_SSO_LOGIN,
    getComponent: () => require('src/screens/Onboarding/TVProviderSSOLoginScreen').TVProviderSSOLoginScreen,
  },
  { name: SCREEN.WELCOME_SCREEN, getComponent: () => require('src/screens/Onboarding/WelcomeScreen').WelcomeScreen },
  { name: SCREEN.LOGIN_SCREEN, getComponent: () => require('src/screens/Onboarding/LoginScreen').LoginScreen },
  { name: SCREEN.PLAYER, getComponent: getLaterScreen, options: { animation: 'none' } },
  { name: SCREEN.PROFILE_SELECT, getComponent: getLaterScreen },
  { name: SCREEN.PROFILE_ADD, getComponent: getLaterScreen },
  { name: SCREEN.PROFILE_DELETE_EDIT, getComponent: getLaterScreen },
  { name: SCREEN.PROFILE_AVATAR_COLLECTION, getComponent: getLaterScreen },
  { name: SCREEN.ROOT, getComponent: () => require('./tabs/TabNavigator').TabNavigator },
  { name: SCREEN.SSO_LOGIN, getComponent: () => require('src/screens/Onboarding/SSOLoginPage').SSOLoginPage },
  { name: SCREEN.SSO_REGISTER, getComponent: () => require('src/screens/Onboarding/SSORegisterPage').SSORegisterPage },
];
