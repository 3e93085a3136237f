import { Fragment, memo, type ReactNode, useEffect, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { compositorLayer } from './compositorLayer';
import { cellsInRange } from './gridRules';
import { recycledSlots } from './recycledSlots';
import type { GridScroll } from './useGridScroll';
import { useRenderedRange, useRenderedRows } from './useRenderedRange';

interface Layout {
  /** The distance from the left edge of the grid's content. */
  x: number;
  width: number;
  height: number;
}

interface VirtualizedGridProps<Cell, CellLayout extends Layout> {
  scroll: GridScroll;
  /** How far outside the view cells are rendered in advance, so that they are ready when they scroll into view. */
  overscan: { x: number; y: number };
  /** The rows of cells from top to bottom. `layouts` has the rectangles of the cells at the same indexes. */
  data: readonly (readonly Cell[])[];
  layouts: readonly (readonly CellLayout[])[];
  rowHeight: number;
  width: number;
  /**
   * Renders a cell, which must position itself by `placeOf(layout)`. `isAtEdge` is true if the cell is at the left edge
   * of the view, where the beginning of the cell may be cut off.
   */
  renderCell: (cell: Cell, layout: CellLayout, isAtEdge: boolean) => ReactNode;
  /** The style of a row. It is visible where cells are not rendered yet. */
  rowStyle?: ViewStyle;
  onLayout?: (event: LayoutChangeEvent) => void;
  onRowsRendered?: (firstRow: number, lastRow: number) => void;
}

const COLUMN_STEP = 60;

/**
 * Renders only the cells in and near the view. When a cell leaves this area, its component is reused for a new cell.
 * All content moves as a single layer.
 */
export function VirtualizedGrid<Cell, CellLayout extends Layout>(props: VirtualizedGridProps<Cell, CellLayout>) {
  const { scroll, overscan, data, layouts, rowHeight, width, renderCell, rowStyle, onLayout, onRowsRendered } = props;
  const handleLayout = (event: LayoutChangeEvent) => {
    scroll.onLayout(event);
    onLayout?.(event);
  };
  const { x, y } = scroll;
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: -x.value }, { translateY: -y.value }] }));
  const { firstRow, lastRow } = useRenderedRows(scroll, overscan.y, rowHeight, data.length);
  const columns = useRenderedRange(x, scroll.width, overscan.x, COLUMN_STEP);
  // The left edge of the view is somewhere in this range. Its exact position isn't known here, because `columns` only
  // changes in steps of `COLUMN_STEP`.
  const edge = { start: columns.start + overscan.x, end: columns.start + overscan.x + COLUMN_STEP };
  useEffect(() => onRowsRendered?.(firstRow, lastRow), [onRowsRendered, firstRow, lastRow]);
  const slots = useRef(new Map<number, number>());
  slots.current = recycledSlots(slots.current, firstRow, lastRow);

  return (
    <View style={styles.view} onLayout={handleLayout}>
      <Animated.View style={[compositorLayer, { width, height: data.length * rowHeight }, place]}>
        {rangeOf(firstRow, lastRow).map((row) => {
          const cells = cellsInRange(layouts[row] ?? [], columns);
          const atEdge = cellsInRange(layouts[row] ?? [], edge);
          return (
            <GridRow
              key={slots.current.get(row)}
              top={row * rowHeight}
              cells={data[row] ?? []}
              layouts={layouts[row] ?? []}
              first={cells?.first ?? 0}
              last={cells?.last ?? -1}
              firstAtEdge={atEdge?.first ?? 0}
              lastAtEdge={atEdge?.last ?? -1}
              renderCell={renderCell as RenderAnyCell}
              style={rowStyle}
            />
          );
        })}
      </Animated.View>
    </View>
  );
}

type RenderAnyCell = (cell: unknown, layout: Layout, isAtEdge: boolean) => ReactNode;

interface GridRowProps {
  top: number;
  cells: readonly unknown[];
  layouts: readonly Layout[];
  first: number;
  last: number;
  firstAtEdge: number;
  lastAtEdge: number;
  renderCell: RenderAnyCell;
  style?: ViewStyle;
}

const GridRow = memo(function GridRow({ top, cells, layouts, first, last, renderCell, style, ...edge }: GridRowProps) {
  const slots = useRef(new Map<number, number>());
  slots.current = recycledSlots(slots.current, first, last);
  return (
    <View style={[styles.row, style, { top }]}>
      {rangeOf(first, last).map((index) => (
        <Fragment key={slots.current.get(index)}>
          {renderCell(cells[index], layouts[index] as Layout, index >= edge.firstAtEdge && index <= edge.lastAtEdge)}
        </Fragment>
      ))}
    </View>
  );
});

const rangeOf = (first: number, last: number) =>
  Array.from({ length: Math.max(last - first + 1, 0) }, (_, index) => first + index);

/** The style that positions a cell in its row. */
export const placeOf = ({ x, width, height }: Layout) =>
  ({ position: 'absolute', top: 0, left: x, width, height }) as const;

const styles = StyleSheet.create({
  view: { flex: 1, overflow: 'hidden' },
  row: { position: 'absolute', left: 0, right: 0 },
});
