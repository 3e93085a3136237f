/**
 * Pages a row through its sources. A row is a chain of single configured items and lists of the back end; each page is
 * filled up to the page size, from as many sources as that takes.
 */
import type { DataSource, ModuleSource } from 'src/config/types';
import type { ShownItem } from 'src/services/content/kindOf';
import type { StripeData } from 'src/services/content/types';
import type { Transition } from 'src/services/machine/createMachine';

/** Where in the chain the next items come from. */
interface Position {
  source: ModuleSource;
  /** The next item to ask this source for. */
  offset: number;
  /** How many items it has been asked to give to the row so far. */
  taken: number;
}

/** A page under way. */
interface Filling {
  at: Position;
  /** What earlier steps have gathered; nothing in a page's first request. */
  carried?: ShownItem[];
}

interface RowState {
  sources: readonly ModuleSource[];
  pageSize: number;
  /** Numbers the loads from the start: what still arrives for an earlier one is dropped. */
  load: number;
  /** `loading`: nothing to show yet. `refreshing`: the old items stay until the new ones are there. */
  phase: 'loading' | 'refreshing' | 'loadingMore' | 'ready' | 'failed';
  items: ShownItem[];
  /** Where the next page begins; nothing once the chain has ended. */
  next?: Position;
  filling?: Filling;
  /** The end of the list was reached while it was refreshed. */
  isMoreAwaited: boolean;
  /** How many items the collection behind the row has. */
  totalItems: number;
  /** A source of this load has failed or had nothing to answer. */
  hasGap: boolean;
}

export type RowEvent =
  | { type: 'started'; sources: readonly ModuleSource[]; pageSize: number; isSoft?: boolean }
  | { type: 'endReached' }
  | { type: 'answered'; load: number; reply: StripeData<ShownItem> | null | undefined }
  | { type: 'refused'; load: number };

export type RowCommand =
  | { type: 'request'; load: number; dataSource: DataSource; offset: number; limit: number }
  /** The first page of a load is there. */
  | { type: 'tellCount'; count: number; hasGap: boolean }
  /** A page is there, or has failed. `count` is what the source that ended it has given so far. */
  | { type: 'tellPageEnd'; count: number };

type Step = Transition<RowState, RowCommand>;

export const emptyRow: RowState = {
  sources: [],
  pageSize: 10,
  load: 0,
  phase: 'loading',
  items: [],
  isMoreAwaited: false,
  totalItems: 0,
  hasGap: false,
};

export function rowTransition(state: RowState, event: RowEvent): Step {
  switch (event.type) {
    case 'started':
      // The first load brings what a soft refresh would.
      return event.isSoft && state.phase === 'loading' && state.filling ? stay(state) : start(state, event);
    case 'endReached':
      if (state.phase === 'refreshing') return { state: { ...state, isMoreAwaited: true }, commands: [] };
      return state.phase === 'ready' ? loadMore(state) : stay(state);
    case 'answered':
      return event.load === state.load && state.filling ? takeIn(state, state.filling, event.reply) : stay(state);
    case 'refused':
      return event.load === state.load && state.filling ? passOver(state, state.filling) : stay(state);
  }
}

const stay = (state: RowState): Step => ({ state, commands: [] });

function start(state: RowState, { sources, pageSize, isSoft }: Extract<RowEvent, { type: 'started' }>): Step {
  // An empty row stays out of sight meanwhile, too.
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
  };
  const first = startOf(sources[0]);
  return first ? fill(started, { at: first }) : finish(started, [], undefined, 0);
}

function loadMore(state: RowState): Step {
  return state.next ? fill({ ...state, phase: 'loadingMore' }, { at: state.next }) : stay(state);
}

const startOf = (source: ModuleSource | undefined): Position | undefined => source && { source, offset: 0, taken: 0 };

/** The chain ends at an id that names no source. */
const following = ({ sources }: RowState, { nextDataSourceId }: ModuleSource): Position | undefined =>
  startOf(nextDataSourceId ? sources.find(({ id }) => id === nextDataSourceId) : undefined);

/** Takes configured items at once and asks the back end for the others. */
function fill(state: RowState, filling: Filling): Step {
  const { at, carried } = filling;
  const { editorialItem, dynamicDataSource } = at.source;
  if (dynamicDataSource && !editorialItem) {
    const { load, pageSize: limit } = state;
    const request = { type: 'request', load, dataSource: dynamicDataSource, offset: at.offset, limit } as const;
    return { state: { ...state, filling }, commands: [request] };
  }
  const items = [...(carried ?? []), ...(editorialItem ? [editorialItem] : [])];
  const next = following(state, at.source);
  if (next && items.length < state.pageSize) return fill(state, { at: next, carried: items });
  const totalItems = state.totalItems + items.length;
  return finish({ ...state, totalItems }, items, next, totalItems);
}

function takeIn(state: RowState, { at, carried }: Filling, reply: StripeData<ShownItem> | null | undefined): Step {
  const { source, offset } = at;
  const { pageSize } = state;
  const received = reply?.items ?? [];
  const total = reply?.total_items ?? 0;
  const most = Number(source.dynamicDataSource?.params?.size) || pageSize;

  const room = carried ? pageSize - carried.length : received.length;
  const count = Math.max(Math.min(room, most - at.taken), 0);
  const items = [...(carried ?? []), ...received.slice(0, count)];
  const after: Position = { source, offset: offset + (carried ? count : pageSize), taken: at.taken + count };

  const counted = { ...state, totalItems: total, hasGap: state.hasGap || !reply };
  const next = following(state, source);
  const isUsedUp = after.taken >= most || (total > 0 && after.offset >= total);
  if (items.length >= pageSize) return finish(counted, items, isUsedUp ? next : after, after.taken);
  if (!isUsedUp && total > offset + pageSize) return fill(counted, { at: after, carried: items });
  if (next) return fill(counted, { at: next, carried: items });
  return finish(counted, items, undefined, after.taken);
}

/** A source that fails leaves its place to the next one. If it is the last, the page is asked for again from its start. */
function passOver(state: RowState, { at, carried }: Filling): Step {
  const next = following(state, at.source);
  if (next) return fill({ ...state, hasGap: true }, { at: next, carried });
  const phase = state.phase === 'loading' ? 'failed' : 'ready';
  return thenMore({ ...state, phase, filling: undefined }, [{ type: 'tellPageEnd', count: at.taken }]);
}

function finish(state: RowState, page: ShownItem[], next: Position | undefined, count: number): Step {
  const isFirst = state.phase !== 'loadingMore';
  const items = isFirst ? page : [...state.items, ...page];
  return thenMore({ ...state, phase: 'ready', items, next, filling: undefined }, [
    { type: 'tellPageEnd', count },
    ...(isFirst ? [{ type: 'tellCount', count: page.length, hasGap: state.hasGap } as const] : []),
  ]);
}

/** Goes on to where the list was scrolled while it was refreshed. */
function thenMore(state: RowState, commands: RowCommand[]): Step {
  if (!state.isMoreAwaited) return { state, commands };
  const more = loadMore({ ...state, isMoreAwaited: false });
  return { state: more.state, commands: [...commands, ...more.commands] };
}
