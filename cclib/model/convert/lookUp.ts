/** A reference that is absent or leads nowhere finds nothing; it is never an error. */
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
