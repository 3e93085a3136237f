import { wheelMove } from '../scrollInput/wheelMove';
import { isSamePlace, nextStop, type Push } from './nextStop';

/** How a browser keeps a row at its items. */
export const SNAPPING = 'x mandatory';

/** A wheel that has paused for so long is at rest, and so is a row. */
const PAUSE_MS = 150;

/** A row that a wheel has pushed, until it rests at an item. */
interface PushedRow {
  push?: Push;
  /** The item's place that the row goes on to by itself. */
  goal?: number;
  pause?: ReturnType<typeof setTimeout>;
}

const pushedRows = new WeakMap<HTMLElement, PushedRow>();

const rowOf = (event: Event) => event.currentTarget as HTMLElement;

/**
 * A notch of a wheel is shorter than most tiles, and a browser that snaps would go back to where it came from each time.
 * So it lets go of the row that a mouse is over, and the row itself goes on to the next item when the wheel rests.
 */
export const wheelSnapping = {
  onPointerEnter(event: PointerEvent) {
    if (event.pointerType === 'mouse') rowOf(event).style.scrollSnapType = 'none';
  },
  onPointerLeave(event: PointerEvent) {
    const row = rowOf(event);
    row.style.scrollSnapType = SNAPPING;
    letGo(row);
  },
  onWheel(event: WheelEvent) {
    const row = rowOf(event);
    const { x, y } = wheelMove(event);
    if (Math.abs(x) <= Math.abs(y)) return;
    const { push, goal, pause } = pushedRows.get(row) ?? {};
    clearTimeout(pause);
    const from = push?.from ?? goal ?? row.scrollLeft;
    pushedRows.set(row, { push: { from, isForward: x > 0 } });
    row.addEventListener('scroll', lookLater);
    lookWhenPaused(row);
  },
};

function letGo(row: HTMLElement) {
  clearTimeout(pushedRows.get(row)?.pause);
  pushedRows.delete(row);
  row.removeEventListener('scroll', lookLater);
}

const lookLater = (event: Event) => lookWhenPaused(rowOf(event));

function lookWhenPaused(row: HTMLElement) {
  const pushed = pushedRows.get(row);
  if (!pushed) return;
  clearTimeout(pushed.pause);
  const pause = setTimeout(() => {
    // On a busy page the row has moved on without a word yet: a frame tells.
    requestAnimationFrame(() => {
      if (pushedRows.get(row)?.pause === pause) settle(row, pushed);
    });
  }, PAUSE_MS);
  pushed.pause = pause;
}

function settle(row: HTMLElement, { push, goal }: PushedRow) {
  const next = push ? nextStop(stopsOf(row), row.scrollLeft, push) : Math.min(goal ?? 0, endOf(row));
  const isHidden = row.clientWidth === 0;
  if (isHidden || next === undefined || isSamePlace(next, row.scrollLeft)) return letGo(row);
  // What the browser still had to scroll may come between: then the row is sent there again.
  pushedRows.set(row, { goal: next });
  // Not `scrollTo`: lists put one of their own in its place.
  row.scroll({ left: next, behavior: 'smooth' });
  lookWhenPaused(row);
}

const endOf = (row: HTMLElement) => row.scrollWidth - row.clientWidth;

/** Where the row can come to rest at an item. */
function stopsOf(row: HTMLElement): number[] {
  const inset = Number.parseFloat(getComputedStyle(row).scrollPaddingLeft) || 0;
  return Array.from(row.firstElementChild?.children ?? [], (cell) =>
    Math.min(Math.max((cell as HTMLElement).offsetLeft - inset, 0), endOf(row)),
  );
}
