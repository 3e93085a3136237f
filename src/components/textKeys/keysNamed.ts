/** Constants whose text key is their own name: writing it once leaves no room for a second spelling. */
export function keysNamed<Name extends string>(...names: Name[]): { readonly [Key in Name]: Key } {
  return Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key };
}
