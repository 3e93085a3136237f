/** A navigator refuses two routes of one name, but configured titles may repeat: the first of each name stays. */
export function withDistinctNames<Named extends { name: string }>(routes: readonly Named[]): Named[] {
  const taken = new Set<string>();
  return routes.filter(({ name }) => !taken.has(name) && taken.add(name));
}
