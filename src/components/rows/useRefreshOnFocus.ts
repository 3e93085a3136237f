import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { onForeground } from 'src/platform/appState/onForeground';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { ContentMetadata, ShownItem } from 'src/services/content/types';

interface RefreshOptions {
  items: readonly ShownItem[];
  /** Whether the items are the user's own. The user may have changed them on another screen or device. */
  isPersonal: boolean;
  onRefresh: (isSoft: boolean) => void;
}

/**
 * Refreshes a row when its screen gets the focus or the app comes to the foreground, if its items are the user's own or
 * one of its programmes has ended since the row was loaded. During its first load, the row ignores this refresh.
 */
export function useRefreshOnFocus({ items, isPersonal, onRefresh }: RefreshOptions) {
  const nextEndMs = useMemo(() => {
    const endsMs = items.map((item) => ((item as ContentMetadata).air_time_end ?? 0) * 1000);
    return Math.min(...endsMs.filter((endMs) => endMs > Date.now()));
  }, [items]);
  const refreshIfNeeded = useStableCallback(() => {
    if (isPersonal || nextEndMs < Date.now()) onRefresh(true);
  });
  useFocusEffect(
    useCallback(() => {
      refreshIfNeeded();
      return onForeground(refreshIfNeeded);
    }, []),
  );
}
