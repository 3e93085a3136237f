export type PlaceholderValues = Readonly<Record<string, string | number>>;

/** Puts the values in place of every %name%. Values are taken as they are: "$&" in one is no command. */
export function fillPlaceholders(text: string, values: PlaceholderValues = {}): string {
  return Object.entries(values).reduce(
    (filled, [name, value]) => filled.replaceAll(`%${name}%`, () => `${value}`),
    text,
  );
}
