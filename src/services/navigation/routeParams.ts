import type { AppPageConfig, CardGeometry, ModuleCollection, UserAvatar } from 'src/config/types';
import type { ContentMetadata } from 'src/services/content/types';
import type { Profile } from 'src/services/profiles/profileTypes';
import type { SettingsPageParams } from 'src/services/settings/settingsMenuItem';
import type { RootParams, RouteParams, SCREEN } from './screens';

export interface DetailsParams {
  item: ContentMetadata;
  /** The episode that the page has gone on to: it is built anew when a lost connection is back. */
  shownEpisode?: Pick<ContentMetadata, 'season_no' | 'episode_no'>;
  /** Where the item was pressed, for analytics. */
  prevScreen?: string;
  stripeTitle?: string;
  isDeeplink?: boolean;
  deeplink?: string;
  /** Opened from the full-screen player, in which a phone lies on its side. */
  isFromPlayer?: boolean;
  /** Where the back button leads when nothing lies below. */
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
  /** How many items it has, as far as the row knows. */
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
  /** Back leads to the welcome screen. */
  backToLogin?: boolean;
}

export interface PersonalizeScreenParams {
  isGuest?: boolean;
  shouldIgnoreConsents?: boolean;
  /** What the user reads while waiting; a text key. */
  loadingTextKey?: string;
  /** Set by the sign-on screens; the start-up is the same with and without. */
  shouldRedirect?: boolean;
}

export interface ProfileSelectParams {
  /** A profile is in use, and the tabs lie below. */
  isOpenedFromHeader?: boolean;
  deeplink?: string;
}

export interface ProfileAvatarCollectionParams {
  /** The avatar to mark as chosen. */
  selectedProfileKey?: string;
  handleOnPress: (avatar: UserAvatar) => void;
}

export interface ProfileDeleteEditParams {
  /** As it was when pressed: only what differs from it is saved. */
  profile: Profile;
  index?: number;
  /** Ends the edit mode of the selection below. */
  closeEditMode?: () => void;
}

interface SearchParams {
  /** The term whose results stand there, so that they come back when the screen loads afresh. */
  searched?: string;
}

interface LoginRequiredParams {
  show?: boolean;
  customBackRoute?: string;
}

/** What each screen is opened with. Screens that are not named here take nothing. */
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

/** The parameters of a route. Routes named after a configured page's title take those of a page. */
export type ParamsOf<Name extends string> = Name extends keyof ParamsByScreen
  ? ParamsByScreen[Name]
  : Name extends SCREEN
    ? undefined
    : RouteParams | undefined;

/** What follows the name when a screen is opened: nothing where it takes nothing or needs nothing. */
export type OpeningParams<Name extends string> =
  undefined extends ParamsOf<Name> ? [params?: ParamsOf<Name>] : [params: ParamsOf<Name>];
