import { useState } from 'react';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { drawnSpan, type Span } from './gridRules';
import type { GridScroll } from './useGridScroll';

export interface DrawnWindow {
  firstRow: number;
  lastRow: number;
  columns: Span;
  /** Where the left edge of the view lies until the window moves on. */
  edge: Span;
}

interface WindowOptions {
  rowHeight: number;
  rowCount: number;
  /** How far beyond the visible part cells are drawn, so that they are there when they come into view. */
  ahead: { x: number; y: number };
}

const COLUMN_STEP = 60;

/** The part of the grid that has components. It follows the scrolling in steps. */
export function useDrawnWindow(
  { x, y, width, height }: GridScroll,
  { rowHeight, rowCount, ahead }: WindowOptions,
): DrawnWindow {
  const [drawn, setDrawn] = useState({ rows: { start: 0, end: 0 }, columns: { start: 0, end: 0 } });
  useAnimatedReaction(
    () => ({
      rows: drawnSpan(y.value, height.value, ahead.y, rowHeight),
      columns: drawnSpan(x.value, width.value, ahead.x, COLUMN_STEP),
    }),
    (now, before) => {
      const isSame = (one: Span, other: Span) => one.start === other.start && one.end === other.end;
      if (before && isSame(now.rows, before.rows) && isSame(now.columns, before.columns)) return;
      scheduleOnRN(setDrawn, now);
    },
  );
  return {
    firstRow: Math.max(0, Math.round(drawn.rows.start / rowHeight)),
    lastRow: Math.min(rowCount, Math.round(drawn.rows.end / rowHeight)) - 1,
    columns: drawn.columns,
    edge: { start: drawn.columns.start + ahead.x, end: drawn.columns.start + ahead.x + COLUMN_STEP },
  };
}
