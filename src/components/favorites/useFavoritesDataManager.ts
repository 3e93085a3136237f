import { useCallback, useMemo, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import type { FavoritesData, FavoriteTypes } from 'src/services/content/favorites';
import {
  addFavorite,
  getFavoritesData,
  removeFavorite,
  updateFavoritesChannels,
} from 'src/services/data-manager/favorites';
import { getParentalProps } from 'src/services/http/filters';
import { streamType } from 'src/services/locale/localeConstants';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectAccessToken, selectLanguage, selectUserEntitlementTag } from 'src/store/user/selectors';

/**
 * Loads and changes the active profile's favourites, or those of a given profile. Each component that uses this hook
 * has its own list, which isn't loaded again after a change. The returned functions stay the same. They read the
 * session from the store when they are called.
 */
export function useFavoritesDataManager() {
  const store = useStore<StoreState>();
  const [data, setData] = useState<FavoritesData>();
  const [isFetching, setIsFetching] = useState(false);
  const [error, setError] = useState<unknown>();
  const latestList = useRef(0);

  /** Loads the list into `data`. Also returns it, for callers that can't wait for the next render. */
  const getFavoritesList = useCallback(
    async (profile = selectActiveProfile(store.getState())): Promise<FavoritesData | undefined> => {
      const thisList = ++latestList.current;
      setIsFetching(true);
      const filters = ['includeTvods[true]', ...getParentalProps(profile)];
      const list = await getFavoritesData(favoritesRequest(store.getState(), 'all_favorites', filters, profile));
      if (thisList !== latestList.current) return undefined;
      setData(list);
      setError(list ? undefined : new Error('The favourites did not load.'));
      setIsFetching(false);
      return list;
    },
    [store],
  );

  const changes = useMemo(() => {
    const single = (itemId: string, favoriteType: FavoriteTypes) => ({
      ...favoritesRequest(store.getState(), 'single_favorite', [`favoriteType[${favoriteType}]`]),
      itemId,
      favoriteType,
    });
    return {
      /** Rejects if the back end has not added the favourite. */
      addToFavorites: (id: string, favoriteType: FavoriteTypes) => addFavorite(single(id, favoriteType)),
      /** Rejects if the back end has not removed the favourite. */
      removeFromFavorites: (id: string, favoriteType: FavoriteTypes) => removeFavorite(single(id, favoriteType)),
      /**
       * Replaces a profile's complete list of favourite channels. Never rejects, but returns whether the back end has
       * accepted the list.
       */
      updateFavoritesChannelList: async (
        channelIds: string[],
        profile = selectActiveProfile(store.getState()),
      ): Promise<boolean> => {
        try {
          await updateFavoritesChannels({
            ...favoritesRequest(store.getState(), 'manage_favorite_channels', [], profile),
            channelIds,
          });
          return true;
        } catch (failure) {
          warn('updateFavoritesChannelList', failure);
          return false;
        }
      },
    };
  }, [store]);

  return { data, isFetching, error, getFavoritesList, ...changes };
}

function favoritesRequest(
  state: StoreState,
  method: string,
  filters: string[] = [],
  profile = selectActiveProfile(state),
) {
  const dataSource: DataSource = {
    Service: 'Favorites',
    request: { method },
    params: {
      filter: [
        `language[${selectLanguage(state)}]`,
        `entitlementTag[${selectUserEntitlementTag(state)}]`,
        `streamType[${streamType}]`,
        ...(profile?.id ? [`profileId[${profile.id}]`] : []),
        ...filters,
      ],
    },
  };
  return { dataSource, accessToken: selectAccessToken(state) };
}
