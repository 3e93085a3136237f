import { useCallback, useState } from 'react';

/** Notes which of a page's rows have loaded no items, to tell when the whole page is empty. Each scope counts anew. */
export function useRowCounts(scope = '') {
  const [emptyRows, setEmptyRows] = useState<Record<string, boolean>>({});
  const noteCount = useCallback(
    (rowId: string, count: number) =>
      setEmptyRows((known) => {
        const row = `${scope} ${rowId}`;
        const isEmpty = count === 0;
        // Most rows have items: the page need not be drawn again for each of them.
        return isEmpty === !!known[row] ? known : { ...known, [row]: isEmpty };
      }),
    [scope],
  );
  return {
    noteCount,
    forgetCounts: () => setEmptyRows({}),
    areAllEmpty: (rows: readonly { id: string }[]) => rows.every(({ id }) => emptyRows[`${scope} ${id}`]),
  };
}
