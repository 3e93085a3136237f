/** Keeps the first route of each name: configured titles may repeat, but a navigator refuses two equal names. */
export function withDistinctNames<Named extends { name: string }>(routes: readonly Named[]): Named[] {
  const taken = new Set<string>();
  return routes.filter(({ name }) => !taken.has(name) && taken.add(name));
}
