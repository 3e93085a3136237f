import { CastContext, type CastSession as GoogleSession } from 'react-native-google-cast';
import { appState } from '../appState';
import { createEmitter } from '../createEmitter';
import { isAndroid } from '../os';
import { toCastState } from './googleClient';
import { googleSession } from './googleSession';
import type { Cast, CastDevice, CastSession, CastState } from './types';

/**
 * Since Android 11, Google's library finds each receiver in two ways, and lists it twice. Both entries have the same id,
 * by which a session starts.
 */
const eachOnce = (devices: CastDevice[]) => [...new Map(devices.map((device) => [device.deviceId, device])).values()];

/**
 * Casting on phones, through Google's library. The library responds asynchronously, so this function stores the latest
 * state and session for callers that need them at once.
 *
 * iOS suspends the session whenever the app goes to the background, and both platforms do so when the network fails for
 * a moment. The receiver keeps playing meanwhile, so callers see no change until the session ends.
 */
export function googleCast(): Cast {
  const { discoveryManager, sessionManager } = CastContext;
  const stateChanged = createEmitter<CastState>();
  const sessionChanged = createEmitter<CastSession | null>();
  let reportedState: CastState | null = null;
  let state: CastState | null = null;
  /**
   * Google's connected session. `session`, which callers get, is set a little later, when the receiver's name is known.
   */
  let current: ReturnType<typeof googleSession> | undefined;
  let session: CastSession | null = null;

  /**
   * Emits the state if it has changed. As long as there is a session, the state is "connected", even if Google reports
   * another one during a suspension.
   */
  function updateState() {
    const next = current ? 'CONNECTED' : reportedState;
    if (!next || next === state) return;
    state = next;
    stateChanged.emit(next);
  }

  function enterSession(next: CastSession | null) {
    if (next !== session) {
      session = next;
      sessionChanged.emit(next);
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

  /**
   * Ends our session if Google's session doesn't exist any more. Android's library sends no event if a session fails to
   * resume, or if it ends while the activity is destroyed.
   */
  async function checkForMissedEnd() {
    const checked = current;
    if (!checked || !isAndroid()) return;
    const there = await sessionManager.getCurrentCastSession();
    if (there) return;
    const stateThen = await CastContext.getCastState();
    if (current !== checked) return;
    reportedState = toCastState(stateThen);
    onEnd();
  }

  /**
   * Takes over a session that is already connected when the client starts. If a session is still connecting, Google's
   * library sends an event as soon as it is connected.
   */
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
    if (reportedState !== 'CONNECTED') checkForMissedEnd().catch(() => {});
  });
  appState.subscribe((name) => {
    if (name === 'active') checkForMissedEnd().catch(() => {});
  });
  sessionManager.onSessionStarted(onConnected);
  sessionManager.onSessionSuspended(() => current?.suspend());
  sessionManager.onSessionResumed(onConnected);
  sessionManager.onSessionEnded(onEnd);
  takeOver().catch(() => {});

  return {
    startDiscovery: () => discoveryManager.startDiscovery(),
    stopDiscovery: () => discoveryManager.stopDiscovery(),
    getDevices: async () => eachOnce(await discoveryManager.getDevices()),
    onDevicesUpdated(listener) {
      const subscription = discoveryManager.onDevicesUpdated((devices) => listener(eachOnce(devices)));
      return () => subscription.remove();
    },
    getCastState: () => state,
    onCastStateChanged: stateChanged.subscribe,
    async startSession(deviceId) {
      await sessionManager.startSession(deviceId);
    },
    endCurrentSession(stopCasting) {
      // Google may refuse to end a suspended session, and the library doesn't report that. So we end it on our side
      // first.
      if (current?.isSuspended()) onEnd();
      return sessionManager.endCurrentSession(stopCasting);
    },
    getCurrentSession: () => session,
    onSessionChanged: sessionChanged.subscribe,
  };
}
