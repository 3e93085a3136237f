/** Returns constants whose value is their own name. Each name is only written once, so name and value can't differ. */
export function keyMirror<Name extends string>(...names: Name[]): { readonly [Key in Name]: Key } {
  return Object.fromEntries(names.map((name) => [name, name])) as { [Key in Name]: Key };
}
