/** Stands in for what a phone tells of the app's state and its connection. Import it before anything that listens. */
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { AppState, type AppStateStatus } from 'react-native';
import { listeners } from '../listeners';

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
  tellConnection: (isConnected: boolean) => connectionChanged.tell({ isConnected } as NetInfoState),
};
