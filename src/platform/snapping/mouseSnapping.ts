import { DRAG_DISTANCE } from '../root/ignoreDraggedTiles';
import { wheelDelta } from '../scrollInput/wheelDelta';
import { isSameOffset, nextSnapOffset, type Push } from './nextSnapOffset';

/** The value of CSS `scroll-snap-type` for a row: the browser always stops at an item. */
export const SNAPPING = 'x mandatory';

/** After this time without an event, the wheel and the row have stopped. */
const PAUSE_MS = 150;

/** The state of a row from the first turn of the wheel until the row has stopped at an item. */
interface PushedRow {
  push?: Push;
  /** The position of the item to which the row is scrolling by itself. */
  goal?: number;
  pause?: ReturnType<typeof setTimeout>;
}

const pushedRows = new WeakMap<HTMLElement, PushedRow>();

/** Where the mouse was pressed, and how far the row was scrolled when the drag began. */
let press: { row: HTMLElement; x: number; y: number; left: number } | undefined;

const rowOf = (event: Event) => event.currentTarget as HTMLElement;

/**
 * One notch of a wheel scrolls by less than the width of most tiles, so a browser that snaps to items would return to
 * the same item each time. So we turn off the browser's snapping while a mouse is over the row, and scroll to the next
 * item ourselves when the wheel stops.
 */
export const mouseSnapping = {
  // Not `onPointerEnter`: React doesn't call that if a page has closed and the mouse is now over the row behind it.
  onPointerOver(event: PointerEvent) {
    if (event.pointerType === 'mouse') rowOf(event).style.scrollSnapType = 'none';
  },
  onPointerLeave(event: PointerEvent) {
    const row = rowOf(event);
    row.style.scrollSnapType = SNAPPING;
    letGo(row);
    press = undefined;
  },
  onPointerDown(event: PointerEvent) {
    const row = rowOf(event);
    // React also passes on what happens in a sheet that a tile has opened.
    const isInRow = row.contains(event.target as Node);
    const canDrag = event.pointerType === 'mouse' && isInRow && endOf(row) > 0;
    press = canDrag ? { row, x: event.clientX, y: event.clientY, left: row.scrollLeft } : undefined;
  },
  /** Lets the mouse drag the row, as a finger does. */
  onPointerMove(event: PointerEvent) {
    const row = rowOf(event);
    if (press?.row !== row || event.buttons !== 1) return;
    const distance = press.x - event.clientX;
    if (!row.hasPointerCapture(event.pointerId)) {
      // A drag up or down moves the sheet that the row may be in.
      if (Math.abs(distance) <= Math.max(DRAG_DISTANCE, Math.abs(press.y - event.clientY))) return;
      // From now on, the row gets all events of the mouse, even outside of it. So the end of the drag presses no tile.
      row.setPointerCapture(event.pointerId);
      letGo(row);
      press.left = row.scrollLeft;
    }
    row.scrollLeft = press.left + distance;
  },
  onLostPointerCapture(event: PointerEvent) {
    const row = rowOf(event);
    // A tile may have lost the mouse to the row, which only begins the drag.
    if (press?.row !== row || event.target !== row) return;
    const { left } = press;
    const isBack = Math.abs(row.scrollLeft - left) <= DRAG_DISTANCE;
    settle(row, isBack ? { goal: left } : { push: { from: left, isForward: row.scrollLeft > left } });
  },
  onWheel(event: WheelEvent) {
    const row = rowOf(event);
    const { x, y } = wheelDelta(event);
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
    // The row may still be moving. On a busy page, its scroll event can be late, but it arrives before the next frame,
    // so we wait for that frame. If a scroll event has arrived, it has started a new timer and replaced `pause`. That
    // timer then does this work.
    requestAnimationFrame(() => {
      if (pushedRows.get(row)?.pause === pause) settle(row, pushed);
    });
  }, PAUSE_MS);
  pushed.pause = pause;
}

function settle(row: HTMLElement, { push, goal }: PushedRow) {
  const next = push ? nextSnapOffset(snapOffsetsOf(row), row.scrollLeft, push) : Math.min(goal ?? 0, endOf(row));
  const isHidden = row.clientWidth === 0;
  if (isHidden || next === undefined || isSameOffset(next, row.scrollLeft)) return letGo(row);
  // Stores the position to which the row scrolls. The browser may still finish an earlier movement, and interrupt this
  // one. When the row stops, `settle` runs again and sends the row to the stored position.
  pushedRows.set(row, { goal: next });
  // Not `scrollTo`, because React Native's lists replace that method of the element.
  row.scroll({ left: next, behavior: 'smooth' });
  lookWhenPaused(row);
}

const endOf = (row: HTMLElement) => row.scrollWidth - row.clientWidth;

/** Returns the positions at which the row can stop at an item. */
function snapOffsetsOf(row: HTMLElement): number[] {
  const inset = Number.parseFloat(getComputedStyle(row).scrollPaddingLeft) || 0;
  return Array.from(row.firstElementChild?.children ?? [], (cell) =>
    Math.min(Math.max((cell as HTMLElement).offsetLeft - inset, 0), endOf(row)),
  );
}
