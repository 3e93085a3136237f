import type { Thumbnail } from '../types';

/** The layout of a sheet, which consists of small pictures (tiles). The tiles follow each other row by row. */
export interface SheetLayout {
  columns: number;
  rows: number;
  /** A tile's width divided by its height. */
  aspectRatio: number;
}

/**
 * Consecutive sheets of the same length. Times are in seconds: since the beginning of a recording, or since 1970 in a
 * live stream.
 */
export interface SheetRun extends SheetLayout {
  start: number;
  end: number;
  sheetSeconds: number;
  tileSeconds: number;
  /** Returns undefined if the address in the manifest is invalid. */
  urlOf(sheet: number): string | undefined;
}

export interface ThumbnailSheets {
  isLive: boolean;
  /** The stream isn't complete yet, so its manifest must be read again. */
  isGrowing: boolean;
  runs: SheetRun[];
}

/** The aspect ratio for pictures whose size the manifest doesn't contain. */
export const USUAL_RATIO = 16 / 9;

/**
 * Reads a layout such as "5x4", with the columns first. A number with more than two digits is a mistake, and would lead
 * to an enormous picture.
 */
export function readLayout(text = ''): Pick<SheetLayout, 'columns' | 'rows'> | undefined {
  const [, columns, rows] = /^\s*([1-9]\d?)x([1-9]\d?)\b/i.exec(text) ?? [];
  return columns && rows ? { columns: Number(columns), rows: Number(rows) } : undefined;
}

/**
 * The smallest width of a tile that is sharp enough for the small preview on any screen, in pixels. Larger tiles take
 * longer to load.
 */
const FITTING_WIDTH = 240;

/** Returns the smallest tiles that are sharp enough, or the largest ones if none are. */
export function fittingSize<Track extends { tileWidth: number }>(tracks: Track[]): Track | undefined {
  const bySize = [...tracks].sort((one, other) => one.tileWidth - other.tileWidth);
  return bySize.find(({ tileWidth }) => tileWidth >= FITTING_WIDTH) ?? bySize.at(-1);
}

function sheetAt({ runs }: ThumbnailSheets, seconds: number) {
  const run = runs.find(({ start, end }) => start <= seconds && seconds < end);
  if (!run) return undefined;
  const sheet = Math.floor((seconds - run.start) / run.sheetSeconds);
  const start = run.start + sheet * run.sheetSeconds;
  return { run, url: run.urlOf(sheet), start, end: Math.min(start + run.sheetSeconds, run.end) };
}

/** Returns the thumbnail for a time. */
export function thumbnailAt(sheets: ThumbnailSheets, seconds: number): Thumbnail | undefined {
  const found = sheetAt(sheets, seconds);
  if (!found?.url) return undefined;
  const { columns, rows, aspectRatio, tileSeconds } = found.run;
  const tile = Math.min(Math.floor((seconds - found.start) / tileSeconds), columns * rows - 1);
  return {
    sheet: found.url,
    columns,
    rows,
    column: tile % columns,
    row: Math.floor(tile / columns),
    aspectRatio,
    nextSheet: sheetAt(sheets, found.end)?.url,
  };
}
