/**
 * The state of a grid that loads page by page: first as many pages as fill the screen, then one more each time the user
 * scrolls near the end. Only one request runs at a time.
 *
 * Rows have a machine of their own (`rowMachine`), because they join several lists and skip one that fails. A grid has
 * a single list, and requests a failed page again. If you change how one of them refreshes, look at the other, too.
 */
import type { ShownItem, StripeData } from 'src/services/content/types';
import type { Transition } from 'src/services/machine/createMachine';

interface CollectionState {
  /** Counts how often the grid has started to load from the beginning. Responses to an earlier load are ignored. */
  load: number;
  /** The load that has brought the first items. After a refresh that has failed, this is still an earlier one. */
  shownLoad: number;
  /** `refreshing` keeps the old items until the new ones have arrived. */
  phase: 'loading' | 'refreshing' | 'loadingMore' | 'ready' | 'failed';
  items: readonly ShownItem[];
  /** The number of items in the collection, as far as it is known. */
  total: number;
  pageSize: number;
  loadedPages: number;
  /** How many items fill the screen, once it has been measured. */
  itemsToLoad?: number;
  /** During a refresh, the grid as it was before. If the refresh fails, the grid returns to this state. */
  before?: CollectionState;
}

export type CollectionEvent =
  | { type: 'started'; pageSize: number; knownTotal?: number; isSoft?: boolean }
  | { type: 'measured'; itemsToLoad: number }
  | { type: 'endReached' }
  /** Requests the failed page again. */
  | { type: 'retried' }
  | { type: 'loaded'; load: number; response: StripeData<ShownItem> | null }
  | { type: 'failed'; load: number };

export interface RequestPage {
  type: 'request';
  load: number;
  offset: number;
  limit: number;
}

type Step = Transition<CollectionState, RequestPage>;

export const emptyCollection: CollectionState = {
  load: 0,
  shownLoad: 0,
  phase: 'loading',
  items: [],
  total: 0,
  pageSize: 15,
  loadedPages: 0,
};

export function collectionTransition(state: CollectionState, event: CollectionEvent): Step {
  switch (event.type) {
    case 'started': {
      const { pageSize, knownTotal = 0, isSoft = false } = event;
      const keepsItems = isSoft && state.items.length > 0;
      return request({
        ...state,
        load: state.load + 1,
        phase: keepsItems ? 'refreshing' : 'loading',
        items: keepsItems ? state.items : [],
        total: knownTotal,
        pageSize,
        loadedPages: 0,
        before: keepsItems ? (state.before ?? state) : undefined,
      });
    }
    case 'measured':
      return fillScreen({ ...state, itemsToLoad: event.itemsToLoad });
    case 'endReached':
      return state.phase === 'ready' ? loadMore(state) : unchanged(state);
    case 'retried':
      if (state.phase !== 'failed') return unchanged(state);
      return request({ ...state, phase: state.items.length > 0 ? 'loadingMore' : 'loading' });
    case 'loaded':
      return event.load === state.load ? fillScreen(handleResponse(state, event.response)) : unchanged(state);
    case 'failed':
      return unchanged(event.load === state.load ? handleFailure(state) : state);
  }
}

const unchanged = (state: CollectionState): Step => ({ state, commands: [] });

function request(state: CollectionState): Step {
  const { load, pageSize: limit, loadedPages } = state;
  return { state, commands: [{ type: 'request', load, offset: loadedPages * limit, limit }] };
}

function handleResponse(state: CollectionState, response: StripeData<ShownItem> | null): CollectionState {
  const received = response?.items ?? [];
  const isFirst = state.loadedPages === 0;
  const items = isFirst ? received : [...state.items, ...received];
  return {
    ...state,
    phase: 'ready',
    shownLoad: isFirst ? state.load : state.shownLoad,
    items,
    total: Math.max(state.total, response?.total_items ?? 0, items.length),
    loadedPages: state.loadedPages + 1,
    before: undefined,
  };
}

function handleFailure(state: CollectionState): CollectionState {
  const { load, before, itemsToLoad } = state;
  return before ? { ...before, load, itemsToLoad, phase: 'ready' } : { ...state, phase: 'failed' };
}

function loadMore(state: CollectionState): Step {
  const hasMore = state.loadedPages * state.pageSize < state.total;
  return hasMore ? request({ ...state, phase: 'loadingMore' }) : unchanged(state);
}

function fillScreen(state: CollectionState): Step {
  const isFilled = state.items.length >= (state.itemsToLoad ?? 0);
  return state.phase === 'ready' && !isFilled ? loadMore(state) : unchanged(state);
}
