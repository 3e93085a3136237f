/** What can't be done without: where it is missing, the whole work has failed. */
export function required<Value>(value: Value | null | undefined, name: string): Value {
  if (value === undefined || value === null) throw new Error(`There is no ${name}.`);
  return value;
}
