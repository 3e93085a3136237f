type PlainRecord = Readonly<Record<string, unknown>>;

export const isEmptyObject = (record: PlainRecord) => Object.keys(record).length === 0;

/** One record of both, the second winning, as it can be stored. Where there is nothing to join, there is no result. */
export function mergeObjects(first?: PlainRecord, second?: PlainRecord): PlainRecord | undefined {
  if (!first || !second || isEmptyObject(first) || isEmptyObject(second)) return undefined;
  try {
    return JSON.parse(JSON.stringify({ ...first, ...second }));
  } catch {
    return undefined;
  }
}
