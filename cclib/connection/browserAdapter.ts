import { CONNECTION } from './deviceConstants';
import { forwardBrowserNetworkEvents } from './networkEvents';
import type { ConnectionStatus } from './platformAdapter';

/** A browser does not tell how it is connected. */
export const BrowserConnectionStatus = async (): Promise<ConnectionStatus> => ({
  connectionType: CONNECTION.UNKNOWN,
  ssid: '',
});

export const BrowserNetworkEvents = forwardBrowserNetworkEvents;
