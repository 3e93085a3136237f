export type PlaceholderValues = Readonly<Record<string, string | number>>;

/** Puts the values in place of every %name%. A value is inserted as it is, even if it contains "$&". */
export function fillPlaceholders(text: string, values: PlaceholderValues = {}): string {
  return Object.entries(values).reduce(
    (filled, [name, value]) => filled.replaceAll(`%${name}%`, () => `${value}`),
    text,
  );
}
