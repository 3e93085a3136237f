/**
 * Gives each item from `first` to `last` a slot, which becomes its React key. Items that were there before keep their
 * slots. New items get the slots of those that left, so that React updates existing components instead of creating new
 * ones.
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
