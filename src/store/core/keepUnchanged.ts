type Container = Record<string, unknown>;

/**
 * Gives `next`, built of the records of `previous` wherever the two are equal. A configuration that is loaded again is
 * mostly the same, and a screen starts over when a record that it holds is replaced.
 */
export function keepUnchanged<Value>(previous: unknown, next: Value): Value {
  if (!isContainer(previous) || !isContainer(next) || Array.isArray(previous) !== Array.isArray(next)) return next;
  const entries = Object.entries(next).map(([key, part]) => [key, keepUnchanged(previous[key], part)] as const);
  const isSame =
    entries.length === Object.keys(previous).length && entries.every(([key, part]) => Object.is(part, previous[key]));
  if (isSame) return previous as Value;
  return (Array.isArray(next) ? entries.map(([, part]) => part) : Object.fromEntries(entries)) as Value;
}

function isContainer(value: unknown): value is Container {
  if (typeof value !== 'object' || value === null) return false;
  return Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
}
