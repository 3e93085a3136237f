const recordsByList = new WeakMap<object, Record<string, unknown>>();

/** A list's items by one of their fields, worked out once a list. A list is always asked with the same field. */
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
