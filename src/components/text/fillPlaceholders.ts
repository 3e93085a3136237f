export type PlaceholderValues = Readonly<Record<string, string | number>>;

/** Replaces every %name% by its value. Values are inserted unchanged, even if they contain "$&". */
export function fillPlaceholders(text: string, values: PlaceholderValues = {}): string {
  return Object.entries(values).reduce(
    (filled, [name, value]) => filled.replaceAll(`%${name}%`, () => `${value}`),
    text,
  );
}
