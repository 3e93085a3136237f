/*
 * Tests the splitting alone, on rows in a map that the tests can inspect.
 */
import { splitLongTexts } from './splitLongTexts';

/**
 * A character takes up to three bytes in UTF-8, so a row with fewer characters than this stays
 * below 2,000,000 bytes.
 */
const LONGEST_ROW = 2_000_000 / 3;

function rowsInMemory() {
  const rows = new Map<string, string>();
  const storage = splitLongTexts({
    getMany: async (keys) => keys.map((key) => rows.get(key) ?? null),
    setMany: async (entries) => {
      for (const [key, value] of entries) rows.set(key, value);
    },
    removeMany: async (keys) => {
      for (const key of keys) rows.delete(key);
    },
  });
  return { rows, storage };
}

test('a long text comes back whole from rows that the platform can read', async () => {
  const { rows, storage } = rowsInMemory();
  // These 2,100,000 characters make four rows: three of 600,000 and one of 300,000.
  const text = 'configuration '.repeat(150_000);
  await storage.setItem('config', text);
  expect(Math.max(...[...rows.values()].map((row) => row.length))).toBeLessThan(LONGEST_ROW);
  expect(await storage.getItem('config')).toBe(text);
});

test('a shorter text and a removal leave no rows of the long one behind', async () => {
  const { rows, storage } = rowsInMemory();
  await storage.setItem('config', 'x'.repeat(1_500_000));
  // The row stored under `config` still says 3, which tells `setItem` how many old rows to remove.
  await storage.setItem('config', 'short');
  expect([...rows]).toEqual([['config', 'short']]);
  await storage.setItem('config', 'x'.repeat(1_500_000));
  await storage.removeItem('config');
  expect(rows.size).toBe(0);
});
