import { useCallback, useState } from 'react';

/** What a page can call on its modules. Not every kind of module has all of these functions. */
export interface ModuleHandle {
  refresh(): Promise<unknown>;
  refreshNowNext?(): unknown;
  startAutoPlay?(): void;
  stopAutoPlay?(): void;
}

type RowStatus = 'empty' | 'failed';

/**
 * Remembers which rows of a page are empty or could not load, and holds the handles by which the page refreshes them. A
 * row with items changes nothing here, so that the page isn't rendered again for it.
 */
export function useRowStatuses(rows: readonly { id: string }[]) {
  const [statuses, setStatuses] = useState<Readonly<Record<string, RowStatus | undefined>>>({});
  const setStatus = useCallback(
    (id: string, status: RowStatus | undefined) =>
      setStatuses((known) => (known[id] === status ? known : { ...known, [id]: status })),
    [],
  );
  const [handles] = useState(() => new Map<string, ModuleHandle>());
  const clearStatuses = useCallback(() => setStatuses({}), []);
  const failed = rows.flatMap(({ id }) => (statuses[id] === 'failed' ? id : []));
  return {
    reportCount: useCallback(
      (id: string, count: number) => setStatus(id, count === 0 ? 'empty' : undefined),
      [setStatus],
    ),
    reportFailure: useCallback((id: string) => setStatus(id, 'failed'), [setStatus]),
    clearStatuses,
    handles,
    registerHandle: useCallback(
      (id: string, handle: ModuleHandle | null) => {
        if (handle) handles.set(id, handle);
        else handles.delete(id);
      },
      [handles],
    ),
    isRowEmpty: (id: string) => statuses[id] === 'empty',
    /** The first row that could not load. The page shows one error in its place, for all rows that failed. */
    firstFailed: failed[0],
    retryFailed() {
      clearStatuses();
      for (const row of failed.map((id) => handles.get(id))) {
        if (row?.refreshNowNext) row.refreshNowNext();
        else void row?.refresh();
      }
    },
    /** Whether every row is empty or could not load. This is also true for a page without rows. */
    isEmpty: rows.every(({ id }) => statuses[id]),
  };
}
