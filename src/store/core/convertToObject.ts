const recordsByList = new WeakMap<object, Record<string, unknown>>();

/**
 * Returns an object from which the items of a list can be read by the value of their field `keyField`, such as their
 * id. The result is cached for each list, so always use the same field for the same list.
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
