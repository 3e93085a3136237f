import {
  type CellLayout,
  CellType,
  createLoadingCellId,
  createNoDataCellIdFromChannelId,
  type GridCell,
  type GuideProgram,
  type PlacedCell,
} from './gridCells';
import { convertTimeToOffset, hoursInMilliseconds } from './timeOffsets';

export type GuidePrograms = Readonly<Record<string, readonly GuideProgram[] | undefined>>;

interface GridMeasures {
  hourWidth: number;
  hoursCount: number;
  rowHeight: number;
  /** The space between rows. */
  padding: number;
}

/** Returns the cells of each row in order of time (`data`), and their rectangles at the same indexes (`layouts`). */
export function createProgramsGrid(
  channels: readonly { id: string }[],
  programs: GuidePrograms,
  startTime: number,
  measures: GridMeasures,
) {
  const rows = channels.map(({ id }, rowIndex) => cachedRow(id, rowIndex, programs[id], startTime, measures));
  return { data: rows.map(({ data }) => data), layouts: rows.map(({ layouts }) => layouts) };
}

interface Row {
  data: GridCell[];
  layouts: CellLayout[];
}

const rowCache = new WeakMap<readonly GuideProgram[], { place: string; row: Row }>();

/**
 * Returns the same row again while nothing in it has changed, so that React doesn't render it again. The programmes of
 * many channels arrive in portions, and each portion changes only a few rows.
 */
function cachedRow(...[channelId, rowIndex, programs, windowStart, measures]: Parameters<typeof rowOf>): Row {
  const { hourWidth, hoursCount, rowHeight, padding } = measures;
  const place = [channelId, rowIndex, windowStart, hourWidth, hoursCount, rowHeight, padding].join(' ');
  const cached = programs && rowCache.get(programs);
  if (cached?.place === place) return cached.row;
  const cells = rowOf(channelId, rowIndex, programs, windowStart, measures);
  const row = { data: cells.map(({ item }) => item), layouts: cells.map(({ layout }) => layout) };
  if (programs) rowCache.set(programs, { place, row });
  return row;
}

function rowOf(
  channelId: string,
  rowIndex: number,
  programs: readonly GuideProgram[] | undefined,
  windowStart: number,
  { hourWidth, hoursCount, rowHeight, padding }: GridMeasures,
): PlacedCell[] {
  const height = rowHeight + padding;
  const width = hourWidth * hoursCount;
  if (!programs) return [createLoadingItem(channelId, rowIndex, height, width)];
  if (programs.length === 0) return [createNoDataItem(channelId, rowIndex, height, width)];

  const windowEnd = windowStart + hoursInMilliseconds(hoursCount) - 1;
  const place = (id: string, type: CellType, startTime: number, endTime: number, program?: GuideProgram) => ({
    item: { id, rowIndex, type, startTime, endTime, ...(program && { program }) },
    layout: {
      x: convertTimeToOffset(windowStart, startTime, hourWidth),
      y: rowIndex * height,
      width: convertTimeToOffset(startTime, endTime, hourWidth),
      height,
      type,
    },
  });
  const row: PlacedCell[] = [];
  let coveredUntil = windowStart;
  const fillUntil = (timeMs: number, programIndex: number) => {
    if (timeMs <= coveredUntil) return;
    const id = `${createNoDataCellIdFromChannelId(channelId)}-${programIndex}`;
    row.push(place(id, CellType.MissingData, coveredUntil, timeMs));
  };

  programs.forEach((program, index) => {
    // Real guides overlap. A programme that begins before the previous one ends is shown from that end on, unless
    // another one begins exactly there.
    const start = Math.max(program.startTime, coveredUntil);
    const end = Math.min(program.endTime, windowEnd);
    const isReplaced =
      row.length > 0 && program.startTime < start && programs.some(({ startTime }) => startTime === start);
    // Leaves out programmes that run during an earlier one, and programmes outside the day of the grid. A programme
    // without times has the times 0, so it is outside, too.
    if (isReplaced || end <= start) return;
    fillUntil(start, index);
    row.push(place(program.id ?? '', CellType.Program, start, end, program));
    coveredUntil = program.endTime;
  });
  fillUntil(windowEnd, programs.length - 1);
  return row;
}

function createWholeRow(type: CellType, id: string, rowIndex: number, height: number, width: number): PlacedCell {
  return { item: { id, rowIndex, type }, layout: { x: 0, y: rowIndex * height, width, height, type } };
}

export const createLoadingItem = (channelId: string, rowIndex: number, height: number, width: number) =>
  createWholeRow(CellType.Loading, createLoadingCellId(channelId), rowIndex, height, width);

const createNoDataItem = (channelId: string, rowIndex: number, height: number, width: number) =>
  createWholeRow(CellType.NoData, createNoDataCellIdFromChannelId(channelId), rowIndex, height, width);
