/*
 * Tests the storage on a replacement for AsyncStorage that keeps its rows in a map. The tests look
 * into that map to check how many bytes a row takes and whether any rows are left over.
 */
import { keyValueStorage } from 'src/platform/keyValueStorage';

const MAX_ROW_BYTES = 2_000_000;

/**
 * Jest moves `jest.mock` above this line and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockRows = new Map<string, string>();
jest.mock('@react-native-async-storage/async-storage', () => {
  /** On both platforms, keys and values reach the native side as UTF-8 text that ends at its first NUL. */
  const bridged = (text: string) => Buffer.from(text).toString().split('\0')[0]!;
  return {
    multiGet: async (keys: string[]) => keys.map((key) => [key, mockRows.get(bridged(key)) ?? null]),
    multiSet: async (entries: [string, string][]) => {
      for (const [key, value] of entries) mockRows.set(bridged(key), bridged(value));
    },
    multiRemove: async (keys: string[]) => {
      for (const key of keys) mockRows.delete(bridged(key));
    },
  };
});

beforeEach(() => mockRows.clear());

// The single `x` shifts the pairs by one, so that a cut after 600,000 characters would fall inside
// a pair. That row has to take one character more.
test.each([
  ['letters', 'configuration '.repeat(150_000)],
  ['characters of three bytes', '€'.repeat(1_100_000)],
  ['surrogate pairs', `x${'🎬'.repeat(700_000)}`],
])('a long text of %s comes back whole from rows that the platform can read', async (_what, text) => {
  await keyValueStorage.setItem('config', text);
  expect(Math.max(...[...mockRows.values()].map((row) => Buffer.byteLength(row)))).toBeLessThan(MAX_ROW_BYTES);
  // The texts are compared with `===`, because `toBe` would print megabytes if they differed.
  expect((await keyValueStorage.getItem('config')) === text).toBe(true);
});

test('replacing or removing a long text leaves none of its rows behind', async () => {
  // This takes three rows of text, plus the row that holds their number.
  await keyValueStorage.setItem('config', 'x'.repeat(1_500_000));
  await keyValueStorage.setItem('config', 'short');
  expect([...mockRows]).toEqual([['config', 'short']]);
  await keyValueStorage.setItem('config', 'x'.repeat(1_500_000));
  await keyValueStorage.removeItem('config');
  expect(mockRows.size).toBe(0);
});
