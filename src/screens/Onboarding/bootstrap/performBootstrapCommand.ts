/*
 * Carries out the commands of the state machine with store actions, profile operations and
 * navigation. Results return in two ways: callbacks send events, while a renewed session or loaded
 * consents change the store, from which the machine gets new inputs. Nothing here waits for a
 * command to end, so the order of the steps is decided by the machine alone.
 */
import { createProfileOperations } from 'src/components/profiles/profileOperations';
import { translate } from 'src/services/locale/translationSetup';
import { redirectTo, reloadCurrentPage } from 'src/services/navigation/navigation';
import { SCREEN } from 'src/services/navigation/screens';
import { loadBookmarks } from 'src/store/bookmarks/loadBookmarks';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import { getConfig } from 'src/store/config/actions';
import type { ClientStore } from 'src/store/core/store';
import { removeActiveProfile, toggleRememberMe } from 'src/store/profiles/actions';
import { getChannelsStripe } from 'src/store/stripe/actions';
import { CHANNEL_LIST } from 'src/store/stripe/channelList';
import {
  getUserConsents,
  handleRefreshToken,
  loginAsGuest,
  loginWithSSO,
  logout,
  updateSwrveUserProperties,
} from 'src/store/user/actions';
import type { Track } from 'src/tracking/events/types';
import { getNewRelicError, type RequestFailure } from 'src/tracking/monitoring/getNewRelicError';
import type { MonitoringAttributes } from 'src/tracking/monitoring/NewRelicError';
import { recordError } from 'src/tracking/monitoring/recordError';
import { chooseProfileLater } from './chooseProfileLater';
import { prefetchAccount, prefetchBookmarks, prefetchFirstGallery } from './prefetchStartUpData';
import type { BootstrapCommand, BootstrapEvent } from './types';

interface Dependencies {
  store: ClientStore;
  track: Track;
  /**
   * Called anew for each recorded failure, so the attributes describe the moment of that failure.
   */
  getErrorAttributes: () => MonitoringAttributes;
  handleInitialDeeplink: (isProfileChosen: boolean) => unknown;
}

type Send = (event: BootstrapEvent) => void;

/**
 * Returns a function that performs the commands of the start-up's state machine, and sends their results back to it.
 */
export function createCommandPerformer({ store, track, getErrorAttributes, handleInitialDeeplink }: Dependencies) {
  const { dispatch, getState } = store;

  // Records the failure and also returns the record, so that a failed sign-on can pass it to the
  // machine, which keeps it in `failure`.
  const recordFailure = (error: unknown, isTokenRefresh?: boolean) => {
    const record = getNewRelicError(error as RequestFailure, translate, isTokenRefresh);
    const { message, messageExtra1, messageExtra2, messageErrorCode } = record;
    recordError(message, messageExtra1, messageExtra2, messageErrorCode, getErrorAttributes());
    return record;
  };

  // Created for each command, because `report` needs the `send` that comes with the command.
  const profileOperations = (send: Send) =>
    createProfileOperations({
      store,
      track,
      // The machine accepts `profilesFailed` while it loads the list or activates a profile, but
      // `activationRefused` only during an activation.
      report: ({ error, errorActivateProfile }) => {
        if (error) send({ type: 'profilesFailed' });
        if (errorActivateProfile) send({ type: 'activationRefused' });
      },
    });

  return (command: BootstrapCommand, send: Send) => {
    switch (command.do) {
      case 'logOut':
        // `openWelcome` follows without waiting for the logout. If a new start finds the logout
        // unfinished, `openSession` in the machine deals with it.
        return void dispatch(logout());
      case 'renewSession': {
        // A failure is only recorded. A success needs no event either: the machine continues when
        // the session in its inputs differs from the expired one.
        const onFailure = (error: unknown) => void recordFailure(error, true);
        return void dispatch(handleRefreshToken(false, { onFailure }, true));
      }
      case 'signInWithCode':
        return void dispatch(
          loginWithSSO({
            onSuccess: () => send({ type: 'signedIn' }),
            onFailure: (error) => send({ type: 'signInFailed', record: recordFailure(error) }),
          }),
        );
      case 'signInAsGuest':
        return void dispatch(loginAsGuest({ onSuccess: () => send({ type: 'guestSignedIn' }) }));
      // The machine reads the outcome from `consentsStatus`. Success and failure both let it go on
      // to the profiles.
      case 'loadConsents':
        prefetchAccount(getState());
        return void dispatch(getUserConsents({ silently: command.silently }));
      case 'loadProfiles':
        // The event is sent even without a list, which then counts as outdated. If `report` has
        // sent `profilesFailed` before, that failure still keeps the machine from choosing a
        // profile.
        return void profileOperations(send)
          .getProfiles()
          .then((list) => send({ type: 'profilesLoaded', areOutdated: !list?.isFresh }));
      case 'activateProfile': {
        const onSuccess = () => send({ type: 'profileActivated' });
        const { profile, activationType } = command;
        // The id comes from the command, because the store may not have this profile as the active
        // one yet.
        prefetchBookmarks(getState(), profile.id);
        return void profileOperations(send).activateProfile(profile, activationType, true, onSuccess, false);
      }
      case 'removeActiveProfile':
        // Must come before `chooseProfileLater`, whose retries end as soon as they find an active
        // profile.
        dispatch(removeActiveProfile());
        // The retries report their failures through the same `send`. By then the machine has moved
        // on to the configuration or further, where it ignores these events.
        return chooseProfileLater(store, profileOperations(send));
      case 'forgetRememberedProfile':
        return void dispatch(toggleRememberMe(false));
      case 'loadConfig':
        return void dispatch(
          getConfig(
            { isGuest: command.isGuest, applyNewConditions: false },
            { onSuccess: () => send({ type: 'configLoaded' }), onFailure: () => send({ type: 'configFailed' }) },
          ),
        );
      case 'loadStartupData':
        prefetchFirstGallery(getState());
        // Runs again if the user retries this step, and then sets a later time.
        dispatch(updateSwrveUserProperties({ last_login_date: new Date().toISOString() }));
        // If a profile has been activated, its bookmarks are loaded already.
        if (!selectBookmarks(store.getState())) void loadBookmarks();
        // Only the channels decide whether this step succeeds. The bookmarks aren't awaited, and
        // send no event.
        return void dispatch(
          getChannelsStripe(CHANNEL_LIST, {
            onSuccess: () => send({ type: 'startupDataLoaded' }),
            onFailure: () => send({ type: 'startupDataFailed' }),
          }),
        );
      // For this command and the two below, the machine is already in the step `left`, so it
      // ignores whatever event arrives afterwards.
      case 'openApp':
        return void handleInitialDeeplink(command.isProfileChosen);
      case 'openWelcome':
        return redirectTo(SCREEN.WELCOME_SCREEN);
      case 'restart':
        return reloadCurrentPage();
    }
  };
}
