import { useCallback, useState } from 'react';
import type { ContentMetadata, StripeData } from 'src/services/content/types';
import { getStripeData as requestStripe } from 'src/services/data-manager/pages';

/** Loads the seasons of a series whose record doesn't contain them. */
export function useSeasonSelectorDataManager({ series_id }: Pick<ContentMetadata, 'series_id'>) {
  const [data, setData] = useState<StripeData>();
  const [isFetching, setIsFetching] = useState(false);

  const getStripeData = useCallback(async () => {
    if (!series_id) return;
    const filter = ['type[series]', `id[${series_id}]`];
    setIsFetching(true);
    try {
      const response = await requestStripe({
        dataSource: { Service: 'Vod', request: { method: 'vod_asset_index' }, params: { filter } },
      });
      if (response) setData(response);
    } catch {
      // The request has logged the error already. The section stays without seasons.
    } finally {
      setIsFetching(false);
    }
  }, [series_id]);

  return { data, getStripeData, isFetching };
}
