import type { AppPageConfig, CardGeometry, ModuleCollection, UserAvatar } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';
import type { Profile } from 'src/services/profiles/profileTypes';
import type { SettingsPageParams } from 'src/services/settings/settingsMenuItem';
import type { RootParams, RouteParams, SCREEN } from './screens';

export interface DetailsParams {
  item: ContentMetadata;
  /** The episode that the page shows now, so that it is shown again when the page reloads after a lost connection. */
  shownEpisode?: Pick<ContentMetadata, 'id' | 'season_no' | 'episode_no'>;
  /** Where the item was pressed, for analytics. */
  prevScreen?: string;
  stripeTitle?: string;
  isDeeplink?: boolean;
  deeplink?: string;
  /** True if the page was opened from the full-screen player, where the phone is in landscape orientation. */
  isFromPlayer?: boolean;
  /** The route that the back button opens if there is no screen below. */
  customBackRoute?: string;
}

export interface PageParams {
  moduleConfig: AppPageConfig;
  isRoot?: boolean;
  isSportsPage?: boolean;
}

export interface CollectionParams {
  title?: string;
  collection?: ModuleCollection;
  moduleStyle?: Partial<CardGeometry>;
  template?: string;
  /** The number of items, if the row knows it. */
  totalItems?: number;
  searchTerm?: string;
  isRoot?: boolean;
  isDeeplink?: boolean;
  hideContentMarker?: boolean;
}

export interface ChannelDetailsParams {
  title?: string;
  channelId?: string;
}

export interface WebParams {
  uri?: string;
  /** The header's title. */
  name?: string;
  /** What kind of link was followed, for analytics. */
  linkType?: string;
}

interface AboutParams {
  /** The header's title. */
  name?: string;
  /** True if the back button opens the welcome screen. */
  backToLogin?: boolean;
}

export interface PersonalizeScreenParams {
  isGuest?: boolean;
  shouldIgnoreConsents?: boolean;
  /** The key of the text that the user sees while waiting. */
  loadingTextKey?: string;
  /** The sign-on screens set this, but it has no effect. */
  shouldRedirect?: boolean;
}

export interface ProfileSelectParams {
  /** True if a profile is already active and the tabs are open below. */
  isOpenedFromHeader?: boolean;
  deeplink?: string;
}

export interface ProfileAvatarCollectionParams {
  /** The avatar to mark as chosen. */
  selectedProfileKey?: string;
  handleOnPress: (avatar: UserAvatar) => void;
}

export interface ProfileDeleteEditParams {
  /** The profile when the user opened it. Only changed fields are saved. */
  profile: Profile;
  index?: number;
  /** Ends the edit mode of the profile selection, which is open below this screen. */
  closeEditMode?: () => void;
}

interface SearchParams {
  /** The term whose results are visible, so that they are shown again when the screen reloads. */
  searched?: string;
}

interface LoginRequiredParams {
  show?: boolean;
  customBackRoute?: string;
}

/** The params of each screen. Screens that are not listed here have none. */
interface ParamsByScreen {
  [SCREEN.ROOT]: Partial<RootParams> | undefined;
  [SCREEN.DETAILS]: DetailsParams;
  [SCREEN.PAGE]: PageParams;
  [SCREEN.MODULAR_ROOT]: PageParams;
  [SCREEN.COLLECTION]: CollectionParams;
  [SCREEN.CATCHUP_PAGE]: CollectionParams;
  [SCREEN.NOW_NEXT_COLLECTION]: CollectionParams;
  [SCREEN.CHANNEL_DETAILS]: ChannelDetailsParams;
  [SCREEN.SEARCH]: SearchParams | undefined;
  [SCREEN.WEB]: WebParams;
  [SCREEN.LANGUAGE]: SettingsPageParams;
  [SCREEN.PARENT_MENU_SCREEN]: SettingsPageParams;
  [SCREEN.CUSTOM_SCREEN]: SettingsPageParams;
  [SCREEN.VIDEO_QUALITY_SETTINGS]: SettingsPageParams;
  [SCREEN.ABOUT]: AboutParams | undefined;
  [SCREEN.PERSONALIZE_SCREEN]: PersonalizeScreenParams | undefined;
  [SCREEN.PROFILE_SELECT]: ProfileSelectParams | undefined;
  [SCREEN.PROFILE_AVATAR_COLLECTION]: ProfileAvatarCollectionParams;
  [SCREEN.PROFILE_DELETE_EDIT]: ProfileDeleteEditParams;
  [SCREEN.LOGIN_REQUIRED_DIALOG]: LoginRequiredParams | undefined;
  [SCREEN.TV_PROVIDER_SSO_LOGIN]: { fromSplash?: boolean } | undefined;
}

/** The params of a route. A route that is named after a configured page accepts any params. */
export type ParamsOf<Name extends string> = Name extends keyof ParamsByScreen
  ? ParamsByScreen[Name]
  : Name extends SCREEN
    ? undefined
    : RouteParams | undefined;

/** The arguments after the screen's name. They are optional if the screen has no required params. */
export type OpeningParams<Name extends string> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];
