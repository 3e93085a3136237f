/** Returns a value that the caller can't continue without, and throws if it is missing. */
export function required<Value>(value: Value | null | undefined, name: string): Value {
  if (value === undefined || value === null) throw new Error(`There is no ${name}.`);
  return value;
}
