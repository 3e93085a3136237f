import { useCallback, useEffect, useRef, useState } from 'react';

/**
 * Tells whether a screen's rows have found nothing, once so many reports have come as there are rows. A truthy `reset`
 * that is new counts from the start.
 */
export function useEmptyStripeHandler(rowCount: number, reset?: unknown) {
  const reports = useRef({ items: 0, rows: 0 });
  const [noContent, setNoContent] = useState<boolean | null>(null);

  const isFirst = useRef(true);
  useEffect(() => {
    if (!isFirst.current && !reset) return;
    isFirst.current = false;
    reports.current = { items: 0, rows: 0 };
    setNoContent(false);
  }, [reset]);

  const onStripeFetchedCb = useCallback(
    (count?: number) => {
      if (count === undefined) return;
      const { items, rows } = reports.current;
      reports.current = { items: items + count, rows: rows + 1 };
      if (rows + 1 === rowCount) setNoContent(items + count === 0);
    },
    [rowCount],
  );
  return { noContent, onStripeFetchedCb };
}
