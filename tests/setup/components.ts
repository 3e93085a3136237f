import 'react-native-gesture-handler/jestSetup';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
// The library's mock doesn't say that it has a default export.
jest.mock('@gorhom/bottom-sheet', () => ({ __esModule: true, ...require('@gorhom/bottom-sheet/mock') }));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'));
// Dialogs ignore presses until they have fully appeared. With this mock, they accept presses at once. Tests of the
// delay use the real hook.
jest.mock('src/components/dialogs/useHasAppeared', () => ({ useHasAppeared: () => true }));
jest.mock('react-native-teleport', () => require('react-native-teleport/jest'));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
// The preset's mock returns no ids, so all stream sessions of a test would look like the same one.
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  randomUUID: jest.requireActual('node:crypto').randomUUID,
}));
jest.mock('expo-intent-launcher', () => ({
  openApplication: () => {
    throw new Error('No app has this name');
  },
}));
jest.mock('expo-navigation-bar', () => ({ setVisibilityAsync: async () => {} }));
jest.mock('expo-sensors', () => ({
  Accelerometer: { setUpdateInterval: () => {}, addListener: () => ({ remove: () => {} }) },
}));

// The client repeats a failed request after a minute. By then, the same process may run another test file, and the
// repeated request would make a test of that file fail. So the repetitions are cancelled here.
afterAll(() => {
  require('src/services/responseCache/retryLater').cancelRetries();
  // A request that fails after this must not start another timer.
  globalThis.setTimeout = (() => 0) as never;
});
