import { CastContext, type CastSession as GoogleSession } from 'react-native-google-cast';
import { appState } from '../appState';
import { listeners } from '../listeners';
import { isAndroid } from '../os';
import { toCastState } from './googleClient';
import { googleSession } from './googleSession';
import type { Cast, CastSession, CastState } from './types';

/**
 * The phones' sender. Its client answers questions later; ours keeps the last answers at hand.
 *
 * iOS suspends the session whenever the app leaves the screen, and both phones do when the network falters. The receiver
 * plays on meanwhile, so for our callers nothing changes until the session ends.
 */
export function googleCast(): Cast {
  const { discoveryManager, sessionManager } = CastContext;
  const stateChanged = listeners<CastState>();
  const sessionChanged = listeners<CastSession | null>();
  let reportedState: CastState | null = null;
  let state: CastState | null = null;
  /** The sender's session, from the moment that we hear of it. Callers get it once its receiver's name is known. */
  let current: ReturnType<typeof googleSession> | undefined;
  let session: CastSession | null = null;

  /** The reported state falls with a suspension, and nothing says whether before or after the news of it. */
  function updateState() {
    const next = current ? 'CONNECTED' : reportedState;
    if (!next || next === state) return;
    state = next;
    stateChanged.tell(next);
  }

  function enterSession(next: CastSession | null) {
    if (next !== session) {
      session = next;
      sessionChanged.tell(next);
    }
    updateState();
  }

  function onEnd() {
    current?.end();
    current = undefined;
    enterSession(null);
  }

  async function onConnected(connected: GoogleSession) {
    if (current && current.id === connected.id) return current.resume();
    current?.end();
    const opening = googleSession(connected);
    current = opening;
    const opened = await opening.open().catch(() => null);
    if (current !== opening) return;
    if (opened) enterSession(opened);
    else onEnd();
  }

  /** Android's library tells nothing of a session that fails to resume, or that ends while the activity is gone. */
  async function lookForUntoldEnd() {
    const asked = current;
    if (!asked || !isAndroid()) return;
    const there = await sessionManager.getCurrentCastSession();
    if (there) return;
    const stateThen = await CastContext.getCastState();
    if (current !== asked) return;
    reportedState = toCastState(stateThen);
    onEnd();
  }

  /** A session that is still connecting may come to nothing. It tells of itself when it stands. */
  async function takeOver() {
    const first = toCastState(await CastContext.getCastState().catch(() => null));
    reportedState ??= first;
    updateState();
    if (first !== 'CONNECTED') return;
    const there = await sessionManager.getCurrentCastSession();
    if (there && !current && reportedState === 'CONNECTED') await onConnected(there);
  }

  CastContext.onCastStateChanged((next) => {
    reportedState = toCastState(next);
    updateState();
    if (reportedState !== 'CONNECTED') lookForUntoldEnd().catch(() => {});
  });
  appState.subscribe((name) => {
    if (name === 'active') lookForUntoldEnd().catch(() => {});
  });
  sessionManager.onSessionStarted(onConnected);
  sessionManager.onSessionSuspended(() => current?.suspend());
  sessionManager.onSessionResumed(onConnected);
  sessionManager.onSessionEnded(onEnd);
  takeOver().catch(() => {});

  return {
    startDiscovery: () => discoveryManager.startDiscovery(),
    stopDiscovery: () => discoveryManager.stopDiscovery(),
    getDevices: () => discoveryManager.getDevices(),
    onDevicesUpdated(listener) {
      const subscription = discoveryManager.onDevicesUpdated(listener);
      return () => subscription.remove();
    },
    getCastState: () => state,
    onCastStateChanged: stateChanged.add,
    async startSession(deviceId) {
      await sessionManager.startSession(deviceId);
    },
    endCurrentSession(stopCasting) {
      // The sender may refuse to end what is not connected, and the library keeps that to itself.
      if (current?.isSuspended()) onEnd();
      return sessionManager.endCurrentSession(stopCasting);
    },
    getCurrentSession: () => session,
    onSessionChanged: sessionChanged.add,
  };
}
