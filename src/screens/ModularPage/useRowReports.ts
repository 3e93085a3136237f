import { useCallback, useState } from 'react';

type Report = 'empty' | 'failed';

/** What a page's rows say of themselves. Rows with items say nothing: the page need not be drawn again for them. */
export function useRowReports(rows: readonly { id: string }[]) {
  const [reports, setReports] = useState<Readonly<Record<string, Report | undefined>>>({});
  const note = useCallback(
    (id: string, report: Report | undefined) =>
      setReports((known) => (known[id] === report ? known : { ...known, [id]: report })),
    [],
  );
  const failed = rows.flatMap(({ id }) => (reports[id] === 'failed' ? id : []));
  return {
    noteCount: useCallback((id: string, count: number) => note(id, count === 0 ? 'empty' : undefined), [note]),
    noteFailure: useCallback((id: string) => note(id, 'failed'), [note]),
    forget: useCallback(() => setReports({}), []),
    failed,
    /** No row has anything to show. A page without rows is empty too. */
    isEmpty: rows.every(({ id }) => reports[id]),
  };
}
