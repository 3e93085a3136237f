type Container = Record<string, unknown>;

/**
 * Returns `next`, but reuses the objects of `previous` wherever their contents are equal. A configuration that is
 * loaded again is mostly the same, and a screen starts over when an object that it uses is replaced. Entries of a list
 * are recognised by their id, so that those below a new row of a page stay the same, too.
 */
export function keepUnchanged<Value>(previous: unknown, next: Value): Value {
  // Caches the results, because the same object can be reached in several ways. For example, a row contains each card
  // twice, in `items` and in `multiDataSource`, and both lead to the row that the card opens. Without the cache, that
  // row would be compared twice, the rows behind its own cards four times, and so on.
  const results = new Map<Container, Map<Container, unknown>>();

  function keep(before: unknown, after: unknown): unknown {
    if (!isContainer(before) || !isContainer(after) || Array.isArray(before) !== Array.isArray(after)) return after;
    const resultsOfAfter = results.get(after) ?? new Map<Container, unknown>();
    results.set(after, resultsOfAfter);
    if (!resultsOfAfter.has(before)) resultsOfAfter.set(before, compare(before, after));
    return resultsOfAfter.get(before);
  }

  function compare(before: Container, after: Container): unknown {
    const beforeById = Array.isArray(before) ? partsById(before) : undefined;
    const entries = Object.entries(after).map(([key, part]) => {
      // Its place comes first, because a list may contain the same id twice.
      const hasMoved = idOf(before[key]) !== idOf(part);
      const counterpart = (hasMoved && beforeById?.get(idOf(part))) || before[key];
      return [key, keep(counterpart, part)] as const;
    });
    const isSame =
      entries.length === Object.keys(before).length && entries.every(([key, part]) => Object.is(part, before[key]));
    if (isSame) return before;
    return Array.isArray(after) ? entries.map(([, part]) => part) : Object.fromEntries(entries);
  }

  return keep(previous, next) as Value;
}

const idOf = (part: unknown) => (isContainer(part) ? part.id : undefined);

const partsById = (list: readonly unknown[]) =>
  new Map(list.flatMap((part) => (idOf(part) === undefined ? [] : [[idOf(part), part]])));

function isContainer(value: unknown): value is Container {
  if (typeof value !== 'object' || value === null) return false;
  return Array.isArray(value) || Object.getPrototypeOf(value) === Object.prototype;
}
