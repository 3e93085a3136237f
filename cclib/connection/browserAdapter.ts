import { CONNECTION } from './deviceConstants';
import { forwardBrowserNetworkEvents } from './networkEvents';
import type { ConnectionStatus } from './platformAdapter';

/** Browsers don't say whether they are connected by Wi-Fi or by cable. */
export const BrowserConnectionStatus = async (): Promise<ConnectionStatus> => ({
  connectionType: CONNECTION.UNKNOWN,
  ssid: '',
});

export const BrowserNetworkEvents = forwardBrowserNetworkEvents;
