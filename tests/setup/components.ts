import 'react-native-gesture-handler/jestSetup';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.mock('@gorhom/bottom-sheet', () => require('@gorhom/bottom-sheet/mock'));
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => require('@react-native-community/netinfo/jest/netinfo-mock'));
// What opens takes a press at once, but where a test is about that.
jest.mock('src/components/dialogs/useHasAppeared', () => ({ useHasAppeared: () => true }));
jest.mock('react-native-teleport', () => require('react-native-teleport/jest'));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
// The preset's own has no ids: all of a test's stream sessions would pass for one.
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

// The client asks a failed service again after a minute, when the same process runs another file: that file's test would fail.
afterAll(() => {
  require('src/services/lastReplies/askAgainLater').askNothingAgain();
  // A reply that is still on its way must not start the wait anew.
  globalThis.setTimeout = (() => 0) as never;
});
