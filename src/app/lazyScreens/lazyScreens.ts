import type { ComponentType } from 'react';
import { SCREEN } from 'src/services/navigation/screens';

type Screen = ComponentType<any>;

/**
 * The screens that are not needed at the start, by route name. Browsers load them together in one file while the first
 * screens are visible. A screen's code runs when the screen first opens.
 */
export const lazyScreens: Partial<Record<string, () => Screen>> = {
  [SCREEN.ABOUT]: () => require('src/screens/Settings/AboutPage').AboutPage,
  [SCREEN.AGE_RATING]: () => require('src/screens/Settings/AgeRatingPage').AgeRatingPage,
  [SCREEN.CHANNEL_DETAILS]: () => require('src/screens/ModularPage/ChannelDetailsScreen').ChannelDetailsScreen,
  [SCREEN.CONSENTS_SETTINGS_LIST]: () => require('src/screens/Settings/ConsentsSettingsList').ConsentsSettingsList,
  [SCREEN.CUSTOM_SCREEN]: () => require('src/screens/Settings/CustomPage').CustomPage,
  [SCREEN.DETAILS]: () => require('src/screens/Detail/DetailPage').DetailPage,
  [SCREEN.DEV_PAGE]: () => require('src/screens/Settings/DevPage').DevPage,
  // Not a screen, but a dialog above all screens that also loads later.
  CAST_DIALOG: () => require('../castDialog/CastModal').CastModal,
  // The programme guide. A page of the configuration with the intent "EPG" shows the guide instead of rows.
  EPG: () => require('src/screens/EPG/EPGWrapper').EPGWrapper,
  [SCREEN.LANDING_SCREEN]: () => require('src/screens/Onboarding/LandingScreen').LandingScreen,
  [SCREEN.LANGUAGE]: () => require('src/screens/Settings/LanguagePage').LanguagePage,
  [SCREEN.LOGIN_SCREEN]: () => require('src/screens/Onboarding/LoginScreen').LoginScreen,
  [SCREEN.NOW_NEXT_COLLECTION]: () => require('src/screens/ModularPage/NowNextCollection').NowNextCollection,
  [SCREEN.PARENT_MENU_SCREEN]: () => require('src/screens/Settings/ParentMenuPage').ParentMenuPage,
  [SCREEN.PLAYER]: () => require('src/screens/Player/Player').Player,
  [SCREEN.PROFILE_ADD]: () => require('src/screens/Profiles/ProfileAdd').ProfileAdd,
  [SCREEN.PROFILE_AVATAR_COLLECTION]: () =>
    require('src/screens/Profiles/ProfileAvatarCollection').ProfileAvatarCollection,
  [SCREEN.PROFILE_DELETE_EDIT]: () => require('src/screens/Profiles/ProfileDeleteEdit').ProfileDeleteEdit,
  [SCREEN.PROFILE_SELECT]: () => require('src/screens/Profiles/ProfileSelect').ProfileSelect,
  [SCREEN.SEARCH]: () => require('src/screens/Search/SearchModularScreen').SearchModularScreen,
  [SCREEN.SETTINGS]: () => require('src/screens/Settings/SettingsPage').SettingsPage,
  [SCREEN.SSO_REGISTER]: () => require('src/screens/Onboarding/SSORegisterPage').SSORegisterPage,
  [SCREEN.SUPPORT]: () => require('src/screens/Settings/SupportPage').SupportPage,
  [SCREEN.TV_PROVIDER_SSO_LOGIN]: () =>
    require('src/screens/Onboarding/TVProviderSSOLoginScreen').TVProviderSSOLoginScreen,
  [SCREEN.VIDEO_QUALITY_SETTINGS]: () => require('src/screens/Settings/VideoQualityPage').VideoQualityPage,
  [SCREEN.WEB]: () => require('src/screens/Settings/WebPage').WebPage,
};
