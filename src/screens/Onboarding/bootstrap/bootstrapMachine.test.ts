import { APPLICATION_ERRORS } from 'src/services/errors/applicationErrors';
import { RequestStatus } from 'src/store/core/types';
import { bootstrapTransition, initialBootstrapState } from './bootstrapMachine';
import type { BootstrapCommand, BootstrapEvent, BootstrapInputs, BootstrapOptions } from './types';

const session = { name: 'session' };
const renewed = { name: 'renewed session' };
const eva = { id: 'eva', name: 'Eva' };
const kim = { id: 'kim', name: 'Kim' };

const signedIn: BootstrapInputs = {
  session,
  isSessionExpired: false,
  hasSignOnCode: false,
  isLoggingOut: false,
  isRefreshing: false,
  hasConsentsUrl: true,
  consentsStatus: RequestStatus.IDLE,
  hasMenu: true,
  profiles: [eva],
  areProfilesInitialized: true,
};
const signedOut: Partial<BootstrapInputs> = { session: null };

type Step = BootstrapEvent | BootstrapEvent['type'] | Partial<BootstrapInputs>;

const online: BootstrapEvent = { type: 'connectionChanged', isOnline: true };
const offline: BootstrapEvent = { type: 'connectionChanged', isOnline: false };
const consentsLoaded = { consentsStatus: RequestStatus.SUCCESS };
const signInFailed: BootstrapEvent = { type: 'signInFailed', record: APPLICATION_ERRORS.AA01 };
const refused: BootstrapEvent = { type: 'activationRefused' };
const outdatedProfiles: BootstrapEvent = { type: 'profilesLoaded', areOutdated: true };

/** The steps up to the choice of a profile. */
const untilChoice: Step[] = [online, consentsLoaded, 'profilesLoaded', 'consentsAnswered'];
const untilStartupData: Step[] = [...untilChoice, 'profileActivated'];
const guest = { isGuest: true };

interface Run {
  options?: Partial<BootstrapOptions>;
  inputs?: Partial<BootstrapInputs>;
  steps: Step[];
}

function play({ options, inputs: initialInputs, steps }: Run) {
  let inputs = { ...signedIn, ...initialInputs };
  let state = initialBootstrapState({ isGuest: false, shouldIgnoreConsents: false, ...options }, inputs);
  const commandsByStep = steps.map((step) => {
    let event: BootstrapEvent;
    if (typeof step === 'string') event = { type: step } as BootstrapEvent;
    else if ('type' in step) event = step;
    else {
      inputs = { ...inputs, ...step };
      event = { type: 'inputsChanged', inputs };
    }
    const transition = bootstrapTransition(state, event);
    state = transition.state;
    return transition.commands;
  });
  return {
    state,
    commands: commandsByStep.flat().map(textOf),
    lastCommands: (commandsByStep.at(-1) ?? []).map(textOf),
  };
}

/** Returns a short text for a command and its parameters. */
function textOf(command: BootstrapCommand): string {
  switch (command.do) {
    case 'activateProfile':
      return `activate ${command.profile.id} by ${command.activationType}`;
    case 'openApp':
      return command.isProfileChosen ? 'open tabs' : 'open profile selection';
    case 'loadConsents':
      return command.silently ? 'loadConsents silently' : 'loadConsents';
    case 'loadConfig':
      return command.isGuest ? 'load guest config' : 'loadConfig';
    default:
      return command.do;
  }
}

const untilProfiles = ['loadConsents', 'loadProfiles'];

describe('a successful start', () => {
  test.each<[string, Run, string[]]>([
    [
      'activates the only profile',
      { steps: [...untilStartupData, 'startupDataLoaded'] },
      [...untilProfiles, 'activate eva by auto_default', 'loadStartupData', 'open tabs'],
    ],
    [
      'activates the remembered one of several profiles',
      {
        inputs: { profiles: [eva, kim], rememberedProfileId: 'kim' },
        steps: [...untilStartupData, 'startupDataLoaded'],
      },
      [...untilProfiles, 'activate kim by auto_remember', 'loadStartupData', 'open tabs'],
    ],
    [
      'opens the selection if the remembered profile is gone',
      {
        inputs: { profiles: [eva, kim], rememberedProfileId: 'old' },
        steps: [...untilChoice, 'configLoaded', 'startupDataLoaded'],
      },
      [...untilProfiles, 'loadConfig', 'loadStartupData', 'forgetRememberedProfile', 'open profile selection'],
    ],
    [
      'keeps a remembered profile that is only missing from the saved list of an earlier start',
      {
        inputs: { profiles: [eva, kim], rememberedProfileId: 'new' },
        steps: [online, consentsLoaded, outdatedProfiles, 'consentsAnswered', 'configLoaded', 'startupDataLoaded'],
      },
      [...untilProfiles, 'loadConfig', 'loadStartupData', 'open profile selection'],
    ],
    [
      'opens the selection for an account that was never set up',
      { inputs: { areProfilesInitialized: false }, steps: [...untilChoice, 'configLoaded', 'startupDataLoaded'] },
      [...untilProfiles, 'loadConfig', 'loadStartupData', 'open profile selection'],
    ],
    [
      'logs in with a sign-on code',
      {
        inputs: { ...signedOut, hasSignOnCode: true },
        steps: [online, { session }, 'signedIn', ...untilChoice.slice(1)],
      },
      ['signInWithCode', ...untilProfiles, 'activate eva by auto_default'],
    ],
    [
      'waits for the end of the guest’s logout before it uses a sign-on code',
      {
        inputs: { ...signedOut, hasSignOnCode: true, isLoggingOut: true },
        steps: [online, { isLoggingOut: false }],
      },
      ['signInWithCode'],
    ],
    [
      'signs in a guest, and ignores the code of an unfinished sign-on',
      {
        options: guest,
        inputs: { ...signedOut, hasSignOnCode: true },
        steps: [online, 'configLoaded', 'guestSignedIn', 'startupDataLoaded'],
      },
      ['load guest config', 'signInAsGuest', 'loadStartupData', 'open tabs'],
    ],
    [
      'loads the configuration again if the activation of the profile could not',
      { inputs: { hasMenu: false }, steps: [...untilStartupData, 'configLoaded', 'startupDataLoaded'] },
      [...untilProfiles, 'activate eva by auto_default', 'loadConfig', 'loadStartupData', 'open tabs'],
    ],
    [
      'keeps the consents of a known user while they load',
      { options: { shouldIgnoreConsents: true }, steps: [online] },
      ['loadConsents silently'],
    ],
    ['opens the welcome screen without a session', { inputs: signedOut, steps: [online] }, ['openWelcome']],
    [
      'opens the welcome screen during a logout',
      { inputs: { isLoggingOut: true }, steps: [online] },
      ['logOut', 'openWelcome'],
    ],
  ])('%s', (_, run, commands) => expect(play(run).commands).toEqual(commands));

  test('consents and profiles may be ready in any order, and consents that fail to load do not stop the start', () => {
    const steps: Step[] = [online, { consentsStatus: RequestStatus.FAILURE }, 'consentsAnswered', 'profilesLoaded'];
    expect(play({ steps }).lastCommands).toEqual(['activate eva by auto_default']);
    expect(play({ steps: untilChoice }).lastCommands).toEqual(['activate eva by auto_default']);
  });
});

describe('an expired session', () => {
  const expired = { isSessionExpired: true };
  const renewal: Step[] = [online, { isRefreshing: true }];

  test.each<[string, Step[], string[]]>([
    [
      'is renewed before other requests',
      [...renewal, { session: renewed }, { isRefreshing: false }],
      ['renewSession', 'loadConsents'],
    ],
    ['waits for a new session', [...renewal, { isRefreshing: false }], ['renewSession']],
    [
      'continues when a later renewal succeeds',
      [...renewal, { isRefreshing: false }, { isRefreshing: true }, { isRefreshing: false, session: renewed }],
      ['renewSession', 'loadConsents'],
    ],
    ['waits for the connection', [offline, online], ['renewSession']],
    [
      'is renewed again if the connection was lost meanwhile',
      [...renewal, offline, { isRefreshing: false }, online],
      ['renewSession', 'renewSession'],
    ],
    [
      'opens the welcome screen when it ends',
      [...renewal, { isRefreshing: false }, { session: null }],
      ['renewSession', 'openWelcome'],
    ],
  ])('%s', (_, steps, commands) => expect(play({ inputs: expired, steps }).commands).toEqual(commands));

  test('a renewal that is running already is not repeated', () => {
    const steps: Step[] = [online, { isRefreshing: false, isSessionExpired: false, session: renewed }];
    expect(play({ inputs: { ...expired, isRefreshing: true }, steps }).commands).toEqual(['loadConsents']);
  });
});

describe('a lost connection', () => {
  test.each<[string, Run, string[]]>([
    [
      'repeats a guest start from its beginning',
      { options: guest, steps: [online, offline, online] },
      ['load guest config'],
    ],
    [
      'repeats the sign-in with the code',
      { inputs: { ...signedOut, hasSignOnCode: true }, steps: [online, offline, online] },
      ['signInWithCode'],
    ],
    [
      'does not use a code twice',
      { inputs: { ...signedOut, hasSignOnCode: true }, steps: [online, { session }, offline, online] },
      [],
    ],
    [
      'repeats the start-up data that failed meanwhile',
      { steps: [...untilStartupData, offline, 'startupDataFailed', online] },
      ['loadStartupData'],
    ],
    [
      'repeats the profile list that failed meanwhile, and finds the remembered profile',
      {
        inputs: { profiles: [eva, kim], rememberedProfileId: 'kim' },
        steps: [online, consentsLoaded, 'consentsAnswered', offline, 'profilesFailed', 'profilesLoaded', online],
      },
      ['loadProfiles'],
    ],
    [
      'repeats the activation that failed meanwhile',
      {
        inputs: { profiles: [eva, kim], rememberedProfileId: 'kim' },
        steps: [...untilChoice, offline, refused, online],
      },
      ['activate kim by auto_remember'],
    ],
    ['does not repeat start-up data that are still loading', { steps: [...untilStartupData, offline, online] }, []],
    ['counts only when it is certain', { options: guest, steps: [online, { ...online, isOnline: null }, online] }, []],
  ])('%s', (_, run, commands) => expect(play(run).lastCommands).toEqual(commands));

  test('late responses to requests that were given up are ignored', () => {
    const steps: Step[] = [online, 'configLoaded', 'guestSignedIn', offline, online, 'startupDataLoaded'];
    expect(play({ options: guest, steps }).lastCommands).toEqual([]);
  });
});

describe('each failure has a dialog that lets the user continue', () => {
  const withoutProfile = ['removeActiveProfile', 'loadConfig', 'loadStartupData', 'open tabs'];
  const withoutDeletedProfile = withoutProfile.toSpliced(-1, 0, 'forgetRememberedProfile');
  const dataToTabs: Step[] = ['configLoaded', 'startupDataLoaded'];

  test.each<[string, Run, Step[], string[]]>([
    [
      'signIn',
      { inputs: { ...signedOut, hasSignOnCode: true }, steps: [online, { hasSignOnCode: false }, signInFailed] },
      ['returnToWelcome'],
      ['openWelcome'],
    ],
    [
      'profiles',
      { steps: [online, consentsLoaded, 'profilesFailed', 'profilesLoaded', 'consentsAnswered'] },
      ['continueWithoutProfile', ...dataToTabs],
      withoutProfile,
    ],
    [
      'profiles',
      { inputs: { profiles: undefined }, steps: untilChoice },
      ['continueWithoutProfile', ...dataToTabs],
      withoutProfile,
    ],
    [
      'profiles',
      {
        inputs: { profiles: undefined, rememberedProfileId: 'eva' },
        steps: [online, consentsLoaded, 'profilesFailed', 'profilesLoaded', 'consentsAnswered'],
      },
      ['continueWithoutProfile', { profiles: [eva, kim] }, 'profilesLoaded', 'profileActivated', 'startupDataLoaded'],
      ['loadProfiles', 'activate eva by auto_remember', 'loadStartupData', 'open tabs'],
    ],
    [
      'activation',
      { steps: [...untilChoice, refused] },
      ['continueWithoutProfile', ...dataToTabs],
      withoutDeletedProfile,
    ],
    ['activation', { steps: [...untilChoice, refused] }, ['restart'], ['restart']],
    ['config', { options: guest, steps: [online, 'configFailed'] }, ['restart'], ['restart']],
    [
      'startupData',
      { steps: [...untilStartupData, 'startupDataFailed'] },
      ['retryStartupData', 'startupDataLoaded'],
      ['loadStartupData', 'open tabs'],
    ],
    [
      'startupData',
      { inputs: { profiles: [eva, kim] }, steps: [...untilChoice, 'configLoaded', 'startupDataFailed'] },
      ['retryStartupData', 'startupDataLoaded'],
      ['loadStartupData', 'forgetRememberedProfile', 'open profile selection'],
    ],
    [
      'startupData',
      { steps: [...untilStartupData, 'startupDataFailed', 'retryStartupData', 'startupDataFailed'] },
      ['logOut'],
      ['logOut', 'openWelcome'],
    ],
  ])('%s (%#)', (kind, run, wayOut, commands) => {
    const failed = play(run);
    expect(failed.state.failure?.kind).toBe(kind);
    const left = play({ ...run, steps: [...run.steps, ...wayOut] });
    expect(left.commands.slice(failed.commands.length)).toEqual(commands);
    expect(left.state.step).toBe('left');
  });
});

test('after it has opened the next screen, the start-up ignores all events', () => {
  const steps: Step[] = [...untilStartupData, 'startupDataLoaded', offline, online, { session: null }, 'restart'];
  expect(play({ steps }).commands.at(-1)).toBe('open tabs');
});
