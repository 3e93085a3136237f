import { type GridCell, idIsLoadingCellId } from '../model/gridCells';
import { DEFAULT_CONFIG } from './gridConfig';

export enum EPGRequestPriority {
  /** For rows that are preloaded while the user does nothing. */
  low = 1,
  /** For rows that are rendered, but outside the visible part. */
  normal = 2,
  high = 3,
}

interface Channel {
  id: string;
}

/**
 * A callback that requests the programmes of these channels. It returns true if they will be loaded. If it returns
 * false, the grid requests them again later.
 */
export type NeedProgramsForChannels = (channels: Channel[], priority: EPGRequestPriority) => boolean;

/** By row index: the cells that are visible, or those that are rendered ahead. */
export type CellsByRow = readonly (readonly GridCell[] | undefined)[];

/**
 * Decides for which channels programmes are requested, and when: first for the visible rows, then for those near them.
 * Today it never requests any, because the guide doesn't pass `needProgramsForChannels`. It loads its programmes in
 * `useGuideDay`.
 */
export class DataRequester {
  needProgramsForChannels?: NeedProgramsForChannels;
  preloadEnabled = DEFAULT_CONFIG.preloadEnabled;
  idlePeriod = DEFAULT_CONFIG.idlePeriod;
  idleRequestCount = DEFAULT_CONFIG.idleRequestCount;
  needDataDelay = DEFAULT_CONFIG.needDataDelay;
  isActive = true;

  /** The highest priority with which each channel was requested. */
  private requestMap = new Map<string, EPGRequestPriority>();
  private channels: readonly Channel[] = [];
  private rows: readonly (readonly GridCell[])[] = [];
  private firstVisibleIndex = 0;
  private lastVisibleIndex = 0;
  private preloadDone = false;
  private needDataTimer?: ReturnType<typeof setTimeout>;
  private idleTimer?: ReturnType<typeof setInterval>;

  update(channels: readonly Channel[], rows: readonly (readonly GridCell[])[]) {
    this.channels = channels;
    this.rows = rows;
    this.resetIdleTimer();
  }

  onIndexesChanged(visible: CellsByRow, renderAhead: CellsByRow) {
    clearTimeout(this.needDataTimer);
    this.needDataTimer = setTimeout(() => this.requestRows(visible, renderAhead), this.needDataDelay);
  }

  resetIdleTimer() {
    clearInterval(this.idleTimer);
    if (!this.preloadEnabled || !this.isActive || this.preloadDone) return;
    this.idleTimer = setInterval(() => this.preload(), this.idlePeriod);
  }

  reset() {
    this.requestMap.clear();
    this.preloadDone = false;
    this.resetIdleTimer();
  }

  /** Stops all requests. Call this when the grid unmounts. */
  release() {
    clearTimeout(this.needDataTimer);
    clearInterval(this.idleTimer);
    this.needProgramsForChannels = undefined;
  }

  private requestRows(visible: CellsByRow, renderAhead: CellsByRow) {
    const visibleRows = rowsWithCells(visible);
    this.firstVisibleIndex = visibleRows[0] ?? this.firstVisibleIndex;
    this.lastVisibleIndex = visibleRows.at(-1) ?? this.lastVisibleIndex;
    this.request(visibleRows, EPGRequestPriority.high);
    if (this.preloadEnabled) this.request(rowsWithCells(renderAhead), EPGRequestPriority.normal);
  }

  /** Requests rows above and below the visible ones alternately, nearest first. */
  private preload() {
    const nearby: number[] = [];
    let above = this.firstVisibleIndex - 1;
    let below = this.lastVisibleIndex + 1;
    while (nearby.length < this.idleRequestCount && (above >= 0 || below < this.rows.length)) {
      nearby.push(...[above--, below++].filter((row) => this.isWanted(row, EPGRequestPriority.low)));
    }
    if (nearby.length > 0) {
      this.request(nearby, EPGRequestPriority.low);
      return;
    }
    this.preloadDone = true;
    clearInterval(this.idleTimer);
  }

  private isWanted(row: number, priority: EPGRequestPriority): boolean {
    const channel = this.channels[row];
    const isLoading = !!this.rows[row]?.some(({ id }) => idIsLoadingCellId(id));
    return !!channel && isLoading && (this.requestMap.get(channel.id) ?? 0) < priority;
  }

  private request(rows: readonly number[], priority: EPGRequestPriority) {
    const wanted = rows.flatMap((row) => (this.isWanted(row, priority) ? (this.channels[row] ?? []) : []));
    if (wanted.length === 0 || !this.needProgramsForChannels?.(wanted, priority)) return;
    for (const { id } of wanted) this.requestMap.set(id, priority);
  }
}

const rowsWithCells = (cells: CellsByRow) => cells.flatMap((row, index) => (row?.length ? index : []));
