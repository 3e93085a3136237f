import { useMemo, useState } from 'react';
import type { ViewToken } from 'react-native';
import { useBookmarkDataManager } from 'src/components/bookmarks/useBookmarkDataManager';
import { isGallery } from 'src/components/gallery/isGallery';
import { useRowStatuses } from 'src/components/rows/useRowStatuses';
import type { AppModuleConfig } from 'src/config/types';
import { useViewerContentLoader } from './useViewerContentLoader';

/** Returns which modules of a page are empty or have failed, and a function that refreshes all of them. */
export function usePageModules(modules: readonly AppModuleConfig[]) {
  const { handles, ...statuses } = useRowStatuses(modules);
  const [isRefreshing, setRefreshing] = useState(false);
  const loadViewerContent = useViewerContentLoader();
  const { getBookmarkData } = useBookmarkDataManager();

  return {
    ...statuses,
    isRefreshing,
    async refresh() {
      loadViewerContent();
      void getBookmarkData();
      statuses.clearStatuses();
      setRefreshing(true);
      const rows = [...handles.values()];
      // `refreshNowNext` only starts the reload of a row and returns no promise, so the refresh indicator doesn't wait
      // for these rows.
      for (const row of rows) row.refreshNowNext?.();
      await Promise.allSettled(rows.flatMap((row) => (row.refreshNowNext ? [] : row.refresh())));
      setRefreshing(false);
    },
    /** Galleries only move on automatically while they are visible. */
    onViewableItemsChanged: useMemo(
      () =>
        ({ changed }: { changed: ViewToken<AppModuleConfig>[] }) => {
          for (const { item, isViewable } of changed) {
            if (!isGallery(item)) continue;
            if (isViewable) handles.get(item.id)?.startAutoPlay?.();
            else handles.get(item.id)?.stopAutoPlay?.();
          }
        },
      [handles],
    ),
  };
}
