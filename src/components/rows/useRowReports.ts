import { useCallback, useState } from 'react';

/** What a page can ask of its modules, each as far as it applies. */
export interface ModuleHandle {
  refresh(): Promise<unknown>;
  refreshNowNext?(): unknown;
  startAutoPlay?(): void;
  stopAutoPlay?(): void;
}

type Report = 'empty' | 'failed';

/**
 * What a page's rows say of themselves, and what it can ask of them. Rows with items say nothing: the page need not be
 * drawn again for them.
 */
export function useRowReports(rows: readonly { id: string }[]) {
  const [reports, setReports] = useState<Readonly<Record<string, Report | undefined>>>({});
  const note = useCallback(
    (id: string, report: Report | undefined) =>
      setReports((known) => (known[id] === report ? known : { ...known, [id]: report })),
    [],
  );
  const [handles] = useState(() => new Map<string, ModuleHandle>());
  const forget = useCallback(() => setReports({}), []);
  const failed = rows.flatMap(({ id }) => (reports[id] === 'failed' ? id : []));
  return {
    noteCount: useCallback((id: string, count: number) => note(id, count === 0 ? 'empty' : undefined), [note]),
    noteFailure: useCallback((id: string) => note(id, 'failed'), [note]),
    forget,
    handles,
    holdHandle: useCallback(
      (id: string, handle: ModuleHandle | null) => {
        if (handle) handles.set(id, handle);
        else handles.delete(id);
      },
      [handles],
    ),
    isRowEmpty: (id: string) => reports[id] === 'empty',
    /** Tells in its place that rows could not load, once for all of them. */
    firstFailed: failed[0],
    retryFailed() {
      forget();
      for (const row of failed.map((id) => handles.get(id))) {
        if (row?.refreshNowNext) row.refreshNowNext();
        else void row?.refresh();
      }
    },
    /** No row has anything to show. A page without rows is empty too. */
    isEmpty: rows.every(({ id }) => reports[id]),
  };
}
