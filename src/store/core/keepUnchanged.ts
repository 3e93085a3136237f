type Container = Record<string, unknown>;

/**
 * Gives `next`, built of the records of `previous` wherever the two are equal. A configuration that is loaded again is
 * mostly the same, and a screen starts over when a record that it holds is replaced.
 */
export function keepUnchanged<Value>(previous: unknown, next: Value): Value {
  // Rows share the rows that their cards open: the ways to a record double with every step, the records do not.
  const results = new Map<Container, Map<Container, unknown>>();

  function keep(before: unknown, after: unknown): unknown {
    if (!isContainer(before) || !isContainer(after) || Array.isArray(before) !== Array.isArray(after)) return after;
    const resultsOfAfter = results.get(after) ?? new Map<Container, unknown>();
    results.set(after, resultsOfAfter);
    if (!resultsOfAfter.has(before)) resultsOfAfter.set(before, compare(before, after));
    return resultsOfAfter.get(before);
  }

  function compare(before: Container, after: Container): unknown {
    const entries = Object.entries(after).map(([key, part]) => [key, keep(before[key], part)] as const);
    const isSame =
      entries.length === Object.keys(before).length && entries.every(([key, part]) => Object.is(part, before[key]));
    if (isSame) return before;
    return Array.isArray(after) ? entries.map(([, part]) => part) : Object.fromEntries(entries);
  }

  return keep(previous, next) as Value;
}

function isContainer(value: unknown): value is Container {
  if (typeof value !== 'object' || value === null) return false;
  return Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
}
