import { getInitialUrl } from 'src/platform/linking';
import type { ContentMetadata } from 'src/services/content/types';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import {
  closePagesOfTab,
  getCurrentRoute,
  isAtStartOfTab,
  isPlayerScreen,
  isScreenOpen,
  navigateToScreen,
  navigationRef,
  redirectTo,
  replaceWithTabScreen,
  setScreenParams,
  watchCurrentScreen,
} from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { onAfterHidePlayerModal } from 'src/services/orientation/playerModal';
import { withTimeout } from 'src/services/time/withTimeout';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import { selectHomeTab, selectMainMenuConfig, selectMainMenuPagesConfig } from 'src/store/config/selectors';
import { store } from 'src/store/core/store';
import { showPlayer } from 'src/store/player/actions';
import { selectActiveProfile, selectProfiles } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { loadPurchases } from 'src/store/stripe/loadPurchases';
import { selectChannelById, selectPurchasedContent } from 'src/store/stripe/selectors';
import { logout, type ResettableNavigation, setInitialDeeplinkHandled } from 'src/store/user/actions';
import {
  selectDeeplinkHandled,
  selectIfGeoblocked,
  selectIfHasViewer,
  selectIfLogoutRequestPending,
  selectIfUserIsGuest,
} from 'src/store/user/selectors';
import {
  type DeeplinkCommand,
  type DeeplinkContext,
  enterByDeeplink,
  followChannel,
  followDetails,
  hasRentals,
  isFromGuide,
  playChannel,
} from './followDeeplink';
import { openDeeplink } from './openDeeplink';
import { DEEPLINKS_ACTIONS, type Deeplink, linkedItem } from './parseDeeplink';

interface Dependencies extends Pick<DeeplinkContext, 'backRoute' | 'isWelcomeMode'> {
  /** The id of the page with which the tab of the calling screen begins. Undefined outside the tabs. */
  tabPage?: string;
  navigation: ResettableNavigation;
  /** Returns undefined if the details could not be loaded. */
  getDetails: (item: ContentMetadata) => Promise<ContentMetadata | undefined>;
  /** Returns the current and next programmes of all channels, or undefined if they could not be loaded. */
  getChannels: () => Promise<readonly ContentMetadata[] | undefined>;
}

const STARTING_SCREENS: readonly (string | undefined)[] = [SCREEN.SPLASH_ANIMATION_SCREEN, SCREEN.PERSONALIZE_SCREEN];

/**
 * A link that has arrived while the client was starting. The client follows it after opening the tabs, because opening
 * the tabs closes all other pages.
 */
let linkDuringStart: string | undefined;

/**
 * The timer that starts the playback of a link. All handlers share it, so that a newer link replaces the playback of an
 * older one.
 */
let playTimer: ReturnType<typeof setTimeout> | undefined;

/** The number of links followed so far. */
let latestLink = 0;

/** Counts a new link. The returned function tells whether it is still the latest one. */
function startLink(): () => boolean {
  const thisLink = ++latestLink;
  return () => thisLink === latestLink;
}

/**
 * Creates the functions that follow links. `followDeeplink.ts` decides what a link does and returns commands, which
 * these functions carry out.
 */
export function createDeeplinkHandler({ navigation, getDetails, getChannels, tabPage, ...origin }: Dependencies) {
  const context = (): DeeplinkContext => {
    const state = store.getState();
    const tabs = selectMainMenuPagesConfig(state);
    const tab = tabs.find(({ config }) => config.id === tabPage)?.name ?? selectHomeTab(state);
    return {
      ...origin,
      tab,
      isGuest: selectIfUserIsGuest(state),
      isGeoblocked: selectIfGeoblocked(state),
      hasActiveProfile: !!selectActiveProfile(state)?.id,
      isChoosingProfile: isScreenOpen(SCREEN.PROFILE_SELECT),
      profileCount: selectProfiles(state)?.length ?? 0,
      mainMenu: selectMainMenuConfig(state).map(
        (entry) => tabs.find((shown) => shown.tab === entry)?.name ?? entry.title,
      ),
      tabs: tabs.map(({ name }) => name),
      isPlayerOpen: isPlayerScreen(),
      isAtStart: isAtStartOfTab(tab),
    };
  };

  async function findChannel(link: Deeplink) {
    const isLatest = startLink();
    const listed = selectChannelById(link.type)(store.getState());
    // This channel from the store contains its stream, which is enough to play it. The player itself loads the current
    // programme.
    if (listed && link.action === DEEPLINKS_ACTIONS.PLAY) {
      return runCommands(playChannel(link, { videoItem: listed, nowNextItem: listed }, context()));
    }
    const isStillThere = createPresenceCheck();
    const channels = await getChannels();
    if (!channels || !isLatest()) return;
    continueLink(link, () => isStillThere() && runCommands(followChannel(link, channels, context())));
  }

  async function findDetails(link: Deeplink) {
    const isLatest = startLink();
    const isStillThere = createPresenceCheck();
    const item = linkedItem(link);
    const loaded = await getDetails(item);
    if (!isLatest()) return;
    if (!loaded && isFromGuide(link)) {
      // For a link from the guide, the player has opened before the details were loaded. Without details it has nothing
      // to play, so it closes, and the guide shows the error.
      if (isStillThere()) runCommand({ do: 'leavePlayer' });
      return;
    }
    // After an empty response, `loaded` is the linked item itself, which only has an id.
    const details = loaded === item ? undefined : loaded;
    // Loads the purchases again. They are still unknown after a cold start, and the user may have just paid on another
    // device.
    if (details && hasRentals(details)) await withTimeout(loadPurchases());
    const state = store.getState();
    const viewing = { bookmarks: selectBookmarks(state), purchases: selectPurchasedContent(state), nowMs: Date.now() };
    continueLink(
      link,
      () => isLatest() && isStillThere() && runCommands(followDetails(link, details, context(), viewing)),
    );
  }

  /**
   * Continues with a link that had to wait. In the meantime, the profile selection may have opened, or the user may
   * have signed out.
   */
  function continueLink(link: Deeplink, next: () => unknown) {
    if (isScreenOpen(SCREEN.PROFILE_SELECT)) runCommand({ do: 'waitForProfile', url: link.url });
    else if (isScreenOpen(SCREEN.ROOT)) next();
  }

  function schedulePlayback({ link, afterMs, config }: Extract<DeeplinkCommand, { do: 'play' }>) {
    const wasPlayerOpen = isPlayerScreen();
    clearTimeout(playTimer);
    playTimer = setTimeout(() => {
      // If the player was closed before and is open now, the user has started something else in the meantime. The link
      // must not replace what the user has chosen.
      if (wasPlayerOpen || !isPlayerScreen()) continueLink(link, () => store.dispatch(showPlayer(config)));
    }, afterMs);
  }

  function runCommands(commands: DeeplinkCommand[]) {
    for (const command of commands) runCommand(command);
  }

  function runCommand(command: DeeplinkCommand) {
    switch (command.do) {
      case 'resetTo':
        return redirectTo(command.route, command.params);
      case 'replaceScreen':
        return replaceWithTabScreen(command.route, command.params);
      case 'waitForProfile':
        return setScreenParams(SCREEN.PROFILE_SELECT, { deeplink: command.url });
      case 'leavePlayer':
        return void leaveScreen(navigationRef);
      case 'openTab':
        // A link to the tab itself leads to its first page, also if the tab is already open.
        if (!command.params.params) closePagesOfTab(command.params.screen);
        return navigateToScreen(SCREEN.ROOT, command.params);
      case 'resetPresentation':
        return onAfterHidePlayerModal();
      case 'findChannel':
        return void findChannel(command.link);
      case 'findDetails':
        return void findDetails(command.link);
      case 'openPlayer':
        return void store.dispatch(showPlayer({}));
      case 'play':
        return schedulePlayback(command);
      case 'logOut':
        return void store.dispatch(logout(navigation));
      case 'openApp':
        return void openDeeplink(command.address, command.storeReference, command.storeReference);
    }
  }

  return {
    handleDeeplink(link: string | null | undefined, force = false, initial = false) {
      const isStarting = initial && STARTING_SCREENS.includes(getCurrentRoute()?.name);
      if (link && isStarting && !isLogout(link)) linkDuringStart = link;
      else if (hasUser(store.getState())) runCommands(enterByDeeplink(link, { force, initial }, context()));
    },

    /**
     * Ends the start of the client: opens the tabs or the profile selection, and follows the link that has launched the
     * client.
     */
    async handleInitialDeeplink(force = false) {
      const launchLink = await getInitialDeeplink();
      const isNew = launchLink !== selectDeeplinkHandled(store.getState());
      if (isNew) store.dispatch(setInitialDeeplinkHandled(launchLink));
      // Ignores a logout link that has launched the client: the user may have just signed in, and must not be signed
      // out again.
      const newLink = isNew && launchLink && !isLogout(launchLink) ? launchLink : null;
      const link = linkDuringStart ?? newLink;
      linkDuringStart = undefined;
      runCommands(enterByDeeplink(link, { force, initial: true, isLaunch: true }, context()));
    },

    getInitialDeeplink,
  };
}

/**
 * Returns a function that tells whether the user is still on the current screen. A user who has opened another screen
 * while the link's content was loading must not be taken away from it.
 */
function createPresenceCheck(): () => boolean {
  // True if the tabs have just been opened for the link, and don't show a page yet. Their first page then appears by
  // itself, so a change of the screen doesn't mean that the user has opened another one.
  const isOpening = getCurrentRoute()?.name === SCREEN.ROOT;
  const isStillThere = watchCurrentScreen();
  return () => isOpening || isStillThere();
}

/**
 * Whether somebody is signed in or uses the client as a guest. If not, links are ignored. During a logout, the user's
 * data are still in the store, so a pending logout counts as signed out.
 */
const hasUser = (state: StoreState) => !selectIfLogoutRequestPending(state) && selectIfHasViewer(state);

const isLogout = (link: string) => link.includes(DEEPLINKS_ACTIONS.ACTION_LOGOUT);

/**
 * Returns the link that has launched the client. An error of the platform counts as no link, because it must not block
 * the start.
 */
async function getInitialDeeplink(): Promise<string | null> {
  return getInitialUrl().catch(() => null);
}
