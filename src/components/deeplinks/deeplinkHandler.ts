import { getInitialUrl } from 'src/platform/linking';
import type { ContentMetadata } from 'src/services/content/types';
import { leaveScreen } from 'src/services/navigation/leaveScreen';
import {
  getCurrentRoute,
  handToScreen,
  isAtStartOfTab,
  isPlayerScreen,
  isScreenOpen,
  navigateToScreen,
  navigationRef,
  redirectTo,
  replaceWithTabScreen,
  watchCurrentScreen,
} from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { onAfterHidePlayerModal } from 'src/services/orientation/playerModal';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import { selectHomeTab, selectMainMenuConfig, selectMainMenuPagesConfig } from 'src/store/config/selectors';
import { store } from 'src/store/core/store';
import { showPlayer } from 'src/store/player/actions';
import { selectActiveProfile, selectProfiles } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { loadPurchases } from 'src/store/stripe/loadPurchases';
import { selectChannelById } from 'src/store/stripe/selectors';
import { logout, type ResettableNavigation, setInitialDeeplinkHandled } from 'src/store/user/actions';
import {
  selectDeeplinkHandled,
  selectIfGeoblocked,
  selectIfLogoutRequestPending,
  selectIfUserIsGuest,
  selectUserData,
  selectUserEntitlementTag,
} from 'src/store/user/selectors';
import {
  type DeeplinkCommand,
  enterByDeeplink,
  type Follower,
  followChannel,
  followDetails,
  hasRentals,
} from './followDeeplink';
import { openDeeplink } from './openDeeplink';
import { DEEPLINKS_ACTIONS, type Deeplink, linkedItem } from './parseDeeplink';

interface Surroundings extends Pick<Follower, 'tab' | 'backRoute' | 'isWelcomeMode'> {
  navigation: ResettableNavigation;
  /** Nothing when the details could not be fetched. */
  getDetails: (item: ContentMetadata) => Promise<ContentMetadata | undefined>;
  /** What all channels show now and next; nothing when that could not be fetched. */
  getChannels: () => Promise<readonly ContentMetadata[] | undefined>;
}

const STARTING_SCREENS: readonly (string | undefined)[] = [SCREEN.SPLASH_ANIMATION_SCREEN, SCREEN.PERSONALIZE_SCREEN];

/** Came while the client was starting. The end of the start would take away what it opens, so it is followed then. */
let linkDuringStart: string | undefined;

/** Of two links the later one plays, whoever followed them. */
let nextPlay: ReturnType<typeof setTimeout> | undefined;

/** Carries out what `followDeeplink` decides. */
export function createDeeplinkHandler({ navigation, getDetails, getChannels, ...place }: Surroundings) {
  const running = { findChannel: 0, findDetails: 0 };

  const follower = (): Follower => {
    const state = store.getState();
    const tabs = selectMainMenuPagesConfig(state).map(({ tab }) => tab.title || tab.id);
    const tab = tabs.includes(place.tab) ? place.tab : selectHomeTab(state);
    return {
      ...place,
      tab,
      isGuest: selectIfUserIsGuest(state),
      isGeoblocked: selectIfGeoblocked(state),
      entitlementTag: selectUserEntitlementTag(state),
      hasActiveProfile: !!selectActiveProfile(state)?.id,
      isChoosingProfile: isScreenOpen(SCREEN.PROFILE_SELECT),
      profileCount: selectProfiles(state)?.length ?? 0,
      mainMenu: selectMainMenuConfig(state),
      tabs,
      isPlayerOpen: isPlayerScreen(),
      isAtStart: isAtStartOfTab(tab),
    };
  };

  /** A link that comes while another one's content is looked up opens nothing: it is mostly the same one, pressed twice. */
  async function lookUp<Found>(kind: keyof typeof running, fetchContent: () => Promise<Found>) {
    const isFirst = running[kind] === 0;
    running[kind] += 1;
    try {
      const found = await fetchContent();
      return isFirst ? found : undefined;
    } finally {
      running[kind] -= 1;
    }
  }

  async function findChannel(link: Deeplink) {
    const isWaitedFor = watchViewer();
    const channels = await lookUp('findChannel', getChannels);
    const listedChannel = selectChannelById(link.type)(store.getState());
    if (!channels) return;
    goOn(link, () => isWaitedFor() && run(followChannel(link, channels, follower(), listedChannel)));
  }

  async function findDetails(link: Deeplink) {
    const isWaitedFor = watchViewer();
    const details = await lookUp('findDetails', () => getDetails(linkedItem(link)));
    if (!details) return;
    // At a start they are not known yet, and the user may have just paid on another device.
    const purchases = hasRentals(details) ? await loadPurchases() : [];
    const viewing = { bookmarks: selectBookmarks(store.getState()), purchases, nowMs: Date.now() };
    goOn(link, () => isWaitedFor() && run(followDetails(link, details, follower(), viewing)));
  }

  /** While a link had to wait, it may have been asked who is watching, or the user has signed out. */
  function goOn(link: Deeplink, next: () => unknown) {
    if (isScreenOpen(SCREEN.PROFILE_SELECT)) runOne({ do: 'waitForProfile', url: link.url });
    else if (isScreenOpen(SCREEN.ROOT)) next();
  }

  function playLater({ link, afterMs, config }: Extract<DeeplinkCommand, { do: 'play' }>) {
    const wasPlayerOpen = isPlayerScreen();
    clearTimeout(nextPlay);
    nextPlay = setTimeout(() => {
      // Whoever has started something else in the meantime watches that.
      if (wasPlayerOpen || !isPlayerScreen()) goOn(link, () => store.dispatch(showPlayer(config)));
    }, afterMs);
  }

  function run(commands: DeeplinkCommand[]) {
    for (const command of commands) runOne(command);
  }

  function runOne(command: DeeplinkCommand) {
    switch (command.do) {
      case 'resetTo':
        return redirectTo(command.route, command.params);
      case 'replaceScreen':
        return replaceWithTabScreen(command.route, command.params);
      case 'waitForProfile':
        return handToScreen(SCREEN.PROFILE_SELECT, { deeplink: command.url });
      case 'leavePlayer':
        return void leaveScreen(navigationRef);
      case 'openTab':
        return navigateToScreen(SCREEN.ROOT, command.params);
      case 'resetPresentation':
        return onAfterHidePlayerModal();
      case 'findChannel':
        return void findChannel(command.link);
      case 'findDetails':
        return void findDetails(command.link);
      case 'play':
        return playLater(command);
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
      else if (isAnybodyIn(store.getState())) run(enterByDeeplink(link, { force, initial }, follower()));
    },

    /** Ends the start-up: opens the tabs, or the choice of a profile, and what the launch link leads to. */
    async handleInitialDeeplink(force = false) {
      const launchLink = await getInitialDeeplink();
      const isNew = launchLink !== selectDeeplinkHandled(store.getState());
      if (isNew) store.dispatch(setInitialDeeplinkHandled(launchLink));
      // Who has just signed in is not signed out again by the link that started the client.
      const newLink = isNew && launchLink && !isLogout(launchLink) ? launchLink : null;
      const link = linkDuringStart ?? newLink;
      linkDuringStart = undefined;
      run(enterByDeeplink(link, { force, initial: true, isLaunch: true }, follower()));
    },

    getInitialDeeplink,
  };
}

/** Who has gone to another screen while a link's content was looked up wants to be there. */
function watchViewer(): () => boolean {
  // The tabs have just been opened for the link, and have yet to show a page.
  const isOpening = getCurrentRoute()?.name === SCREEN.ROOT;
  const isStillThere = watchCurrentScreen();
  return () => isOpening || isStillThere();
}

/** The tabs would open for nobody. The last run's guest leaves an entitlement tag, and who signs out a session for a while. */
const isAnybodyIn = (state: StoreState) =>
  !selectIfLogoutRequestPending(state) && (selectIfUserIsGuest(state) || !!selectUserData(state));

const isLogout = (link: string) => link.includes(DEEPLINKS_ACTIONS.ACTION_LOGOUT);

/** The link that launched the client. A platform that cannot tell must not keep the start-up waiting. */
async function getInitialDeeplink(): Promise<string | null> {
  return getInitialUrl().catch(() => null);
}
