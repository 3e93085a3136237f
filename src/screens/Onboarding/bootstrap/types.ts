import type { ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import type { ACTIVATION_TYPE, Profile } from 'src/services/profiles/profileTypes';
import type { RequestStatus } from 'src/store/core/types';

export interface BootstrapOptions {
  isGuest: boolean;
  /**
   * Keeps the known consents while they load again. Despite the name, the user is still asked for the consents that
   * need an answer.
   */
  shouldIgnoreConsents: boolean;
}

/** The part of the store on which the start-up depends. */
export interface BootstrapInputs {
  /** A new object after each renewal. Null without a session. */
  session: object | null;
  isSessionExpired: boolean;
  /** The web sign-on has returned a code, which can be used to log in. */
  hasSignOnCode: boolean;
  isLoggingOut: boolean;
  isRefreshing: boolean;
  hasConsentsUrl: boolean;
  consentsStatus: RequestStatus;
  /** Without a menu there are no tabs to open. */
  hasMenu: boolean;
  profiles?: readonly Profile[];
  areProfilesInitialized: boolean;
  rememberedProfileId?: string;
}

export type BootstrapStep =
  /** Looks for a stored session. */
  | 'session'
  /** The next three get a new session. */
  | 'renewal'
  | 'signIn'
  | 'guestSignIn'
  | 'consents'
  /** Loads the profiles. The user may still be answering the consents. */
  | 'profiles'
  | 'activation'
  /** Loads the configuration. Skipped if a profile was activated, because that loads it, too. */
  | 'config'
  /** Loads the channels. */
  | 'startupData'
  /** The next screen is opening, so further events are ignored. */
  | 'left';

/** How the start-up ends once everything is loaded. */
export interface HandOver {
  /** Whether the tabs open without the profile selection. Also true for guests, who have no profile. */
  isProfileChosen: boolean;
  forgetsRememberedProfile?: boolean;
}

/** Each kind has a dialog whose buttons let the user continue. */
type BootstrapFailure =
  | { kind: 'signIn'; record: ApplicationErrorRecord }
  | { kind: 'profiles' }
  /** The chosen profile has been deleted on another device. */
  | { kind: 'activation' }
  | { kind: 'config' }
  | { kind: 'startupData' };

export interface BootstrapState {
  options: BootstrapOptions;
  step: BootstrapStep;
  inputs: BootstrapInputs;
  /** Null until the platform has reported whether there is a connection. */
  isOnline: boolean | null;
  wentOffline: boolean;
  /** The session that is being renewed. */
  expiredSession?: object;
  areConsentsAnswered: boolean;
  areProfilesLoaded: boolean;
  /** True if the profile service has failed. The profiles are then the last ones that this device has cached. */
  areProfilesOutdated?: boolean;
  handOver: HandOver;
  failure?: BootstrapFailure;
  /** The user has already tried again after a failure. */
  hasRetried?: boolean;
}

export type BootstrapEvent =
  | { type: 'inputsChanged'; inputs: BootstrapInputs }
  | { type: 'connectionChanged'; isOnline: boolean | null }
  | { type: 'signedIn' }
  | { type: 'signInFailed'; record: ApplicationErrorRecord }
  | { type: 'consentsAnswered' }
  | { type: 'profilesLoaded'; areOutdated?: boolean }
  /** The profiles could not be loaded, or a step after the activation of a profile has failed. */
  | { type: 'profilesFailed' }
  | { type: 'profileActivated' }
  | { type: 'activationRefused' }
  | { type: 'configLoaded' }
  | { type: 'configFailed' }
  | { type: 'guestSignedIn' }
  | { type: 'startupDataLoaded' }
  | { type: 'startupDataFailed' }
  // Sent by the buttons of the dialogs
  | { type: 'continueWithoutProfile' }
  | { type: 'retryStartupData' }
  | { type: 'logOut' }
  | { type: 'returnToWelcome' }
  | { type: 'restart' };

export type BootstrapCommand =
  | { do: 'logOut' }
  | { do: 'renewSession' }
  | { do: 'signInWithCode' }
  | { do: 'signInAsGuest' }
  | { do: 'loadConsents'; silently: boolean }
  | { do: 'loadProfiles' }
  | { do: 'activateProfile'; profile: Profile; activationType: ACTIVATION_TYPE }
  | { do: 'removeActiveProfile' }
  | { do: 'forgetRememberedProfile' }
  | { do: 'loadConfig'; isGuest: boolean }
  | { do: 'loadStartupData' }
  | { do: 'openApp'; isProfileChosen: boolean }
  | { do: 'openWelcome' }
  | { do: 'restart' };

export interface Transition {
  state: BootstrapState;
  commands: BootstrapCommand[];
}
