/**
 * Mocks the phone's events for the app's state and the network connection. Import this file before any other that
 * subscribes to them.
 */
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { AppState, type AppStateStatus } from 'react-native';
import { createEmitter } from '../createEmitter';
import type { ConnectionType } from '../reachability/types';

const appStateChanged = createEmitter<AppStateStatus>();
const connectionChanged = createEmitter<NetInfoState>();

jest.mocked(AppState.addEventListener).mockImplementation((_change, listener) => ({
  remove: appStateChanged.subscribe(listener),
}));
jest.mocked(NetInfo.addEventListener).mockImplementation(connectionChanged.subscribe);

export const nativeDevice = {
  emitAppState(status: AppStateStatus) {
    AppState.currentState = status;
    appStateChanged.emit(status);
  },
  emitConnection: (isConnected: boolean, type?: ConnectionType) =>
    connectionChanged.emit({ isConnected, type } as NetInfoState),
};
