import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import type { DataSource, ModuleSource } from 'src/config/types';
import { useLatestFunction } from 'src/platform/react/useLatestFunction';
import type { ShownItem } from 'src/services/content/kindOf';
import type { StripeData } from 'src/services/content/types';
import { createMachine } from 'src/services/machine/createMachine';
import { selectUserEntitlementTag } from 'src/store/user/selectors';
import { selectRowPageSize } from './firstRequest';
import { emptyRow, type RowCommand, type RowEvent, rowTransition } from './rowMachine';

type Request = { datasource: DataSource; offset: number; limit: number };

interface RowOptions {
  /** Must stay the same list as long as the row has the same sources, see `sourcesOf`. */
  multiDataSource: readonly ModuleSource[];
  /** Asks for one page of a source. Another function starts the row again. */
  getData: (request: Request) => Promise<StripeData<ShownItem> | null | undefined>;
  /** Handed back with the count. */
  itemId?: string;
  /** Told how many items the first page of each load holds, and whether a source left a gap; not of a load that failed. */
  onDataRetrieved?: (itemId: string, count: number, hasGap: boolean) => void;
  /** Handed back at the end of a page. */
  swrveType?: string;
  /** Told at the end of each page, failed ones too, how many items its last source has given. */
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
  const isSignedOn = !!useSelector(selectUserEntitlementTag);

  const perform = useLatestFunction(async (command: RowCommand, send: (event: RowEvent) => void) => {
    if (command.type === 'tellCount') {
      if (itemId) onDataRetrieved?.(itemId, command.count, command.hasGap);
    } else if (command.type === 'tellPageEnd') {
      fetchEndCallback?.(command.count, swrveType);
    } else {
      const { load, dataSource: datasource, offset, limit } = command;
      await getData({ datasource, offset, limit }).then(
        (reply) => send({ type: 'answered', load, reply }),
        () => send({ type: 'refused', load }),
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
    // During a logout the pages are still mounted for a moment after the session has ended.
    if (!isSignedOn) return;
    machine.start();
    machine.send({ type: 'started', sources, pageSize });
    return machine.stop;
  }, [machine, isSignedOn, sources, pageSize, getData]);

  const { items, next, phase, totalItems } = useSyncExternalStore(machine.subscribe, machine.getState);
  return {
    items,
    allItemsLoaded: !next && phase !== 'failed' && phase !== 'loading',
    isFetching: phase === 'loading',
    hasFailed: phase === 'failed',
    totalItems,
    onEndReached: useCallback(() => machine.send({ type: 'endReached' }), [machine]),
    /** A soft refresh leaves the old items in place until the new ones are there. */
    onRefresh: useCallback(
      (isSoft = false) => machine.send({ type: 'started', sources, pageSize, isSoft }),
      [machine, sources, pageSize],
    ),
  };
}
