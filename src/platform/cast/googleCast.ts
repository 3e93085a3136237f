import { CastContext, type CastSession as GoogleSession } from 'react-native-google-cast';
import { listeners } from '../listeners';
import { googleClient, toCastState } from './googleClient';
import type { Cast, CastSession, CastState } from './types';

async function openSession(session: GoogleSession): Promise<CastSession> {
  const device = await session.getCastDevice();
  const channels = new Map<string, ReturnType<GoogleSession['addChannel']>>();
  return {
    device: { deviceId: device?.deviceId ?? '', friendlyName: device?.friendlyName ?? '' },
    client: googleClient(session.getClient()),
    getVolume: () => session.getVolume(),
    setVolume: async (volume) => session.setVolume(volume),
    async sendMessage(namespace, message) {
      const channel = channels.get(namespace) ?? session.addChannel(namespace);
      channels.set(namespace, channel);
      await (await channel).sendMessage(message);
    },
  };
}

/** The phones' sender. Its client answers questions later; ours keeps the last answers at hand. */
export function googleCast(): Cast {
  const { discoveryManager, sessionManager } = CastContext;
  const stateChanged = listeners<CastState>();
  const sessionChanged = listeners<CastSession | null>();
  let state: CastState | null = null;
  let session: CastSession | null = null;
  let latestSession = 0;

  function enterState(next: CastState) {
    if (next === state) return;
    state = next;
    stateChanged.tell(next);
  }

  async function enterSession(next: GoogleSession | null) {
    latestSession += 1;
    const thisSession = latestSession;
    const opened = next && (await openSession(next).catch(() => null));
    if (thisSession !== latestSession || opened === session) return;
    session = opened;
    sessionChanged.tell(session);
  }
  const onBegin = (begun: GoogleSession) => void enterSession(begun);
  const onEnd = () => void enterSession(null);

  CastContext.onCastStateChanged((next) => enterState(toCastState(next)));
  CastContext.getCastState().then(
    (first) => {
      if (!state) enterState(toCastState(first));
    },
    () => enterState('NO_DEVICES_AVAILABLE'),
  );
  sessionManager.onSessionStarted(onBegin);
  sessionManager.onSessionResumed(onBegin);
  sessionManager.onSessionSuspended(onEnd);
  sessionManager.onSessionEnded(onEnd);
  sessionManager.getCurrentCastSession().then(
    (current) => {
      if (current && latestSession === 0) onBegin(current);
    },
    () => {},
  );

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
    endCurrentSession: (stopCasting) => sessionManager.endCurrentSession(stopCasting),
    getCurrentSession: () => session,
    onSessionChanged: sessionChanged.add,
  };
}
