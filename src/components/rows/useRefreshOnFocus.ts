import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useStableCallback } from 'src/platform/react/useStableCallback';
import type { ContentMetadata, ShownItem } from 'src/services/content/types';
import { refreshTimes } from 'src/services/refresh/refreshTimes';
import { isOlderThan } from 'src/services/refresh/requestTimes';
import { useRetryLater } from 'src/services/responseCache/useRetryLater';
import { PERSONAL_MAX_AGE_MS, SHARED_MAX_AGE_MS } from '../refresh/refreshedData';

interface RefreshOptions {
  items: readonly ShownItem[];
  /** The number of the load that has brought the first of these items. */
  shownLoad: number;
  /** The number of the last load if it has failed, and older items are still shown. */
  failedLoad: number | undefined;
  /** Whether the items are the user's own. The user may have changed them on another screen or device. */
  isPersonal: boolean;
  onRefresh: (isSoft: boolean) => void;
}

/**
 * Refreshes a row or gallery when its screen gets the focus or the user returns to the client, if it is too old or one
 * of its programmes has ended since it was loaded. The user's own items are refreshed each time the screen gets the
 * focus. During its first load, the row ignores this refresh. If a refresh fails, it is repeated later.
 */
export function useRefreshOnFocus({ items, shownLoad, failedLoad, isPersonal, onRefresh }: RefreshOptions) {
  const isFocused = useRef(false);
  const loadedMs = useRef(0);
  const requestedMs = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the items have just been loaded.
  useEffect(() => {
    loadedMs.current = Date.now();
  }, [shownLoad]);

  const refresh = useStableCallback(() => {
    requestedMs.current = Date.now();
    onRefresh(true);
  });
  // Without the focus, the list isn't visible. It is refreshed when the screen gets the focus again.
  useRetryLater(failedLoad, () => isFocused.current && refresh());
  const refreshIfOutdated = useStableCallback(() => {
    // After a failure, the old items are still there, so only this time says that the row has just been requested.
    if (!isOlderThan(requestedMs.current, PERSONAL_MAX_AGE_MS)) return;
    const isTooOld = isOlderThan(loadedMs.current, isPersonal ? PERSONAL_MAX_AGE_MS : SHARED_MAX_AGE_MS);
    const hasEndedSince = (item: ShownItem) => {
      const endMs = ((item as ContentMetadata).air_time_end ?? 0) * 1000;
      return loadedMs.current < endMs && endMs < Date.now();
    };
    if (isTooOld || items.some(hasEndedSince)) refresh();
  });
  useFocusEffect(
    useCallback(() => {
      isFocused.current = true;
      if (isPersonal) refresh();
      else refreshIfOutdated();
      const unsubscribe = refreshTimes.subscribe(refreshIfOutdated);
      return () => {
        isFocused.current = false;
        unsubscribe();
      };
    }, [isPersonal]),
  );
}
