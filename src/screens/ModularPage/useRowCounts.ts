import { useCallback, useState } from 'react';

/** Counts the items that a page's rows have loaded, to tell when the whole page is empty. Each scope counts anew. */
export function useRowCounts(scope = '') {
  const [counts, setCounts] = useState<Record<string, number>>({});
  const noteCount = useCallback(
    (rowId: string, count: number) => setCounts((known) => ({ ...known, [`${scope} ${rowId}`]: count })),
    [scope],
  );
  return {
    noteCount,
    forgetCounts: () => setCounts({}),
    areAllEmpty: (rows: readonly { id: string }[]) => rows.every(({ id }) => counts[`${scope} ${id}`] === 0),
  };
}
