/**
 * Gives each item from `first` to `last` a slot. Items that were there keep theirs; new ones take over the slots of those
 * that left, so that their components are filled anew and not built.
 */
export function recycledSlots(before: ReadonlyMap<number, number>, first: number, last: number): Map<number, number> {
  const slots = new Map<number, number>();
  const free: number[] = [];
  for (const [item, slot] of before) {
    if (item >= first && item <= last) slots.set(item, slot);
    else free.push(slot);
  }
  let next = Math.max(-1, ...before.values()) + 1;
  for (let item = first; item <= last; item++) {
    if (!slots.has(item)) slots.set(item, free.pop() ?? next++);
  }
  return slots;
}
