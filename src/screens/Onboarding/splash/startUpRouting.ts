/** The rules that decide how a start continues. `createStartUp` applies them. */
import { DEEPLINKS_ACTIONS } from 'src/components/deeplinks/parseDeeplink';

interface Surroundings {
  /** null until the platform has found out. */
  isConnected: boolean | null;
  isLogoutPending: boolean;
  hasSession: boolean;
}

type StartUpStep = 'wait' | 'waitForNetwork' | 'startSignedIn' | 'startAsGuest';

export function startUpStep({ isConnected, isLogoutPending, hasSession }: Surroundings): StartUpStep {
  if (isConnected === null) return 'wait';
  if (!isConnected) return 'waitForNetwork';
  if (isLogoutPending) return 'wait';
  return hasSession ? 'startSignedIn' : 'startAsGuest';
}

interface Starter {
  hasSession: boolean;
  launchLink: string | null;
  /** That of the start before. The platform gives a link until the next launch: it must not end every later session. */
  lastLaunchLink: string | null;
  /** Whether the session is one of the iOS device's TV provider, which may have ended it meanwhile. */
  isProviderSession: boolean;
}

type StartUpRoute = 'logOut' | 'askProvider' | 'handOver' | 'playLogo';

export function startUpRoute({ hasSession, launchLink, lastLaunchLink, isProviderSession }: Starter): StartUpRoute {
  if (launchLink?.includes(DEEPLINKS_ACTIONS.ACTION_LOGOUT) && launchLink !== lastLaunchLink) return 'logOut';
  if (!hasSession) return 'playLogo';
  return isProviderSession ? 'askProvider' : 'handOver';
}
