import { useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';
import { useRowRequest } from 'src/components/data/useRowRequest';
import { createNowNextPaging, ofChannels, pageCountOf } from 'src/components/nowNext/createNowNextPaging';
import { useNowNextUpdates } from 'src/components/nowNext/useNowNextUpdates';
import type { DataSource } from 'src/config/types';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import { selectChannelIds } from 'src/store/stripe/selectors';

interface NowNextCollectionOptions {
  datasource: DataSource;
  searchTerm?: string;
}

/** Loads what is broadcast now and next on all channels, as far as the user scrolls, and keeps it up to date. */
export function useNowNextCollectionLazyLoading({ datasource, searchTerm }: NowNextCollectionOptions) {
  const channelIds = useSelector(selectChannelIds);
  const getCollectionData = useRowRequest({ isCollection: true });
  const [requests, setRequests] = useState({ running: 0, hasFailed: false });

  const requestPage = useStableCallback(async (channelsIds: string[]) => {
    setRequests(({ running, hasFailed }) => ({ running: running + 1, hasFailed }));
    let hasFailed = true;
    try {
      const response = await getCollectionData({ datasource: ofChannels(datasource, channelsIds), searchTerm });
      hasFailed = false;
      return response;
    } finally {
      setRequests(({ running }) => ({ running: running - 1, hasFailed }));
    }
  });
  const [paging] = useState(() => createNowNextPaging(channelIds, (ids) => requestPage(ids)));
  const { pages, loadedPage } = useSyncExternalStore(paging.subscribe, paging.getState);

  useEffect(() => void paging.load(1), [paging]);

  useNowNextUpdates(paging, {
    pages,
    channelIds,
    requestKey: getCollectionData,
    checksEveryMinute: true,
    keepsPosition: false,
  });

  const pageCount = pageCountOf(channelIds.length);
  return {
    items: useMemo(() => Object.values(pages).flatMap(({ data }) => data), [pages]),
    allItemsLoaded: loadedPage >= pageCount,
    // Before the first request has started, the first page also counts as loading.
    isFetching: requests.running > 0 || (!!pages[1] && !pages[1].nextUpdateTime),
    hasFailed: requests.hasFailed,
    onEndReached: () => {
      if (loadedPage < pageCount) void paging.load(loadedPage + 1);
    },
    onRefresh: useCallback(async () => {
      paging.reset(channelIds);
      await paging.load(1);
    }, [paging, channelIds]),
  };
}
