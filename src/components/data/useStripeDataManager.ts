import { useCallback, useState } from 'react';
import { isLiveContent } from 'src/services/content/airTimes';
import type { StripeData } from 'src/services/content/types';
import { type RowRequest, useRowRequest } from './useRowRequest';

interface RowRequestOptions extends RowRequest {
  /** If this is true, `isFetching` stays false while the request runs. */
  noLoading?: boolean;
  /** Leaves live programmes out of `data`. */
  ignoreLiveProgram?: boolean;
}

/**
 * Requests a row, and keeps the latest response and error. For a row with several pages, use
 * `useMultisourceLazyLoading`.
 */
export function useStripeDataManager({ initialIsFetching = false } = {}) {
  const [data, setData] = useState<StripeData | null>(null);
  const [error, setError] = useState<unknown>(null);
  const [isFetching, setIsFetching] = useState(initialIsFetching);
  const requestRow = useRowRequest();

  const getStripeData = useCallback(
    async ({ noLoading, ignoreLiveProgram, ...request }: RowRequestOptions): Promise<StripeData | null> => {
      if (!noLoading) setIsFetching(true);
      try {
        const response = await requestRow(request);
        if (response) setData(ignoreLiveProgram ? withoutLive(response) : response);
        return response;
      } catch (failure) {
        setError(failure);
        throw failure;
      } finally {
        setIsFetching(false);
      }
    },
    [requestRow],
  );

  const resetStripeData = useCallback(() => {
    setIsFetching(true);
    setData(null);
  }, []);

  return { data, error, isFetching, getStripeData, resetStripeData };
}

function withoutLive(response: StripeData): StripeData {
  const items = response.items.filter((item) => !isLiveContent(item));
  return { ...response, items, total_items: items.length };
}
