import type { ComponentType } from 'react';
import { SCREEN } from 'src/services/navigation/screens';

type Screen = ComponentType<any>;

/**
 * The screens that nobody sees first, by route name. Browsers load them together in one file while the first screens
 * show. The code of each runs when it first opens.
 */
export const laterScreens: Partial<Record<string, () => Screen>> = {
  [SCREEN.ABOUT]: () => require('src/screens/Settings/AboutPage').AboutPage,
  [SCREEN.AGE_RATING]: () => require('src/screens/Settings/AgeRatingPage').AgeRatingPage,
  [SCREEN.CHANNEL_DETAILS]: () => require('src/screens/ModularPage/ChannelDetailsScreen').ChannelDetailsScreen,
  [SCREEN.CONSENTS_SETTINGS_LIST]: () => require('src/screens/Settings/ConsentsSettingsList').ConsentsSettingsList,
  [SCREEN.CUSTOM_SCREEN]: () => require('src/screens/Settings/CustomPage').CustomPage,
  [SCREEN.DETAILS]: () => require('src/screens/Detail/DetailPage').DetailPage,
  [SCREEN.DEV_PAGE]: () => require('src/screens/Settings/DevPage').DevPage,
  // No screen, but as late: it lies above all of them.
  CAST_DIALOG: () => require('src/components/cast/dialog/CastModal').CastModal,
  // What a page of this intent shows in place of its modules.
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
