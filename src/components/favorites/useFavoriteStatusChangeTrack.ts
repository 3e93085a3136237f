import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { contentProviderIdOf } from 'src/services/content/contentProviderId';
import { getFavoriteType } from 'src/services/content/favorites';
import { isVodData } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import type { StoreState } from 'src/store/state';
import { selectChannelById, selectContentProvidersById } from 'src/store/stripe/selectors';
import { useTracking } from 'src/tracking/context/useTracking';
import { SWRVE_ADDED_TO_FAVORITES, type SWRVE_REMOVED_FROM_FAVORITES } from 'src/tracking/events/eventNames';

type FavoriteEvent = typeof SWRVE_ADDED_TO_FAVORITES | typeof SWRVE_REMOVED_FROM_FAVORITES;

/**
 * Returns a function that reports a changed favourite to analytics, with the screen and the row where the user has
 * chosen the item.
 */
export function useFavoriteStatusChangeTrack(item: ContentMetadata, screenName?: string, rowTitle?: string) {
  const track = useTracking();
  const store = useStore<StoreState>();
  return useCallback(
    (event: FavoriteEvent) => {
      const state = store.getState();
      const provider = selectContentProvidersById(contentProviderIdOf(item, 'catchup', 'playback', 'own'))(state);
      const channel = selectChannelById(item.channel_id)(state);
      const { favoriteType, id } = getFavoriteType(item);
      track(event, {
        asset_id: id,
        content_provider: (isVodData(item) ? provider?.name : channel?.title) ?? '',
        content_type: favoriteType.charAt(0).toUpperCase() + favoriteType.slice(1),
        genre_of_video: item.genres,
        name: item.title,
        ...(event === SWRVE_ADDED_TO_FAVORITES && {
          section_title_added_from: rowTitle || screenName || '',
          screen_selected_from: screenName,
          section_selected_from: rowTitle ?? '',
        }),
      });
    },
    [track, store, item, screenName, rowTitle],
  );
}
