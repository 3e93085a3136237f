/**
 * Fills in the placeholders of a route. The values are encoded, because ids can come from links and must not change the
 * rest of the address. Returns undefined if a value is missing, or if it consists only of dots, which would mean a
 * parent folder.
 */
export function fillPath(template: string, values: Readonly<Record<string, string | undefined>>): string | undefined {
  let path = template;
  for (const [name, value] of Object.entries(values)) {
    if (!value || /^\.+$/.test(value)) return undefined;
    path = path.replace(`:${name}`, () => encodeURIComponent(value));
  }
  return path;
}
