/** A gateway's own page comes with a good status, too: what is no list counts as a failure. */
export function listOf<Item>(value: unknown, name: string): Item[] {
  if (!Array.isArray(value)) throw new Error(`The reply has no ${name}.`);
  return value;
}
