export enum CellType {
  /** The whole row of a channel whose programmes have not arrived. */
  Loading = 0,
  /** The whole row of a channel without programmes. */
  NoData = 1,
  /** A part of the day for which no programme is known, in a row that has other programmes. */
  MissingData = 2,
  Program = 3,
}

/** Times are milliseconds since the epoch. */
export interface GuideProgram {
  id?: string;
  channelId?: string;
  title?: string;
  startTime: number;
  endTime: number;
  series_id?: string;
}

export interface GridCell {
  /** Not always unique: the gaps before and after the last programme of a row have the same id. */
  id: string;
  /** The channel's place in the list. */
  rowIndex: number;
  type: CellType;
  program?: GuideProgram;
  /**
   * The times at which the cell begins and ends. If a programme continues after the day of the grid, its cell ends with
   * that day. Cells that fill a whole row have no times.
   */
  startTime?: number;
  endTime?: number;
}

export interface CellLayout {
  x: number;
  y: number;
  width: number;
  height: number;
  type: CellType;
}

export interface PlacedCell {
  item: GridCell;
  layout: CellLayout;
}

const LOADING = 'l-';
const NOT_AVAILABLE = 'na-';

export const idIsLoadingCellId = (id: string) => id.startsWith(LOADING);
export const createLoadingCellId = (channelId: string) => LOADING + channelId;
export const channelIdFromLoadingCellId = (id: string) => id.slice(LOADING.length);
export const createNoDataCellIdFromChannelId = (channelId: string) => NOT_AVAILABLE + channelId;
