import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { isWatchable } from 'src/components/playback/isWatchable';
import { latestWatchedEpisode } from 'src/services/content/latestWatchedEpisode';
import type { SeriesDetails } from 'src/services/content/types';
import { selectBookmarks } from 'src/store/bookmarks/selectors';
import type { StoreState } from 'src/store/state';

/**
 * Returns the function that finds the episode with which the user continues a series. It uses the bookmarks at the time
 * of the call.
 */
export function useLastWatchedEpisode() {
  const store = useStore<StoreState>();
  const getLatestWatchedEpisode = useCallback(
    (series: SeriesDetails) =>
      latestWatchedEpisode(series.seasons, selectBookmarks(store.getState()), (episode) =>
        isWatchable(episode, Date.now()),
      ),
    [store],
  );
  return { getLatestWatchedEpisode };
}
