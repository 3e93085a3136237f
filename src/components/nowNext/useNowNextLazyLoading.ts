import { useCallback, useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import type { useStripeDataManager } from 'src/components/data/useStripeDataManager';
import type { DataSource } from 'src/config/types';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { StripeData } from 'src/services/content/types';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import { selectChannelIds } from 'src/store/stripe/selectors';
import { createNowNextPaging, listedChannels, ofChannels, pageCountOf, recordsOf } from './createNowNextPaging';
import { useNowNextUpdates } from './useNowNextUpdates';

/** How many items before they come into view their programmes are loaded. */
const ITEMS_AHEAD = 4;

interface NowNextOptions {
  datasource: DataSource;
  getStripeData: ReturnType<typeof useStripeDataManager>['getStripeData'];
  itemId?: string;
  /**
   * 0 if the row must still be loaded, 1 once loading has begun. The caller keeps this value, and this hook changes it
   * by `onSetLoadingAttempt`. Undefined if the list is not a row of a page.
   */
  loadingAttempt?: number;
  searchTerm?: string;
  /** Any number if the list is a row of a page, otherwise undefined. The number itself isn't used. */
  lastViewableItem?: number;
  /** The index of this row. */
  stripeIndex?: number;
  /**
   * The list opens at this channel, which plays. It contains all channels from the beginning, and loads their programmes
   * as they come into view (see `onVisible`). For children, it only contains this channel and those that the back end
   * sends.
   */
  initialChannelId?: string;
  /**
   * Despite its name, this has nothing to do with the player: it checks every minute for outdated programmes. Without
   * it, they are only updated when the app returns to the foreground.
   */
  updateWhenPlayerVisible?: boolean;
  onDataRetrieved?: (itemId: string, count: number) => void;
  /** Called when a row's first page could not load. */
  onFailure?: (itemId: string) => void;
  onSetLoadingAttempt?: (attempt: number) => void;
}

/** Loads the current and the next programme of each channel, page by page as the list is scrolled. */
export function useNowNextLazyLoading({
  datasource,
  getStripeData,
  itemId,
  loadingAttempt,
  searchTerm,
  lastViewableItem,
  stripeIndex,
  initialChannelId,
  updateWhenPlayerVisible = false,
  onDataRetrieved,
  onFailure,
  onSetLoadingAttempt,
}: NowNextOptions) {
  const channelIds = useSelector(selectChannelIds);
  const search = searchTerm ? { searchTerm } : {};

  const loadPage = useStableCallback(
    (channelsIds: string[], noLoading: boolean): Promise<StripeData | null> =>
      getStripeData({ datasource: ofChannels(datasource, channelsIds), ...search, noLoading }),
  );
  const [paging] = useState(() => createNowNextPaging(channelIds, (...request) => loadPage(...request)));
  const { pages, loadedPage } = useSyncExternalStore(paging.subscribe, paging.getState);
  const [initialScrollIndex, setInitialScrollIndex] = useState(-1);
  const [isLoadingMore, setLoadingMore] = useState(false);
  const isRowOfPage = lastViewableItem !== undefined && stripeIndex !== undefined;

  const isChild = !!useSelector(selectActiveProfile)?.kids;
  // The channel that plays is always listed. Otherwise, no swipe could lead away from it.
  const canBeWithheld = useCallback(
    (channelId: string) => isChild && channelId !== initialChannelId,
    [isChild, initialChannelId],
  );

  const hasChannels = channelIds.length > 0;

  async function loadFirstPage() {
    if (!hasChannels) {
      // There are no channels yet. `loadingAttempt` stays 0, so the row loads when the channels arrive.
      if (isRowOfPage && itemId) onDataRetrieved?.(itemId, 0);
      return;
    }
    if (Object.keys(pages).length === 0) paging.reset(channelIds);
    if (isRowOfPage) onSetLoadingAttempt?.(1);
    const result = await paging.load(1);
    if (!isRowOfPage || !itemId) return;
    onDataRetrieved?.(itemId, result?.items.length ?? 0);
    if (!result) onFailure?.(itemId);
  }

  const start = useStableCallback(async () => {
    if (loadingAttempt === undefined) {
      if (!initialChannelId) return loadFirstPage();
      if (Object.keys(pages).length === 0) paging.reset(channelIds);
      setInitialScrollIndex(await paging.loadPageOf(initialChannelId, canBeWithheld));
    } else if (loadingAttempt === 0) {
      if (isRowOfPage) return loadFirstPage();
      onSetLoadingAttempt?.(1);
      // The response isn't needed here: `getStripeData` also stores it in the caller's `useStripeDataManager`.
      await getStripeData({ datasource, ...search }).catch(() => null);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt or late channels may require a load.
  useEffect(() => void start(), [loadingAttempt, hasChannels]);

  useNowNextUpdates(paging, {
    pages,
    channelIds,
    requestKey: getStripeData,
    checksEveryMinute: updateWhenPlayerVisible,
    keepsPosition: true,
  });

  const isOpen = initialScrollIndex >= 0;
  useEffect(() => {
    // Which channels a child may watch is only known once their pages have loaded. If they loaded as they come into view,
    // the tiles would move under the child's finger.
    if (isChild && isOpen) paging.loadNew(channelIds);
  }, [isChild, isOpen, paging, channelIds]);

  const pageCount = pageCountOf(channelIds.length);
  const listsAll = !!initialChannelId;
  const items = useMemo(
    () => (listsAll ? listedChannels(pages, canBeWithheld) : recordsOf(pages)),
    [pages, listsAll, canBeWithheld],
  );
  return {
    items,
    totalItems: channelIds.length,
    allItemsLoaded: loadedPage === pageCount,
    isLoadingMore,
    onEndReached: async () => {
      if (loadedPage >= pageCount) return;
      setLoadingMore(true);
      await paging.load(loadedPage + 1);
      setLoadingMore(false);
    },
    /** Call this with the indexes of the visible items, if the list opens at a channel. */
    onVisible: (first: number, last: number) =>
      paging.loadNew(
        items.slice(Math.max(first - ITEMS_AHEAD, 0), last + 1 + ITEMS_AHEAD).map((item) => item.channel_id),
      ),
    onRefresh: () => {
      paging.reset(channelIds);
      onSetLoadingAttempt?.(0);
    },
    initialScrollIndex,
  };
}

export const nowNextStyles = StyleSheet.create({
  listContainerStyle: { paddingTop: 0, paddingLeft: 44 },
});
