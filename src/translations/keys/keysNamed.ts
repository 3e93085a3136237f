/** Constants whose text key is their own name, written once so that the two can't differ. */
export function keysNamed<Name extends string>(...names: Name[]): { readonly [Key in Name]: Key } {
  return Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key };
}
