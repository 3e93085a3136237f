import { getModuleStyle } from 'src/config/cardGeometry';
import type { DataSource } from 'src/config/types';
import { isUnpaid, type Purchase } from 'src/services/content/activePurchase';
import { PlaybackTypes, VodTypes } from 'src/services/content/enumerations';
import { latestWatchedEpisode } from 'src/services/content/latestWatchedEpisode';
import { allEpisodes } from 'src/services/content/seasons';
import type { Bookmark, ChannelMetadata, ContentMetadata, SeriesDetails } from 'src/services/content/types';
import type { DetailsParams } from 'src/services/navigation/routeParams';
import {
  MODULE_MAIN_MENU_HOME_SCREEN_NAME,
  type RootParams,
  type RouteParams,
  SCREEN,
} from 'src/services/navigation/screens';
import type { PlayerItemConfig } from 'src/store/player/types';
import { SWRVE_LIVE_TYPE } from 'src/tracking/events/eventNames';
import { DEEPLINKS_ACTIONS, type Deeplink, linkedItem, OPEN_APP, parseAppLink, parseDeeplink } from './parseDeeplink';

export const MEDIALIST_METHOD_TYPE = 'medialist';

/** Marks live links that the guide makes: the guide stays open below the player. */
const FROM_GUIDE = 'EPG';

const LIVE_PLAY_DELAY_MS = 1000;
const PLAY_DELAY_MS = 500;

/** Who follows a link, and from where. */
export interface Follower {
  isGuest: boolean;
  /** May look at everything from abroad, but play nothing. */
  isGeoblocked: boolean;
  /** Empty until there is a session. */
  entitlementTag: string;
  hasActiveProfile: boolean;
  /** "Who is watching?" is open, or its answer is being put to use. */
  isChoosingProfile: boolean;
  profileCount: number;
  mainMenu: readonly { title?: string }[];
  isPlayerOpen: boolean;
  /** The tab below shows its first page, and nothing else is open. */
  isAtStart: boolean;
  /** The main-menu page in whose tab a link opens. */
  tab: string;
  /** The tabs that this viewer has: a child's menu lacks some. */
  tabs: readonly string[];
  /** Where the opened page's back button leads, when there is nothing below it to go back to. */
  backRoute?: SCREEN;
  /** The welcome screen only looks at links. */
  isWelcomeMode: boolean;
}

export type DeeplinkCommand =
  | { do: 'resetTo'; route: SCREEN; params?: RouteParams }
  | { do: 'replaceScreen'; route: SCREEN.DETAILS; params: DetailsParams }
  | { do: 'openTab'; params: { screen: string } & Partial<RootParams> }
  | { do: 'waitForProfile'; url: string }
  /** The player would play on below the page that opens. */
  | { do: 'leavePlayer' }
  /** Leaves what only the player needs: a turned screen and hidden system bars. */
  | { do: 'resetPresentation' }
  | { do: 'findChannel'; link: Deeplink }
  | { do: 'findDetails'; link: Deeplink }
  | { do: 'play'; link: Deeplink; afterMs: number; config: PlayerItemConfig }
  | { do: 'logOut' }
  | { do: 'openApp'; address: string; storeReference: string };

interface Entrance {
  /** Goes on without a chosen profile. */
  force: boolean;
  /** The link comes from outside and not from one of the client's own pages. */
  initial: boolean;
  /** The start-up screen waits for this to be led away from it. */
  isLaunch?: boolean;
}

/** The first steps of a link, or of a start without one. */
export function enterByDeeplink(
  url: string | null | undefined,
  { force, initial, isLaunch = false }: Entrance,
  follower: Follower,
): DeeplinkCommand[] {
  if (!force && !follower.isGuest && !follower.hasActiveProfile) {
    return [{ do: 'resetTo', route: SCREEN.PROFILE_SELECT, params: { deeplink: url || null } }];
  }
  if (initial && !isLaunch && url && follower.isChoosingProfile) {
    return opensNoPage(url) ? followDeeplink(url, follower) : [{ do: 'waitForProfile', url }];
  }
  const toTabs: DeeplinkCommand = { do: 'resetTo', route: SCREEN.ROOT };
  if (!url) return [toTabs];
  // A launch link may open nothing, or only the player: without the tabs the start-up screen would stay below for ever.
  const startsWithTabs = isLaunch || (initial && follower.profileCount === 1 && !follower.isAtStart);
  if (!startsWithTabs) return followDeeplink(url, follower);
  return [toTabs, ...followDeeplink(url, { ...follower, isPlayerOpen: false })];
}

/** Signs out or leads to another app, for which it doesn't matter who is watching. */
function opensNoPage(url: string) {
  const { action } = parseDeeplink(url);
  return action === DEEPLINKS_ACTIONS.ACTION || action === OPEN_APP;
}

function followDeeplink(url: string, follower: Follower): DeeplinkCommand[] {
  if (!follower.entitlementTag) return [];
  const link = parseDeeplink(url);
  // "live" counts before the action: no menu entry, list or action has that name.
  if (link.subject === SWRVE_LIVE_TYPE) {
    return isContentAction(link.action) ? followToContent(link, link.type, follower) : [];
  }
  switch (link.action) {
    case DEEPLINKS_ACTIONS.DETAIL:
    case DEEPLINKS_ACTIONS.PLAY:
      return followToContent(link, link.id, follower);
    case DEEPLINKS_ACTIONS.ACTION:
      return [
        { do: 'resetPresentation' },
        ...(link.subject === DEEPLINKS_ACTIONS.ACTION_LOGOUT ? [{ do: 'logOut' } as const] : []),
      ];
    case DEEPLINKS_ACTIONS.MEDIA_LIST:
      return link.subject ? openTab(mediaList(link.subject, follower), follower) : [];
    case DEEPLINKS_ACTIONS.MENU: {
      const screen = follower.mainMenu[Number.parseInt(link.subject || '0', 10)]?.title;
      return screen ? openTab({ screen }, follower) : [{ do: 'resetPresentation' }];
    }
    case OPEN_APP:
      return [{ do: 'openApp', ...parseAppLink(link) }];
    default:
      return [];
  }
}

const openTab = (params: { screen: string } & Partial<RootParams>, { isPlayerOpen }: Follower): DeeplinkCommand[] => [
  { do: 'resetPresentation' },
  ...(isPlayerOpen ? [{ do: 'leavePlayer' } as const] : []),
  { do: 'openTab', params },
];

const isContentAction = (action: string) => action === DEEPLINKS_ACTIONS.DETAIL || action === DEEPLINKS_ACTIONS.PLAY;

function followToContent(link: Deeplink, contentId: string, follower: Follower): DeeplinkCommand[] {
  if (!contentId) return [];
  if (follower.isGuest || (follower.isGeoblocked && link.action === DEEPLINKS_ACTIONS.PLAY)) {
    const params = { show: true, customBackRoute: follower.backRoute };
    return [{ do: 'openTab', params: inTab(follower, SCREEN.LOGIN_REQUIRED_DIALOG, params) }];
  }
  const isLive = link.subject === SWRVE_LIVE_TYPE;
  if (!isLive && link.action === DEEPLINKS_ACTIONS.DETAIL) return openDetails(link, linkedItem(link), follower);
  return follower.isWelcomeMode ? [] : [{ do: isLive ? 'findChannel' : 'findDetails', link }];
}

function openDetails(link: Deeplink, item: ContentMetadata, follower: Follower): DeeplinkCommand[] {
  const params = { item, isDeeplink: true, deeplink: link.url, customBackRoute: follower.backRoute };
  return [
    { do: 'resetPresentation' },
    follower.isPlayerOpen
      ? { do: 'replaceScreen', route: SCREEN.DETAILS, params }
      : { do: 'openTab', params: inTab(follower, SCREEN.DETAILS, params) },
  ];
}

const inTab = ({ tab, tabs }: Pick<Follower, 'tab' | 'tabs'>, screen: SCREEN, params: RouteParams): RootParams => ({
  screen: tabs.includes(tab) ? tab : (tabs[0] ?? tab),
  // Without a page below, the opened one could not be left: neither by its buttons nor by its tab.
  params: { screen, params, initial: false },
});

function mediaList(id: string, { tabs }: Follower): RootParams {
  const datasource: DataSource = {
    Service: 'Mixed',
    request: { method: MEDIALIST_METHOD_TYPE },
    params: { filter: [`id[${id}]`, 'source[cw]', 'includeLte[true]'] },
  };
  return inTab({ tab: MODULE_MAIN_MENU_HOME_SCREEN_NAME, tabs }, SCREEN.COLLECTION, {
    collection: { datasource },
    title: id,
    template: 'LANDSCAPE_M',
    moduleStyle: getModuleStyle('LANDSCAPE_M').collection,
    isDeeplink: true,
  });
}

/**
 * Goes on with a live link once it is known what all channels show. The link's own `listedChannel` plays where the guide
 * knows nothing of it.
 */
export function followChannel(
  link: Deeplink,
  channels: readonly ContentMetadata[],
  follower: Follower,
  listedChannel?: ChannelMetadata,
): DeeplinkCommand[] {
  const channel = channels.find(({ channel_id }) => channel_id === link.type);
  if (!channel) return [];
  if (link.action === DEEPLINKS_ACTIONS.DETAIL) {
    return openDetails(link, { ...channel.now, channel_id: channel.channel_id }, follower);
  }
  const play: DeeplinkCommand = {
    do: 'play',
    link,
    afterMs: LIVE_PLAY_DELAY_MS,
    config: { videoItem: channel.now?.id ? channel.now : (listedChannel ?? channel.now), nowNextItem: channel },
  };
  if (link.id === FROM_GUIDE || follower.isPlayerOpen || follower.isAtStart) return [play];
  return [{ do: 'resetTo', route: SCREEN.ROOT, params: { screen: follower.tab } }, play];
}

/** Whether a play link needs the user's purchases to go on with these details. */
export const hasRentals = (details: ContentMetadata): boolean =>
  [details, ...allEpisodes(details.seasons)].some(({ vod_type }) => vod_type === VodTypes.TVOD);

interface Viewing {
  bookmarks?: Readonly<Record<string, Bookmark>>;
  purchases: readonly Purchase[] | undefined;
  nowMs: number;
}

/** Goes on with a play link once the item's details are there. What has yet to be paid for shows its page, with the offers. */
export function followDetails(
  link: Deeplink,
  details: ContentMetadata,
  follower: Follower,
  { bookmarks = {}, purchases, nowMs }: Viewing,
): DeeplinkCommand[] {
  const playback = linkedPlayback(link, details, bookmarks);
  if (isUnpaid(playback.videoItem, purchases, nowMs)) return openDetails(link, linkedItem(link), follower);
  return [{ do: 'play', link, afterMs: PLAY_DELAY_MS, config: { playbackType: PlaybackTypes.movie, ...playback } }];
}

/** A series needs an episode to be chosen. */
function linkedPlayback(
  link: Deeplink,
  details: ContentMetadata,
  bookmarks: Readonly<Record<string, Bookmark>>,
): PlayerItemConfig & { videoItem: ContentMetadata } {
  const namesEpisode = !!link.season && !!link.episode;
  if (!namesEpisode && link.type !== 'series') return { videoItem: { ...details } };

  const episodes = allEpisodes(details.seasons);
  const named =
    namesEpisode &&
    episodes.find((one) => one.season_no === Number(link.season) && one.episode_no === Number(link.episode));
  const latest = latestWatchedEpisode(details.seasons, bookmarks);
  return {
    videoItem: { ...(named || latest || episodes[0] || details) },
    bookmark: named ? undefined : bookmarks[latest?.id ?? '']?.currentPosition,
    seasonsData: details as SeriesDetails,
  };
}
