import type { SecretVault } from './types';

const mockStored = new Map<string, string>();
let mockFailures = 0;
jest.mock('expo-secure-store', () => {
  const access = async <Result,>(run: () => Result) => {
    if (mockFailures === 0) return run();
    mockFailures -= 1;
    throw new Error('Could not decrypt the value');
  };
  return {
    getItemAsync: (key: string) => access(() => mockStored.get(key) ?? null),
    setItemAsync: (key: string, value: string) => access(() => void mockStored.set(key, value)),
  };
});

/** Returns the vault of a client that has just been started. */
function startUp(): SecretVault {
  let vault: SecretVault | undefined;
  jest.isolateModules(() => {
    vault = (require('.') as typeof import('.')).secretVault;
  });
  return vault!;
}

test('a key store that fails for a moment costs no secret, neither in this start nor in the next', async () => {
  const encrypted = await startUp().encrypt('token');
  mockFailures = 1;
  expect(await startUp().decrypt(encrypted)).toBe('token');
  expect(await startUp().decrypt(encrypted)).toBe('token');
});
