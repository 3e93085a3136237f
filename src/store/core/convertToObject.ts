const recordsByList = new WeakMap<object, Record<string, unknown>>();

/**
 * Returns an object with a list's items, whose keys are the values of `keyField`. The result is cached for each list,
 * so always use the same field for the same list.
 */
export function convertToObject<Item extends object>(
  list: readonly Item[],
  keyField: keyof Item & string,
): Record<string, Item> {
  const known = recordsByList.get(list);
  if (known) return known as Record<string, Item>;
  const record: Record<string, Item> = Object.create(null);
  for (const item of list) record[String(item[keyField])] = item;
  recordsByList.set(list, record);
  return record;
}
