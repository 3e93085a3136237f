/**
 * Mocks the phone's events for the app's state and the network connection. Import this file before any other that
 * subscribes to them.
 */
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { AppState, type AppStateStatus } from 'react-native';
import { listeners } from '../listeners';
import type { ConnectionType } from '../reachability/types';

const appStateChanged = listeners<AppStateStatus>();
const connectionChanged = listeners<NetInfoState>();

jest.mocked(AppState.addEventListener).mockImplementation((_change, listener) => ({
  remove: appStateChanged.add(listener),
}));
jest.mocked(NetInfo.addEventListener).mockImplementation(connectionChanged.add);

export const nativeDevice = {
  tellAppState(status: AppStateStatus) {
    AppState.currentState = status;
    appStateChanged.tell(status);
  },
  tellConnection: (isConnected: boolean, type?: ConnectionType) =>
    connectionChanged.tell({ isConnected, type } as NetInfoState),
};
