import { cellsInRange } from '../grid/gridRules';

/** Returns the row that gets the focus after a turn by some rows. */
export const rowAfterTurn = (row: number, rows: number, rowCount: number) =>
  Math.min(Math.max(row + rows, 0), rowCount - 1);

/**
 * Returns the index of the cell that gets the focus after the grid has turned to `x`: the first one that begins in the
 * visible part. An earlier one only does so if it fills the visible part.
 */
export function cellAfterTurn(cells: readonly { x: number; width: number }[], x: number, viewWidth: number): number {
  const { first, last } = cellsInRange(cells, { start: x, end: x + viewWidth }) ?? { first: -1, last: -1 };
  const beginsEarlier = (cells[first]?.x ?? x) < x;
  return beginsEarlier && first < last ? first + 1 : first;
}
