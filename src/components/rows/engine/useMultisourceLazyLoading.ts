import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import type { DataSource, ModuleSource } from 'src/config/types';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { ShownItem, StripeData } from 'src/services/content/types';
import { createMachine } from 'src/services/machine/createMachine';
import { selectIfHasViewer } from 'src/store/user/selectors';
import { selectRowPageSize } from './firstRequest';
import { emptyRow, type RowCommand, type RowEvent, rowTransition } from './rowMachine';

type Request = { datasource: DataSource; offset: number; limit: number };

interface RowOptions {
  /** The row's sources, from `sourcesOf`. Memoize this list: a new list loads the row again from the start. */
  multiDataSource: readonly ModuleSource[];
  /** Requests one page of a source. Memoize it: a new function loads the row again from the start. */
  getData: (request: Request) => Promise<StripeData<ShownItem> | null | undefined>;
  /** Passed to `onDataRetrieved`. */
  itemId?: string;
  /**
   * Called with the number of items in the first page of each load. `hasGap` is true if one of the sources has failed.
   * Not called if the first page could not load.
   */
  onDataRetrieved?: (itemId: string, count: number, hasGap: boolean) => void;
  /** Passed to `fetchEndCallback`. */
  swrveType?: string;
  /**
   * Called when a page has loaded or failed. `count` is the number of items that the row has taken so far from the
   * source that was read last.
   */
  fetchEndCallback?: (count: number, swrveType?: string) => void;
}

/** A row's items, loaded page by page from all its sources. */
export function useMultisourceLazyLoading({
  multiDataSource: sources,
  getData,
  itemId,
  onDataRetrieved,
  swrveType,
  fetchEndCallback,
}: RowOptions) {
  const pageSize = useSelector(selectRowPageSize);
  const hasViewer = useSelector(selectIfHasViewer);

  const perform = useStableCallback(async (command: RowCommand, send: (event: RowEvent) => void) => {
    if (command.type === 'reportCount') {
      if (itemId) onDataRetrieved?.(itemId, command.count, command.hasGap);
    } else if (command.type === 'reportPageEnd') {
      fetchEndCallback?.(command.count, swrveType);
    } else {
      const { load, dataSource: datasource, offset, limit } = command;
      await getData({ datasource, offset, limit }).then(
        (response) => send({ type: 'loaded', load, response }),
        () => send({ type: 'failed', load }),
      );
    }
  });
  const [machine] = useState(() =>
    createMachine<typeof emptyRow, RowEvent, RowCommand>({
      initial: emptyRow,
      transition: rowTransition,
      perform: (command, send) => void perform(command, send),
    }),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: another function brings other items.
  useEffect(() => {
    // During a logout the pages are still mounted for a moment after the session has ended. They must not load again.
    if (!hasViewer) return;
    machine.start();
    machine.send({ type: 'started', sources, pageSize });
    return machine.stop;
  }, [machine, hasViewer, sources, pageSize, getData]);

  const { items, load, shownLoad, next, phase, isMoreAwaited, totalItems } = useSyncExternalStore(
    machine.subscribe,
    machine.getState,
  );
  return {
    items,
    shownLoad,
    /** The number of the last load if it was a refresh that has failed. */
    failedLoad: phase === 'ready' && load !== shownLoad ? load : undefined,
    allItemsLoaded: !next && phase !== 'failed' && phase !== 'loading',
    isFetching: phase === 'loading',
    /** Whether the user has reached the end of the list and waits for its next page. */
    isLoadingMore: phase === 'loadingMore' || isMoreAwaited,
    hasFailed: phase === 'failed',
    totalItems,
    onEndReached: useCallback(() => machine.send({ type: 'endReached' }), [machine]),
    /** Loads the row from the start. A soft refresh keeps the old items visible until the new ones have arrived. */
    onRefresh: useCallback(
      (isSoft = false) => machine.send({ type: 'started', sources, pageSize, isSoft }),
      [machine, sources, pageSize],
    ),
  };
}
