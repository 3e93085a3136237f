/**
 * Creates a generator of pseudo-random numbers in [0, 1). The same seed gives the same numbers, so the catalogue is the
 * same on every start.
 */
export function createRandom(seed: string): () => number {
  let state = 2166136261;
  for (const character of seed) state = Math.imul(state ^ character.codePointAt(0)!, 16777619);
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

export const pick = <Entry>(random: () => number, list: readonly Entry[]): Entry =>
  list[Math.floor(random() * list.length)]!;

export const between = (random: () => number, low: number, high: number) =>
  low + Math.floor(random() * (high - low + 1));

export function pickSome<Entry>(random: () => number, list: readonly Entry[], count: number): Entry[] {
  const rest = [...list];
  return Array.from({ length: Math.min(count, rest.length) }, () => {
    const [taken] = rest.splice(Math.floor(random() * rest.length), 1);
    return taken!;
  });
}
