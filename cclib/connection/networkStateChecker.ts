import { BrowserConnectionStatus, BrowserNetworkEvents } from './browserAdapter';
import { detectPlatform, hostUserAgent } from './detectPlatform';
import { CONNECTION, DEVICES, SYSTEM_EVENTS } from './deviceConstants';
import { addNetworkEventListener } from './networkEvents';
import { NetworkState } from './networkState';
import type { ConnectionStatus } from './platformAdapter';
import { type StateStream, withoutRepeats } from './stateStream';

interface ConnectionSource {
  getConnectionStatus(): Promise<ConnectionStatus>;
  subscribeToNetworkEvents(): void;
}

const browser: ConnectionSource = {
  getConnectionStatus: BrowserConnectionStatus,
  subscribeToNetworkEvents: BrowserNetworkEvents,
};

/**
 * Returns the source for the state of the connection. On televisions, that is the device detection. It is only loaded
 * there, so that it isn't part of the start-up script of phones and browsers.
 */
const connectionSourceOfHost = async (): Promise<ConnectionSource> =>
  detectPlatform(hostUserAgent()) === DEVICES.BROWSER ? browser : (await import('./detect')).detect;

const STATE_BY_EVENT = new Map<unknown, NetworkState>([
  [SYSTEM_EVENTS.CONNECT, NetworkState.CONNECTED],
  [SYSTEM_EVENTS.DISCONNECT, NetworkState.DISCONNECTED],
]);

export class NetworkStateChecker {
  constructor(private readonly findSource: () => Promise<ConnectionSource> = connectionSourceOfHost) {}

  /**
   * Returns DISCONNECTED only if the device says so. If the device doesn't know, the result is CONNECTED, and
   * `InternetHandler` sends a request to find out.
   */
  async getCurrentNetworkState(): Promise<NetworkState> {
    try {
      const { connectionType } = await (await this.findSource()).getConnectionStatus();
      return connectionType === CONNECTION.DISCONNECTED ? NetworkState.DISCONNECTED : NetworkState.CONNECTED;
    } catch {
      return NetworkState.CONNECTED;
    }
  }

  readonly networkStateFlow: StateStream = withoutRepeats((listener) => {
    let stopped = false;
    const removeListener = addNetworkEventListener({
      handleEvent: ({ detail }) => {
        const state = STATE_BY_EVENT.get(detail?.status);
        if (state) listener(state);
      },
    });
    const start = async () => {
      const state = await this.getCurrentNetworkState();
      if (!stopped) {
        listener(state);
        (await this.findSource()).subscribeToNetworkEvents();
      }
    };
    start().catch((error: unknown) => console.warn('This device reports no network events', error));
    return () => {
      stopped = true;
      removeListener();
    };
  });
}
