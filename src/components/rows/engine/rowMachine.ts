/**
 * Loads a row page by page. The sources of a row follow each other. Each is either a single configured item or a list
 * of the back end. A page takes items from one source after the other until it is full.
 */
import type { DataSource, ModuleSource } from 'src/config/types';
import type { ShownItem, StripeData } from 'src/services/content/types';
import type { Transition } from 'src/services/machine/createMachine';
import { keepUnchanged } from 'src/store/core/keepUnchanged';

/** The position from which the next items are taken. */
interface Position {
  source: ModuleSource;
  /** The offset of the next item in this source. */
  offset: number;
  /** How many items the row has taken from this source so far. The source's configured `size` limits them. */
  taken: number;
}

/** A page that is being loaded. */
interface PageLoad {
  at: Position;
  /** The items that this page has so far. Undefined until the first response or configured item has been added. */
  carried?: ShownItem[];
}

interface RowState {
  sources: readonly ModuleSource[];
  pageSize: number;
  /** Increases each time the row is loaded from its beginning, so that a response to an earlier load can be ignored. */
  load: number;
  /** The load that has brought the row's first items. After a refresh that has failed, this is still an earlier one. */
  shownLoad: number;
  /** `loading`: nothing to show yet. `refreshing`: the old items stay visible until the new ones have arrived. */
  phase: 'loading' | 'refreshing' | 'loadingMore' | 'ready' | 'failed';
  items: ShownItem[];
  /** Where the next page begins. Undefined after the last source. */
  next?: Position;
  pageLoad?: PageLoad;
  /** Whether the user has reached the end of the list during a refresh, so that the next page must follow. */
  isMoreAwaited: boolean;
  /** The number of items in the whole collection, of which the row shows the beginning. */
  totalItems: number;
  /** Whether a source of this load has failed or has returned no list. */
  hasGap: boolean;
  /** During a refresh, the row as it was before. If the refresh fails, the row returns to this state. */
  before?: RowState;
}

export type RowEvent =
  | { type: 'started'; sources: readonly ModuleSource[]; pageSize: number; isSoft?: boolean }
  | { type: 'endReached' }
  | { type: 'loaded'; load: number; response: StripeData<ShownItem> | null | undefined }
  | { type: 'failed'; load: number };

export type RowCommand =
  | { type: 'request'; load: number; dataSource: DataSource; offset: number; limit: number }
  /** Sent when the first page of a load has arrived. `count` is the number of its items. */
  | { type: 'reportCount'; count: number; hasGap: boolean }
  /**
   * Sent when a page has loaded or failed. `count` is the number of items that the row has taken so far from the source
   * that was read last.
   */
  | { type: 'reportPageEnd'; count: number };

type Step = Transition<RowState, RowCommand>;

export const emptyRow: RowState = {
  sources: [],
  pageSize: 10,
  load: 0,
  shownLoad: 0,
  phase: 'loading',
  items: [],
  isMoreAwaited: false,
  totalItems: 0,
  hasGap: false,
};

export function rowTransition(state: RowState, event: RowEvent): Step {
  switch (event.type) {
    case 'started':
      // A soft refresh during the first load is ignored: that load already brings the newest items.
      return event.isSoft && state.phase === 'loading' && state.pageLoad ? unchanged(state) : start(state, event);
    case 'endReached':
      if (state.phase === 'refreshing') return { state: { ...state, isMoreAwaited: true }, commands: [] };
      return state.phase === 'ready' ? loadMore(state) : unchanged(state);
    case 'loaded':
      return event.load === state.load && state.pageLoad
        ? handleResponse(state, state.pageLoad, event.response)
        : unchanged(state);
    case 'failed':
      return event.load === state.load && state.pageLoad ? skipSource(state, state.pageLoad) : unchanged(state);
  }
}

const unchanged = (state: RowState): Step => ({ state, commands: [] });

function start(state: RowState, { sources, pageSize, isSoft }: Extract<RowEvent, { type: 'started' }>): Step {
  // A soft refresh keeps the items that are visible. This also applies to a row that has loaded without any items: in
  // the phase `loading`, it would show its placeholder for a moment.
  const keepsItems = isSoft && state.phase !== 'loading' && state.phase !== 'failed';
  const started: RowState = {
    ...state,
    sources,
    pageSize,
    load: state.load + 1,
    phase: keepsItems ? 'refreshing' : 'loading',
    items: keepsItems ? state.items : [],
    isMoreAwaited: false,
    totalItems: 0,
    hasGap: false,
    before: keepsItems ? (state.before ?? state) : undefined,
  };
  const first = startOf(sources[0]);
  return first ? fill(started, { at: first }) : finish(started, [], undefined, 0);
}

function loadMore(state: RowState): Step {
  return state.next ? fill({ ...state, phase: 'loadingMore' }, { at: state.next }) : unchanged(state);
}

const startOf = (source: ModuleSource | undefined): Position | undefined => source && { source, offset: 0, taken: 0 };

/** Returns the start of the next source, or undefined if `nextDataSourceId` is missing or unknown. */
const following = ({ sources }: RowState, { nextDataSourceId }: ModuleSource): Position | undefined =>
  startOf(nextDataSourceId ? sources.find(({ id }) => id === nextDataSourceId) : undefined);

/**
 * The number of items to load at once. A refresh loads as many as the row already has, because the user may have
 * scrolled to the last of them.
 */
const lengthToLoad = ({ before, pageSize }: RowState) => Math.max(pageSize, before?.items.length ?? 0);

/** Adds a configured item to the page at once, or requests a list from the back end. */
function fill(state: RowState, pageLoad: PageLoad): Step {
  const { at, carried } = pageLoad;
  const { editorialItem, dynamicDataSource } = at.source;
  if (dynamicDataSource && !editorialItem) {
    const { load, pageSize: limit } = state;
    const request = { type: 'request', load, dataSource: dynamicDataSource, offset: at.offset, limit } as const;
    return { state: { ...state, pageLoad }, commands: [request] };
  }
  const items = [...(carried ?? []), ...(editorialItem ? [editorialItem] : [])];
  const next = following(state, at.source);
  if (next && items.length < lengthToLoad(state)) return fill(state, { at: next, carried: items });
  const totalItems = state.totalItems + items.length;
  return finish({ ...state, totalItems }, items, next, totalItems);
}

function handleResponse(
  state: RowState,
  { at, carried }: PageLoad,
  response: StripeData<ShownItem> | null | undefined,
): Step {
  const { source, offset } = at;
  const { pageSize } = state;
  const received = response?.items ?? [];
  const total = response?.total_items ?? 0;
  const maxItems = Number(source.dynamicDataSource?.params?.size) || pageSize;

  const wanted = lengthToLoad(state);
  const room = carried ? Math.min(wanted - carried.length, pageSize) : received.length;
  const count = Math.max(Math.min(room, maxItems - at.taken), 0);
  const items = [...(carried ?? []), ...received.slice(0, count)];
  const after: Position = { source, offset: offset + (carried ? count : pageSize), taken: at.taken + count };

  const counted = { ...state, totalItems: total, hasGap: state.hasGap || !response };
  const next = following(state, source);
  const isUsedUp = after.taken >= maxItems || (total > 0 && after.offset >= total);
  if (items.length >= wanted) return finish(counted, items, isUsedUp ? next : after, after.taken);
  if (!isUsedUp && total > offset + pageSize) return fill(counted, { at: after, carried: items });
  if (next) return fill(counted, { at: next, carried: items });
  return finish(counted, items, undefined, after.taken);
}

/**
 * Skips a source whose request has failed, and continues with the next source. If there is none, the page fails. A row
 * that is still loading its first items has then failed as a whole. Any other row keeps its items, and loads the next
 * page when the user scrolls to the end again.
 */
function skipSource(state: RowState, { at, carried }: PageLoad): Step {
  const next = following(state, at.source);
  if (next) return fill({ ...state, hasGap: true }, { at: next, carried });
  if (state.before) return undoRefresh(state, state.before, at.taken);
  const phase = state.phase === 'loading' ? 'failed' : 'ready';
  return loadMoreIfAwaited({ ...state, phase, pageLoad: undefined }, [{ type: 'reportPageEnd', count: at.taken }]);
}

/**
 * Returns to the items from before a refresh that has failed. They may be out of date, but the user could still watch
 * them a moment ago.
 */
function undoRefresh({ load, isMoreAwaited }: RowState, before: RowState, count: number): Step {
  return loadMoreIfAwaited({ ...before, load, isMoreAwaited, phase: 'ready', pageLoad: undefined }, [
    { type: 'reportPageEnd', count },
    { type: 'reportCount', count: before.items.length, hasGap: before.hasGap },
  ]);
}

function finish(state: RowState, page: ShownItem[], next: Position | undefined, count: number): Step {
  const { before } = state;
  // If a source has failed in earlier loads, too, the other sources are still refreshed.
  if (before && state.hasGap && !before.hasGap) return undoRefresh(state, before, count);
  const isFirst = state.phase !== 'loadingMore';
  // Tiles whose items are the same as before a refresh don't render again.
  const items = isFirst ? [...keepUnchanged(before?.items, page)] : [...state.items, ...page];
  const shownLoad = isFirst ? state.load : state.shownLoad;
  return loadMoreIfAwaited(
    { ...state, phase: 'ready', shownLoad, items, next, pageLoad: undefined, before: undefined },
    [
      { type: 'reportPageEnd', count },
      ...(isFirst ? [{ type: 'reportCount', count: page.length, hasGap: state.hasGap } as const] : []),
    ],
  );
}

/** Loads the next page if the user reached the end of the list during the refresh. */
function loadMoreIfAwaited(state: RowState, commands: RowCommand[]): Step {
  if (!state.isMoreAwaited) return { state, commands };
  const more = loadMore({ ...state, isMoreAwaited: false });
  return { state: more.state, commands: [...commands, ...more.commands] };
}
