/** Sums of a scrolling grid. They run on the UI thread as well. */

/** The nearest offset that keeps the view filled; 0 when the content is smaller than it. */
export function withinContent(offset: number, contentLength: number, viewLength: number): number {
  'worklet';
  return Math.min(Math.max(offset, 0), Math.max(contentLength - viewLength, 0));
}

/** How much of what lies beside it stays in view with something that is brought there. */
const SURROUNDINGS = 80;

/** The offset at which a stretch of the content is in view. One that is partly there already moves nothing. */
export function offsetToShow(offset: number, viewLength: number, start: number, length: number): number {
  const first = start - SURROUNDINGS;
  if (start + length <= offset) return first;
  if (start >= offset + viewLength) return Math.min(first, start + length + SURROUNDINGS - viewLength);
  return offset;
}

export type DragAxis = 'x' | 'y' | 'both';

/** A drag that starts straight along an axis keeps to it; any other moves the grid like a map. */
export function dragAxis(x: number, y: number): DragAxis {
  'worklet';
  const STRAIGHT = 2.5;
  if (Math.abs(x) > Math.abs(y) * STRAIGHT) return 'x';
  if (Math.abs(y) > Math.abs(x) * STRAIGHT) return 'y';
  return 'both';
}

export interface Span {
  start: number;
  end: number;
}

/** What to draw of an axis: the visible part and `ahead` on both sides, out to whole steps so that it changes seldom. */
export function drawnSpan(offset: number, viewLength: number, ahead: number, step: number): Span {
  'worklet';
  return {
    start: Math.floor((offset - ahead) / step) * step,
    end: Math.ceil((offset + viewLength + ahead) / step) * step,
  };
}

/** The first and last of a row's cells that touch a span; cells stand in order. Nothing for none. */
export function cellsWithin(cells: readonly { x: number; width: number }[], { start, end }: Span) {
  let low = 0;
  let high = cells.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    const cell = cells[middle] as { x: number; width: number };
    if (cell.x + cell.width <= start) low = middle + 1;
    else high = middle;
  }
  let last = low - 1;
  while (last + 1 < cells.length && (cells[last + 1]?.x ?? end) < end) last++;
  return last < low ? undefined : { first: low, last };
}
