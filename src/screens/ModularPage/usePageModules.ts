import { useMemo, useState } from 'react';
import type { ViewToken } from 'react-native';
import { useBookmarkDataManager } from 'src/components/bookmarks/useBookmarkDataManager';
import { isGallery } from 'src/components/gallery/isGallery';
import { useRowReports } from 'src/components/rows/useRowReports';
import type { AppModuleConfig } from 'src/config/types';
import { useViewerContentLoader } from './useViewerContentLoader';

/** What a page does with its modules while they are shown. */
export function usePageModules(modules: readonly AppModuleConfig[]) {
  const { handles, ...reports } = useRowReports(modules);
  const [isRefreshing, setRefreshing] = useState(false);
  const loadViewerContent = useViewerContentLoader();
  const { getBookmarkData } = useBookmarkDataManager();

  return {
    ...reports,
    isRefreshing,
    async refresh() {
      loadViewerContent();
      void getBookmarkData();
      reports.forget();
      setRefreshing(true);
      const rows = [...handles.values()];
      // What is on now takes care of itself.
      for (const row of rows) row.refreshNowNext?.();
      await Promise.allSettled(rows.flatMap((row) => (row.refreshNowNext ? [] : row.refresh())));
      setRefreshing(false);
    },
    /** Galleries turn by themselves only where they are seen. */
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
