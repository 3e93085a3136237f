/** The calculations of a scrolling grid. Functions that are marked as a worklet also run on the UI thread. */

/** Limits a scroll offset so that the content fills the view. Returns 0 if the content is smaller than the view. */
export function clampOffset(offset: number, contentLength: number, viewLength: number): number {
  'worklet';
  return Math.min(Math.max(offset, 0), Math.max(contentLength - viewLength, 0));
}

/** How much of the content beside a cell becomes visible, too, when the cell is scrolled into view. */
const REVEAL_MARGIN = 80;

/**
 * Returns the scroll offset that makes a part of the content visible. If some of that part is visible already, this is
 * the current offset.
 */
export function offsetToReveal(offset: number, viewLength: number, start: number, length: number): number {
  const first = start - REVEAL_MARGIN;
  if (start + length <= offset) return first;
  if (start >= offset + viewLength) return Math.min(first, start + length + REVEAL_MARGIN - viewLength);
  return offset;
}

export type DragAxis = 'x' | 'y' | 'both';

/**
 * Returns the direction in which a drag moves the grid. `x` and `y` are the distances that the finger has moved so far.
 * An almost straight drag moves the grid along one axis only, any other drag moves it freely, like a map.
 */
export function dragAxis(x: number, y: number): DragAxis {
  'worklet';
  const STRAIGHT = 2.5;
  if (Math.abs(x) > Math.abs(y) * STRAIGHT) return 'x';
  if (Math.abs(y) > Math.abs(x) * STRAIGHT) return 'y';
  return 'both';
}

export interface AxisRange {
  start: number;
  end: number;
}

/**
 * Returns the range of an axis to render: the visible part and `overscan` on both sides. It is rounded to whole steps,
 * so that it changes rarely.
 */
export function renderedRange(offset: number, viewLength: number, overscan: number, step: number): AxisRange {
  'worklet';
  return {
    start: Math.floor((offset - overscan) / step) * step,
    end: Math.ceil((offset + viewLength + overscan) / step) * step,
  };
}

/**
 * Returns the indexes of the first and the last cell that overlap a range, or undefined if none does. The cells must be
 * sorted by `x`.
 */
export function cellsInRange(cells: readonly { x: number; width: number }[], { start, end }: AxisRange) {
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
