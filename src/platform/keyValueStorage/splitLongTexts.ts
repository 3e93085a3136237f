import type { KeyValueStorage } from './types';

interface RowStore {
  getMany(keys: string[]): Promise<(string | null)[]>;
  setMany(entries: [string, string][]): Promise<void>;
  removeMany(keys: string[]): Promise<void>;
}

/** Android writes a row of any length but cannot read one above 2 MB back; three bytes a character stay below it. */
const ROW_LENGTH = 600_000;
const SPLIT_MARK = '\u0000rows:';

const partKey = (key: string, part: number) => `${key}\u0000${part}`;
const partKeys = (key: string, first: number, end: number) =>
  Array.from({ length: Math.max(0, end - first) }, (_, index) => partKey(key, first + index));

/** Stored configurations grow past what one row can hold: a long text lies in several rows behind a first one. */
export function splitLongTexts(rows: RowStore): KeyValueStorage {
  const readRow = async (key: string) => (await rows.getMany([key]))[0] ?? null;
  const partCount = (row: string | null) => (row?.startsWith(SPLIT_MARK) ? Number(row.slice(SPLIT_MARK.length)) : 0);

  return {
    async getItem(key) {
      try {
        const row = await readRow(key);
        const count = partCount(row);
        if (count === 0) return row;
        const parts = await rows.getMany(partKeys(key, 0, count));
        return parts.includes(null) ? null : parts.join('');
      } catch {
        return null;
      }
    },

    async setItem(key, value) {
      const oldCount = partCount(await readRow(key).catch(() => null));
      const count = value.length > ROW_LENGTH ? Math.ceil(value.length / ROW_LENGTH) : 0;
      const parts = partKeys(key, 0, count).map((name, index): [string, string] => [
        name,
        value.slice(index * ROW_LENGTH, (index + 1) * ROW_LENGTH),
      ]);
      await rows.setMany([[key, count === 0 ? value : `${SPLIT_MARK}${count}`], ...parts]);
      if (oldCount > count) await rows.removeMany(partKeys(key, count, oldCount));
    },

    async removeItem(key) {
      const count = partCount(await readRow(key).catch(() => null));
      await rows.removeMany([key, ...partKeys(key, 0, count)]);
    },
  };
}
