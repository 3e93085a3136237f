import { wheelMove } from '../scrollInput/wheelMove';

/** How a browser keeps a row at its items. */
export const SNAPPING = 'x mandatory';

/** A wheel that has paused for so long is at rest. */
const WHEEL_PAUSE_MS = 150;

interface Push {
  from: number;
  pause?: ReturnType<typeof setTimeout>;
}

const pushes = new WeakMap<HTMLElement, Push>();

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
    rowOf(event).style.scrollSnapType = SNAPPING;
  },
  onWheel(event: WheelEvent) {
    const row = rowOf(event);
    const { x, y } = wheelMove(event);
    if (Math.abs(x) <= Math.abs(y)) return;
    const { from, pause } = pushes.get(row) ?? { from: row.scrollLeft };
    clearTimeout(pause);
    const goOn = () => {
      pushes.delete(row);
      if (row.scrollLeft !== from) goToNextItem(row, row.scrollLeft > from);
    };
    pushes.set(row, { from, pause: setTimeout(goOn, WHEEL_PAUSE_MS) });
  },
};

function goToNextItem(row: HTMLElement, isForward: boolean) {
  const inset = Number.parseFloat(getComputedStyle(row).scrollPaddingLeft) || 0;
  const stops = Array.from(row.firstElementChild?.children ?? [], (cell) => (cell as HTMLElement).offsetLeft - inset);
  const next = isForward
    ? stops.find((stop) => stop >= row.scrollLeft - 1)
    : stops.findLast((stop) => stop <= row.scrollLeft + 1);
  // Not `scrollTo`: lists put one of their own in its place.
  if (next !== undefined) row.scroll({ left: next, behavior: 'smooth' });
}
