/** Returns null for a missing id and for one without an entry. Neither is an error in a document. */
export const lookUp = <Value>(entries: ReadonlyMap<string, Value>, id: string | null): Value | null =>
  id === null ? null : (entries.get(id) ?? null);

export function mapEntries<Value, Result>(
  entries: Iterable<readonly [string, Value]>,
  convert: (value: Value, id: string) => Result,
): Map<string, Result> {
  const converted = new Map<string, Result>();
  for (const [id, value] of entries) converted.set(id, convert(value, id));
  return converted;
}
