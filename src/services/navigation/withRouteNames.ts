/**
 * Adds the names of their routes to the tabs or pages of the configuration. A route is named after its title, or after
 * its id if the title is missing or taken, because a navigator refuses two equal names. An entry that is listed twice
 * is only returned once.
 */
export function withRouteNames<Entry extends { title: string; id: string }>(
  entries: readonly Entry[],
  otherRoutes: readonly string[] = [],
) {
  const taken = new Set(otherRoutes);
  return entries.flatMap((entry) => {
    const name = [entry.title, entry.id].find((candidate) => candidate && !taken.has(candidate));
    taken.add(entry.title).add(entry.id);
    return name ? [{ ...entry, name }] : [];
  });
}
