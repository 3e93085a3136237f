import { createEmitter } from '../createEmitter';
import { simulatedReceiver } from './simulatedReceiver';
import type { Cast, CastDevice, CastMediaInfo, CastSession, CastState } from './types';

const CONNECTING_MS = 200;

/**
 * Simulates casting. `listedDevices` returns the available receivers. `describe` returns what a receiver reads from a
 * stream itself: its duration and tracks.
 */
export function simulatedCast(
  listedDevices: () => CastDevice[],
  describe: (media: CastMediaInfo) => Promise<Partial<CastMediaInfo>> = async () => ({}),
): Cast {
  const devicesUpdated = createEmitter<CastDevice[]>();
  const stateChanged = createEmitter<CastState>();
  const sessionChanged = createEmitter<CastSession | null>();
  const receivers = new Map<string, ReturnType<typeof simulatedReceiver>>();
  let devices: CastDevice[] = [];
  let state: CastState = 'NO_DEVICES_AVAILABLE';
  let session: CastSession | null = null;

  const enterState = (next: CastState) => {
    if (next !== state) {
      state = next;
      stateChanged.emit(next);
    }
  };
  const enterSession = (next: CastSession | null) => {
    session = next;
    enterState(next ? 'CONNECTED' : devices.length > 0 ? 'NOT_CONNECTED' : 'NO_DEVICES_AVAILABLE');
    sessionChanged.emit(next);
  };
  const openSession = (device: CastDevice): CastSession => {
    const client = receivers.get(device.deviceId) ?? simulatedReceiver(describe);
    receivers.set(device.deviceId, client);
    let volume = 1;
    return {
      device,
      client,
      getVolume: async () => volume,
      async setVolume(next) {
        volume = next;
      },
      sendMessage: async () => {},
    };
  };

  const updateDevices = () => {
    devices = listedDevices();
    if (!session && state !== 'CONNECTING') {
      enterState(devices.length > 0 ? 'NOT_CONNECTED' : 'NO_DEVICES_AVAILABLE');
    }
    return devices;
  };

  return {
    startDiscovery: async () => devicesUpdated.emit(updateDevices()),
    stopDiscovery: async () => {},
    // Reads the list of receivers again on each call, because phones also notice receivers that are switched on after
    // `startDiscovery`.
    getDevices: async () => updateDevices(),
    onDevicesUpdated: devicesUpdated.subscribe,
    getCastState: () => state,
    onCastStateChanged: stateChanged.subscribe,
    async startSession(deviceId) {
      const device = devices.find((candidate) => candidate.deviceId === deviceId);
      if (!device) throw new Error('This receiver is not there');
      enterState('CONNECTING');
      await new Promise((resolve) => setTimeout(resolve, CONNECTING_MS));
      // The user may have cancelled the connection meanwhile.
      if (state === 'CONNECTING') enterSession(openSession(device));
    },
    async endCurrentSession(stopCasting) {
      if (stopCasting) await session?.client.stop();
      enterSession(null);
    },
    getCurrentSession: () => session,
    onSessionChanged: sessionChanged.subscribe,
  };
}
