import { isWatchable } from 'src/components/playback/isWatchable';
import { getModuleStyle } from 'src/config/cardGeometry';
import type { DataSource } from 'src/config/types';
import { isUnpaid, type Purchase } from 'src/services/content/activePurchase';
import { PlaybackTypes, VodTypes } from 'src/services/content/enumerations';
import { latestWatchedEpisode } from 'src/services/content/latestWatchedEpisode';
import { allEpisodes } from 'src/services/content/seasons';
import type { Bookmark, ContentMetadata, SeriesDetails } from 'src/services/content/types';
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

/** The links that the guide creates end with this word. For such a link, the guide stays open below the player. */
const FROM_GUIDE = 'EPG';

export const isFromGuide = ({ url }: Deeplink) => url.endsWith(`/${FROM_GUIDE}`);

const LIVE_PLAY_DELAY_MS = 1000;
const PLAY_DELAY_MS = 500;

/** What the commands for a link depend on: the user, the menu, and what is open. */
export interface DeeplinkContext {
  isGuest: boolean;
  /** Whether the user is abroad. Users abroad can open every page, but can't play anything. */
  isGeoblocked: boolean;
  hasActiveProfile: boolean;
  /** Whether the profile selection is open or is still activating the chosen profile. */
  isChoosingProfile: boolean;
  profileCount: number;
  /** The names of the tabs for the entries of the main menu, which a link names by their position. */
  mainMenu: readonly string[];
  isPlayerOpen: boolean;
  /** Whether the tab shows its first page and nothing else is open. */
  isAtStart: boolean;
  /** The tab in which a link opens, named after its page of the main menu. */
  tab: string;
  /** The tabs that this user has. A child's menu doesn't contain all of them. */
  tabs: readonly string[];
  /** Where the back button of the opened page leads, if there is no page below. */
  backRoute?: SCREEN;
  /** True on the welcome screen, where a link neither loads nor plays anything. */
  isWelcomeMode: boolean;
}

export type DeeplinkCommand =
  | { do: 'resetTo'; route: SCREEN; params?: RouteParams }
  | { do: 'replaceScreen'; route: SCREEN.DETAILS; params: DetailsParams }
  | { do: 'openTab'; params: { screen: string } & Partial<RootParams> }
  | { do: 'waitForProfile'; url: string }
  /** Closes the player, which would otherwise keep playing below the new page. */
  | { do: 'leavePlayer' }
  /** Restores the default orientation and shows the system bars again, because the player may have changed them. */
  | { do: 'resetPresentation' }
  | { do: 'findChannel'; link: Deeplink }
  | { do: 'findDetails'; link: Deeplink }
  /** Opens the player without an item. It shows a spinner until it gets one. */
  | { do: 'openPlayer' }
  | { do: 'play'; link: Deeplink; afterMs: number; config: PlayerItemConfig }
  | { do: 'logOut' }
  | { do: 'openApp'; address: string; storeReference: string };

interface EntryOptions {
  /** Whether the link is followed even if no profile has been chosen. */
  force: boolean;
  /** Whether the link comes from outside the client, and not from one of its own pages. */
  initial: boolean;
  /** Whether the start-up screen is still open, so that the commands must replace it. */
  isLaunch?: boolean;
}

/**
 * Returns the first commands for a link. Without a link, the client has just started, and the commands only open the
 * tabs or the profile selection.
 */
export function enterByDeeplink(
  url: string | null | undefined,
  { force, initial, isLaunch = false }: EntryOptions,
  context: DeeplinkContext,
): DeeplinkCommand[] {
  if (!force && !context.isGuest && !context.hasActiveProfile) {
    return [{ do: 'resetTo', route: SCREEN.PROFILE_SELECT, params: { deeplink: url || null } }];
  }
  if (initial && !isLaunch && url && context.isChoosingProfile) {
    return opensNoPage(url) ? followDeeplink(url, context) : [{ do: 'waitForProfile', url }];
  }
  const toTabs: DeeplinkCommand = { do: 'resetTo', route: SCREEN.ROOT };
  if (!url) return [toTabs];
  // Whether to open the tabs before the link is followed. At a launch, the tabs always open, because they replace the
  // start-up screen. While the client is running, opening the tabs closes all open pages. This is only done if the link
  // comes from outside and the user has a single profile.
  const startsWithTabs = isLaunch || (initial && context.profileCount === 1 && !context.isAtStart);
  if (!startsWithTabs) return followDeeplink(url, context);
  const commands = followDeeplink(url, { ...context, isPlayerOpen: false });
  // A link that leads nowhere, or only to another app, closes nothing. A bank's app uses such a link to return the user
  // to an open payment page.
  const staysOnPage = !isLaunch && commands.every((command) => command.do === 'openApp');
  return staysOnPage ? commands : [toTabs, ...commands];
}

/**
 * Whether the link opens no page of the client, but signs out or opens another app. Such a link needs no active
 * profile.
 */
function opensNoPage(url: string) {
  const { action } = parseDeeplink(url);
  return action === DEEPLINKS_ACTIONS.ACTION || action === OPEN_APP;
}

function followDeeplink(url: string, context: DeeplinkContext): DeeplinkCommand[] {
  const link = parseDeeplink(url);
  // A link with the subject "live" leads to a channel, whose id is in `type` instead of `id`. So these links are
  // handled separately.
  if (link.subject === SWRVE_LIVE_TYPE) {
    return isContentAction(link.action) ? followToContent(link, link.type, context) : [];
  }
  switch (link.action) {
    case DEEPLINKS_ACTIONS.DETAIL:
    case DEEPLINKS_ACTIONS.PLAY:
      return followToContent(link, link.id, context);
    case DEEPLINKS_ACTIONS.ACTION:
      return link.subject === DEEPLINKS_ACTIONS.ACTION_LOGOUT ? [{ do: 'resetPresentation' }, { do: 'logOut' }] : [];
    case DEEPLINKS_ACTIONS.MEDIA_LIST:
      return link.subject ? openTab(mediaList(link.subject, context), context) : [];
    case DEEPLINKS_ACTIONS.MENU: {
      const screen = context.mainMenu[Number.parseInt(link.subject || '0', 10)];
      return screen ? openTab({ screen }, context) : [];
    }
    case OPEN_APP:
      return [{ do: 'openApp', ...parseAppLink(link) }];
    default:
      return [];
  }
}

const openTab = (
  params: { screen: string } & Partial<RootParams>,
  { isPlayerOpen }: DeeplinkContext,
): DeeplinkCommand[] => [
  { do: 'resetPresentation' },
  ...(isPlayerOpen ? [{ do: 'leavePlayer' } as const] : []),
  { do: 'openTab', params },
];

const isContentAction = (action: string) => action === DEEPLINKS_ACTIONS.DETAIL || action === DEEPLINKS_ACTIONS.PLAY;

function followToContent(link: Deeplink, contentId: string, context: DeeplinkContext): DeeplinkCommand[] {
  if (!contentId) return [];
  if (context.isGuest || (context.isGeoblocked && link.action === DEEPLINKS_ACTIONS.PLAY)) {
    const params = { show: true, customBackRoute: context.backRoute };
    return [{ do: 'openTab', params: inTab(context, SCREEN.LOGIN_REQUIRED_DIALOG, params) }];
  }
  const isLive = link.subject === SWRVE_LIVE_TYPE;
  if (!isLive && link.action === DEEPLINKS_ACTIONS.DETAIL) return openDetails(link, linkedItem(link), context);
  if (context.isWelcomeMode) return [];
  if (isLive) return [{ do: 'findChannel', link }];
  return [...(isFromGuide(link) ? [{ do: 'openPlayer' } as const] : []), { do: 'findDetails', link }];
}

function openDetails(link: Deeplink, item: ContentMetadata, context: DeeplinkContext): DeeplinkCommand[] {
  const params = { item, isDeeplink: true, deeplink: link.url, customBackRoute: context.backRoute };
  return [
    { do: 'resetPresentation' },
    context.isPlayerOpen
      ? { do: 'replaceScreen', route: SCREEN.DETAILS, params }
      : { do: 'openTab', params: inTab(context, SCREEN.DETAILS, params) },
  ];
}

const inTab = (
  { tab, tabs }: Pick<DeeplinkContext, 'tab' | 'tabs'>,
  screen: SCREEN,
  params: RouteParams,
): RootParams => ({
  screen: tabs.includes(tab) ? tab : (tabs[0] ?? tab),
  // With `initial: false`, the tab's first page opens below the linked page. If there were no page below, neither the
  // back button nor the tab could close the linked page.
  params: { screen, params, initial: false },
});

function mediaList(id: string, { tabs }: DeeplinkContext): RootParams {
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

/** Returns the next commands for a live link, when the current programmes of all channels have loaded. */
export function followChannel(
  link: Deeplink,
  channels: readonly ContentMetadata[],
  context: DeeplinkContext,
): DeeplinkCommand[] {
  const channel = channels.find(({ channel_id }) => channel_id === link.type);
  if (!channel) return [];
  if (link.action === DEEPLINKS_ACTIONS.DETAIL) {
    return openDetails(link, { ...channel.now, channel_id: channel.channel_id }, context);
  }
  return playChannel(link, { videoItem: channel.now, nowNextItem: channel }, context);
}

/** Returns the commands that play a channel: at once, unless the tabs have to open first. */
export function playChannel(link: Deeplink, config: PlayerItemConfig, context: DeeplinkContext): DeeplinkCommand[] {
  const play = { do: 'play', link, config } as const;
  if (isFromGuide(link) || context.isPlayerOpen || context.isAtStart) return [{ ...play, afterMs: 0 }];
  return [
    { do: 'resetTo', route: SCREEN.ROOT, params: { screen: context.tab } },
    { ...play, afterMs: LIVE_PLAY_DELAY_MS },
  ];
}

/**
 * Whether the item or one of its episodes is for rent. A play link then needs the user's purchases before it can
 * continue.
 */
export const hasRentals = (details: ContentMetadata): boolean =>
  [details, ...allEpisodes(details.seasons)].some(({ vod_type }) => vod_type === VodTypes.TVOD);

interface Viewing {
  bookmarks?: Readonly<Record<string, Bookmark>>;
  purchases: readonly Purchase[] | undefined;
  nowMs: number;
}

/**
 * Returns the next commands for a play link, once the request for the item's details has ended. If the user hasn't paid
 * for the item, the commands open its details page, where the user can buy or rent it. If the details could not be
 * loaded, they open the same page, which requests them again and otherwise shows an error.
 */
export function followDetails(
  link: Deeplink,
  details: ContentMetadata | undefined,
  context: DeeplinkContext,
  { bookmarks = {}, purchases, nowMs }: Viewing,
): DeeplinkCommand[] {
  const playback = details && linkedPlayback(link, details, bookmarks, nowMs);
  if (!playback || isUnpaid(playback.videoItem, purchases, nowMs)) return openDetails(link, linkedItem(link), context);
  const afterMs = context.isPlayerOpen ? 0 : PLAY_DELAY_MS;
  return [{ do: 'play', link, afterMs, config: { playbackType: PlaybackTypes.movie, ...playback } }];
}

/** Returns what to play for a link. For a series, that is one of its episodes. */
function linkedPlayback(
  link: Deeplink,
  details: ContentMetadata,
  bookmarks: Readonly<Record<string, Bookmark>>,
  nowMs: number,
): PlayerItemConfig & { videoItem: ContentMetadata } {
  const namesEpisode = !!link.season && !!link.episode;
  if (!namesEpisode && link.type !== 'series') return { videoItem: { ...details } };

  const episodes = allEpisodes(details.seasons);
  const named =
    namesEpisode &&
    episodes.find((one) => one.season_no === Number(link.season) && one.episode_no === Number(link.episode));
  const canWatch = (episode: ContentMetadata) => isWatchable(episode, nowMs);
  const next = latestWatchedEpisode(details.seasons, bookmarks, canWatch);
  // The next episode may only be announced. The player would then show what its channel broadcasts now.
  const latest = next && canWatch(next) ? next : undefined;
  return {
    videoItem: { ...(named || latest || episodes.find(canWatch) || episodes[0] || details) },
    bookmark: named ? undefined : bookmarks[latest?.id ?? '']?.currentPosition,
    seasonsData: details as SeriesDetails,
  };
}
