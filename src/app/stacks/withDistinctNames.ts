/**
 * Keeps only the first route of each name. Routes are named after pages of the configuration, whose titles can repeat,
 * but a navigator refuses two equal names.
 */
export function withDistinctNames<Named extends { name: string }>(routes: readonly Named[]): Named[] {
  const taken = new Set<string>();
  return routes.filter(({ name }) => !taken.has(name) && taken.add(name));
}
