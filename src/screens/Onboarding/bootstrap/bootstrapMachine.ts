import type { Profile } from 'src/services/profiles/profileTypes';
import { ACTIVATION_TYPE } from 'src/services/profiles/profileTypes';
import { RequestStatus } from 'src/store/core/types';
import type {
  BootstrapCommand,
  BootstrapEvent,
  BootstrapInputs,
  BootstrapOptions,
  BootstrapState,
  BootstrapStep,
  HandOver,
  Transition,
} from './types';

export const initialBootstrapState = (options: BootstrapOptions, inputs: BootstrapInputs): BootstrapState => ({
  options,
  step: 'session',
  inputs,
  isOnline: null,
  wentOffline: false,
  areConsentsAnswered: false,
  areProfilesLoaded: false,
  handOver: { isProfileChosen: false },
});

/** Applies an event, then takes every step that is now possible. */
export function bootstrapTransition(state: BootstrapState, event: BootstrapEvent): Transition {
  const steps = STEPS_OF_EVENT[event.type];
  const isExpected = state.step !== 'left' && (!steps || steps.includes(state.step));
  if (!isExpected) return go(state, {});
  const received = receive(state, event);
  const advanced = advance(received.state);
  return { state: advanced.state, commands: [...received.commands, ...advanced.commands] };
}

/**
 * The steps in which each event counts. In any other step, the event is the result of a request that was given up, and
 * is ignored. Events that aren't listed count in every step.
 */
const STEPS_OF_EVENT: { [Type in BootstrapEvent['type']]?: readonly BootstrapStep[] } = {
  signedIn: ['signIn'],
  signInFailed: ['signIn'],
  profilesLoaded: ['profiles'],
  profilesFailed: ['profiles', 'activation'],
  profileActivated: ['activation'],
  activationRefused: ['activation'],
  configLoaded: ['config'],
  configFailed: ['config'],
  guestSignedIn: ['guestSignIn'],
  startupDataLoaded: ['startupData'],
  startupDataFailed: ['startupData'],
  continueWithoutProfile: ['profiles', 'activation'],
  retryStartupData: ['startupData'],
};

const go = (state: BootstrapState, changes: Partial<BootstrapState>, ...commands: BootstrapCommand[]): Transition => ({
  state: { ...state, ...changes },
  commands,
});

function receive(state: BootstrapState, event: BootstrapEvent): Transition {
  switch (event.type) {
    case 'inputsChanged':
      return go(state, { inputs: event.inputs });
    case 'connectionChanged':
      return changeConnection(state, event.isOnline);

    case 'signedIn':
      return loadConsents(state);
    case 'signInFailed':
      return go(state, { failure: { kind: 'signIn', record: event.record } });
    case 'consentsAnswered':
      return go(state, { areConsentsAnswered: true });
    case 'profilesLoaded':
      return go(state, { areProfilesLoaded: true, areProfilesOutdated: event.areOutdated });
    case 'profilesFailed':
      return go(state, { failure: { kind: 'profiles' } });
    case 'profileActivated':
      // The activation also loads the configuration, but continues if that fails. If there is no older configuration
      // either, the menu is missing, and the configuration must be loaded again.
      return state.inputs.hasMenu ? loadStartupData(state) : loadConfig(state, state.handOver);
    case 'activationRefused':
      return go(state, { failure: { kind: 'activation' } });

    case 'configLoaded':
      if (state.options.isGuest) return go(state, { step: 'guestSignIn' }, { do: 'signInAsGuest' });
      return loadStartupData(state);
    case 'configFailed':
      return go(state, { failure: { kind: 'config' } });
    case 'guestSignedIn':
      return loadStartupData(state);
    case 'startupDataLoaded':
      return handOver(state);
    case 'startupDataFailed':
      return go(state, { failure: { kind: 'startupData' } });

    case 'continueWithoutProfile': {
      const isDeleted = state.failure?.kind === 'activation';
      // If a profile is remembered, the list of profiles is loaded again. The profile may be a child's, and without the
      // list its age limit is unknown.
      if (!isDeleted && state.inputs.rememberedProfileId) {
        return loadProfiles({ ...state, failure: undefined, hasRetried: true });
      }
      const reload = loadConfig(state, { isProfileChosen: true, forgetsRememberedProfile: isDeleted });
      return { ...reload, commands: [{ do: 'removeActiveProfile' }, ...reload.commands] };
    }
    case 'retryStartupData':
      return loadStartupData({ ...state, hasRetried: true });
    case 'logOut':
      return logOut(state);
    case 'returnToWelcome':
      return go(state, { step: 'left' }, { do: 'openWelcome' });
    case 'restart':
      return go(state, { step: 'left' }, { do: 'restart' });
  }
}

function changeConnection(state: BootstrapState, isOnline: boolean | null): Transition {
  if (isOnline === false) return go(state, { isOnline, wentOffline: true });
  if (!isOnline || !state.wentOffline) return go(state, { isOnline });
  const online = { ...state, isOnline, wentOffline: false };
  if (state.options.isGuest) return startAsGuest(online);
  // A code can only be used once. If there is a session, it has been used already.
  if (state.step === 'signIn' && !state.inputs.session && state.inputs.hasSignOnCode) return signInWithCode(online);
  if (state.step === 'renewal' && !state.inputs.isRefreshing) return go(online, {}, { do: 'renewSession' });
  return repeatFailedStep(online);
}

/**
 * Repeats the failed step when the connection is back, so that no dialog reports the failure. The button of that dialog
 * would let the user continue without a profile.
 */
function repeatFailedStep(state: BootstrapState): Transition {
  const kind = state.failure?.kind;
  if (kind === 'startupData') return loadStartupData(state);
  if (kind !== 'profiles' && kind !== 'activation') return go(state, {});
  const again = { ...state, failure: undefined };
  return state.step === 'activation' ? chooseProfile(again) : loadProfiles(again);
}

// Steps that begin by themselves, as soon as the state of the store allows them

function advance(state: BootstrapState): Transition {
  const next = nextStep(state);
  if (!next) return go(state, {});
  const rest = advance(next.state);
  return { state: rest.state, commands: [...next.commands, ...rest.commands] };
}

/** Returns undefined while the current step is still waiting. */
function nextStep(state: BootstrapState): Transition | undefined {
  const { step, inputs, options } = state;
  if (step === 'session') return openSession(state);
  if (step === 'left' || step === 'signIn' || options.isGuest) return undefined;
  // Another part of the client has signed the user out, for example the dialog about a session that can't be renewed.
  if (!inputs.session) return go(state, { step: 'left' }, { do: 'openWelcome' });
  if (state.failure || inputs.isRefreshing) return undefined;

  if (step === 'renewal' && inputs.session !== state.expiredSession) return loadConsents(state);
  if (step === 'consents' && areConsentsLoaded(inputs)) return loadProfiles(state);
  if (step === 'profiles' && state.areProfilesLoaded && state.areConsentsAnswered) return chooseProfile(state);
  return undefined;
}

const areConsentsLoaded = ({ consentsStatus }: BootstrapInputs) =>
  consentsStatus === RequestStatus.SUCCESS || consentsStatus === RequestStatus.FAILURE;

function openSession(state: BootstrapState): Transition | undefined {
  const { inputs, options } = state;
  if (inputs.isLoggingOut) {
    // An earlier logout hasn't ended. If there is still a session, the logout starts again. If the session is gone, the
    // logout is about to end, and the new sign-on only has to wait for that.
    return inputs.session ? logOut(state) : undefined;
  }
  // Ignores the code of an unfinished sign-on: this user wants to be a guest.
  if (options.isGuest) return startAsGuest(state);
  if (!inputs.session) {
    return inputs.hasSignOnCode ? signInWithCode(state) : go(state, { step: 'left' }, { do: 'openWelcome' });
  }
  if (inputs.isRefreshing) return undefined;
  if (!inputs.isSessionExpired) return loadConsents(state);
  // Without a connection the renewal would fail and sign the user out.
  if (state.isOnline === false) return undefined;
  return go(state, { step: 'renewal', expiredSession: inputs.session }, { do: 'renewSession' });
}

function chooseProfile(state: BootstrapState): Transition {
  const { profiles, rememberedProfileId, areProfilesInitialized } = state.inputs;
  if (!profiles) return go(state, { failure: { kind: 'profiles' } });
  const remembered = profiles.find(({ id }) => id === rememberedProfileId);
  if (remembered) return activate(state, remembered, ACTIVATION_TYPE.AUTO_REMEMBER);
  const only = profiles.length === 1 ? profiles[0] : undefined;
  if (only && areProfilesInitialized) return activate(state, only, ACTIVATION_TYPE.AUTO_DEFAULT);
  return loadConfig(state, {
    isProfileChosen: false,
    forgetsRememberedProfile: !only && !state.areProfilesOutdated,
  });
}

// Each of these functions begins a step of the start: it sets `step`, and returns the command that the step needs.

const logOut = (state: BootstrapState) => go(state, { step: 'left' }, { do: 'logOut' }, { do: 'openWelcome' });

const startAsGuest = (state: BootstrapState) => loadConfig(state, { isProfileChosen: true });

const signInWithCode = (state: BootstrapState) =>
  go(state, { step: 'signIn', failure: undefined }, { do: 'signInWithCode' });

function loadConsents(state: BootstrapState): Transition {
  const { consentsStatus, hasConsentsUrl } = state.inputs;
  const silently = !hasConsentsUrl || state.options.shouldIgnoreConsents;
  return consentsStatus === RequestStatus.IDLE
    ? go(state, { step: 'consents' }, { do: 'loadConsents', silently })
    : go(state, { step: 'consents' });
}

const loadProfiles = (state: BootstrapState) =>
  go(state, { step: 'profiles', areProfilesLoaded: false }, { do: 'loadProfiles' });

const activate = (state: BootstrapState, profile: Profile, activationType: ACTIVATION_TYPE) =>
  go(
    state,
    { step: 'activation', handOver: { isProfileChosen: true } },
    { do: 'activateProfile', profile, activationType },
  );

const loadConfig = (state: BootstrapState, next: HandOver) =>
  go(
    state,
    { step: 'config', handOver: next, failure: undefined },
    { do: 'loadConfig', isGuest: state.options.isGuest },
  );

const loadStartupData = (state: BootstrapState) =>
  go(state, { step: 'startupData', failure: undefined }, { do: 'loadStartupData' });

function handOver(state: BootstrapState): Transition {
  const { isProfileChosen, forgetsRememberedProfile } = state.handOver;
  const openApp: BootstrapCommand = { do: 'openApp', isProfileChosen };
  return forgetsRememberedProfile
    ? go(state, { step: 'left' }, { do: 'forgetRememberedProfile' }, openApp)
    : go(state, { step: 'left' }, openApp);
}
