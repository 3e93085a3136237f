/** The rules that decide how a start continues. `createStartUp` applies them. */
import { DEEPLINKS_ACTIONS } from 'src/components/deeplinks/parseDeeplink';

interface StartUpConditions {
  /** Null until the platform has reported whether there is a connection. */
  isConnected: boolean | null;
  isLogoutPending: boolean;
  hasSession: boolean;
}

type StartUpStep = 'wait' | 'waitForNetwork' | 'startSignedIn' | 'startAsGuest';

export function startUpStep({ isConnected, isLogoutPending, hasSession }: StartUpConditions): StartUpStep {
  if (isConnected === null) return 'wait';
  if (!isConnected) return 'waitForNetwork';
  if (isLogoutPending) return 'wait';
  return hasSession ? 'startSignedIn' : 'startAsGuest';
}

interface Starter {
  hasSession: boolean;
  launchLink: string | null;
  /**
   * The link that the platform returned at the previous start. After a logout, the client starts again although the app
   * wasn't launched again, so the platform returns the same link. If this link signs the user out, it must not end the
   * next session as well.
   */
  lastLaunchLink: string | null;
  /**
   * True if the user has signed in through the TV provider of the iOS device. The session may have ended there in the
   * meantime, so the provider has to confirm it first.
   */
  isProviderSession: boolean;
}

type StartUpRoute = 'logOut' | 'checkProvider' | 'handOver' | 'playLogo';

export function startUpRoute({ hasSession, launchLink, lastLaunchLink, isProviderSession }: Starter): StartUpRoute {
  if (launchLink?.includes(DEEPLINKS_ACTIONS.ACTION_LOGOUT) && launchLink !== lastLaunchLink) return 'logOut';
  if (!hasSession) return 'playLogo';
  return isProviderSession ? 'checkProvider' : 'handOver';
}
