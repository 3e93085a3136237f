import type { KeyValueStorage } from './types';

interface RowStore {
  getMany(keys: string[]): Promise<(string | null)[]>;
  setMany(entries: [string, string][]): Promise<void>;
  removeMany(keys: string[]): Promise<void>;
}

/**
 * The length of the longest row, in characters. Android can store a row of any length, but can't read one of more than
 * 2 MB. A character takes up to three bytes, so these rows stay below that limit.
 */
const ROW_LENGTH = 600_000;

// The mark and the keys must not contain a NUL character, because a text ends at its first NUL on its way to the native
// storage.
const SPLIT_MARK = '#split into rows:';
const partKey = (key: string, part: number) => `${key}#row${part}`;
const partKeys = (key: string, first: number, end: number) =>
  Array.from({ length: Math.max(0, end - first) }, (_, index) => partKey(key, first + index));

/**
 * Cuts a long text into rows. No row ends inside a surrogate pair, because texts are stored as UTF-8, which can't
 * represent half of a pair.
 */
function cutIntoRows(text: string): string[] {
  const parts: string[] = [];
  for (let start = 0; start < text.length; ) {
    const end = start + ROW_LENGTH;
    const endsInPair = (text.codePointAt(end - 1) ?? 0) > 0xffff;
    const part = text.slice(start, endsInPair ? end + 1 : end);
    parts.push(part);
    start += part.length;
  }
  return parts;
}

/**
 * Returns a storage that splits a text if it is too long for one row, such as a configuration. The row with the text's
 * own key then only says how many other rows contain the text.
 */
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
      const texts = value.length > ROW_LENGTH ? cutIntoRows(value) : [];
      const parts = texts.map((text, part): [string, string] => [partKey(key, part), text]);
      const count = parts.length;
      await rows.setMany([[key, count === 0 ? value : `${SPLIT_MARK}${count}`], ...parts]);
      if (oldCount > count) await rows.removeMany(partKeys(key, count, oldCount));
    },

    async removeItem(key) {
      const count = partCount(await readRow(key).catch(() => null));
      await rows.removeMany([key, ...partKeys(key, 0, count)]);
    },
  };
}
