import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { latestWatchedEpisode } from 'src/services/content/latestWatchedEpisode';
import type { SeriesDetails } from 'src/services/content/types';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import type { StoreState } from 'src/store/state';

/** The episode to go on with, by the bookmarks at the time of asking. */
export function useLastWatchedEpisode() {
  const store = useStore<StoreState>();
  const getLatestWatchedEpisode = useCallback(
    (series: SeriesDetails) => latestWatchedEpisode(series.seasons, selectBookmarks(store.getState())),
    [store],
  );
  return { getLatestWatchedEpisode };
}
