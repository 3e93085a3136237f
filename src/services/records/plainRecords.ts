type PlainRecord = Readonly<Record<string, unknown>>;

export const isEmptyObject = (record: PlainRecord) => Object.keys(record).length === 0;

/**
 * Merges two objects into one that can be stored as JSON. Fields of the second replace those of the first. Undefined if
 * one of them is missing or empty. Nothing in the client calls this function.
 */
export function mergeObjects(first?: PlainRecord, second?: PlainRecord): PlainRecord | undefined {
  if (!first || !second || isEmptyObject(first) || isEmptyObject(second)) return undefined;
  try {
    return JSON.parse(JSON.stringify({ ...first, ...second }));
  } catch {
    return undefined;
  }
}
