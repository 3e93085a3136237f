/**
 * A route with its placeholders filled in, each as one piece of the path: ids come from links too, and must not lead to
 * another address. Nothing where a value is missing or would be read as a step up the path.
 */
export function fillPath(template: string, values: Readonly<Record<string, string | undefined>>): string | undefined {
  let path = template;
  for (const [name, value] of Object.entries(values)) {
    if (!value || /^\.+$/.test(value)) return undefined;
    path = path.replace(`:${name}`, () => encodeURIComponent(value));
  }
  return path;
}
