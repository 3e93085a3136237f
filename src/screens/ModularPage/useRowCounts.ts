import { useCallback, useState } from 'react';

/** How many items each row of a page has loaded: tells when the whole page is empty. Another scope starts anew. */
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
