import type { ApplicationErrorRecord } from 'src/services/errors/applicationErrors';
import type { ACTIVATION_TYPE, Profile } from 'src/services/profiles/profileTypes';
import type { RequestStatus } from 'src/store/core/types';

export interface BootstrapOptions {
  isGuest: boolean;
  /** Loads the consents without clearing the known ones meanwhile. Those that need an answer are asked all the same. */
  shouldIgnoreConsents: boolean;
}

/** What the store knows and the start-up depends on. */
export interface BootstrapFacts {
  /** Changes with every renewal; nothing without a session. */
  session: object | null;
  isSessionExpired: boolean;
  /** A web sign-on has left a code that opens a session. */
  hasSignOnCode: boolean;
  isLoggingOut: boolean;
  isRefreshing: boolean;
  hasConsentsAddress: boolean;
  consentsStatus: RequestStatus;
  /** Without a menu there are no tabs to open. */
  hasMenu: boolean;
  profiles?: readonly Profile[];
  areProfilesInitialized: boolean;
  rememberedProfileId?: string;
}

/**
 * session: looks for one · renewal, signIn, guestSignIn: opens one · consents: loads them · profiles: loads the list
 * while the consents are asked · activation · config: reloads the configuration · startupData · left: the next screen
 * has been called for, and nothing counts any more.
 */
export type BootstrapStep =
  | 'session'
  | 'renewal'
  | 'signIn'
  | 'guestSignIn'
  | 'consents'
  | 'profiles'
  | 'activation'
  | 'config'
  | 'startupData'
  | 'left';

/** How the start-up ends once everything is loaded. */
export interface HandOver {
  /** Opens the tabs also without an active profile; otherwise the profile selection comes first. */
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
  facts: BootstrapFacts;
  /** Null until the platform has found out. */
  isOnline: boolean | null;
  wentOffline: boolean;
  /** The session that is being renewed. */
  expiredSession?: object;
  areConsentsAnswered: boolean;
  areProfilesLoaded: boolean;
  /** Their service fails, and these are the last ones that this device has had. */
  areProfilesOutdated?: boolean;
  handOver: HandOver;
  failure?: BootstrapFailure;
}

export type BootstrapEvent =
  | { type: 'factsChanged'; facts: BootstrapFacts }
  | { type: 'connectionChanged'; isOnline: boolean | null }
  | { type: 'signedIn' }
  | { type: 'signInFailed'; record: ApplicationErrorRecord }
  | { type: 'consentsAnswered' }
  | { type: 'profilesLoaded'; areOutdated?: boolean }
  /** The profile list, or what follows an activation on the server. */
  | { type: 'profilesFailed' }
  | { type: 'profileActivated' }
  | { type: 'activationRefused' }
  | { type: 'configLoaded' }
  | { type: 'configFailed' }
  | { type: 'guestSignedIn' }
  | { type: 'startupDataLoaded' }
  | { type: 'startupDataFailed' }
  // The dialogs' buttons
  | { type: 'continueWithoutProfile' }
  | { type: 'retryStartupData' }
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
