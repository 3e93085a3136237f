import type { PreviewTile } from '../types';

/** How a sheet is divided into small pictures, its tiles, which follow each other row by row. */
export interface SheetLayout {
  columns: number;
  rows: number;
  /** Of one tile: width by height. */
  aspectRatio: number;
}

/** Sheets of equal length, one after the other. Times are seconds: of a recording from its beginning, else since 1970. */
export interface SheetRun extends SheetLayout {
  start: number;
  end: number;
  sheetSeconds: number;
  tileSeconds: number;
  addressOf(sheet: number): string;
}

export interface Sheets {
  isLive: boolean;
  runs: SheetRun[];
}

/** For pictures whose size is not told. */
export const USUAL_RATIO = 16 / 9;

/** "5x4", columns first. More than two digits is a mistake that would ask for an endless picture. */
export function readLayout(text = ''): Pick<SheetLayout, 'columns' | 'rows'> | undefined {
  const [, columns, rows] = /^\s*([1-9]\d?)x([1-9]\d?)\b/i.exec(text) ?? [];
  return columns && rows ? { columns: Number(columns), rows: Number(rows) } : undefined;
}

/** Pixels: sharp enough in its small place on any screen, and light to load. */
const FITTING_WIDTH = 240;

/** Of the same pictures in several sizes, the smallest that is large enough. */
export function fittingSize<Track extends { tileWidth: number }>(tracks: Track[]): Track | undefined {
  const bySize = [...tracks].sort((one, other) => one.tileWidth - other.tileWidth);
  return bySize.find(({ tileWidth }) => tileWidth >= FITTING_WIDTH) ?? bySize.at(-1);
}

function sheetAt({ runs }: Sheets, seconds: number) {
  const run = runs.find(({ start, end }) => start <= seconds && seconds < end);
  if (!run) return undefined;
  const sheet = Math.floor((seconds - run.start) / run.sheetSeconds);
  const start = run.start + sheet * run.sheetSeconds;
  return { run, address: run.addressOf(sheet), start, end: Math.min(start + run.sheetSeconds, run.end) };
}

/** The small picture of a moment. */
export function tileAt(sheets: Sheets, seconds: number): PreviewTile | undefined {
  const found = sheetAt(sheets, seconds);
  if (!found) return undefined;
  const { columns, rows, aspectRatio, tileSeconds } = found.run;
  const tile = Math.min(Math.floor((seconds - found.start) / tileSeconds), columns * rows - 1);
  return {
    sheet: found.address,
    columns,
    rows,
    column: tile % columns,
    row: Math.floor(tile / columns),
    aspectRatio,
    nextSheet: sheetAt(sheets, found.end)?.address,
  };
}
