import * as SecureStore from 'expo-secure-store';

interface Item {
  value: string;
  keychainAccessible?: unknown;
}
let mockKeychain = new Map<string, Item>();
// Like the keychain on a phone: a new value for an existing item doesn't change when the item can be read, nor whether a
// backup contains it.
jest.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK: 'afterFirstUnlock',
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 'afterFirstUnlockThisDeviceOnly',
  getItem: (key: string) => mockKeychain.get(key)?.value ?? null,
  setItem: (key: string, value: string, options: Partial<Item>) =>
    void mockKeychain.set(key, { ...options, ...mockKeychain.get(key), value }),
  deleteItemAsync: async (key: string) => void mockKeychain.delete(key),
}));

const startUp = () => {
  let id = '';
  jest.isolateModules(() => {
    id = (require('.') as typeof import('.')).deviceInfo.uniqueId;
  });
  return id;
};
const setUpFromBackup = () => {
  const isInBackup = ([, item]: [string, Item]) => item.keychainAccessible === SecureStore.AFTER_FIRST_UNLOCK;
  mockKeychain = new Map([...mockKeychain].filter(isInBackup));
};

test.each([
  ['a new phone', undefined, /^[\da-f-]{36}$/],
  ['an updated phone', 'earlier', /^earlier$/],
])('%s keeps its id, and another one set up from its backup gets its own', (_, former, expected) => {
  mockKeychain = new Map();
  if (former) SecureStore.setItem('deviceId', former, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK });
  const id = startUp();
  expect(id).toMatch(expected);
  expect(startUp()).toBe(id);
  setUpFromBackup();
  expect(startUp()).not.toBe(id);
});
