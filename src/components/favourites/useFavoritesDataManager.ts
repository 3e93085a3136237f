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
} from 'src/services/data-manager/favourites';
import { getParentalProps } from 'src/services/http/filters';
import { streamType } from 'src/services/locale/localeConstants';
import { selectActiveProfile } from 'src/store/profiles/selectors';
import type { StoreState } from 'src/store/state';
import { selectAccessToken, selectLanguage, selectUserEntitlementTag } from 'src/store/user/selectors';

/**
 * The active profile's favourites. Each caller has a list of its own, which a change does not load again. All functions
 * stay the same and read the session when they are called.
 */
export function useFavoritesDataManager() {
  const store = useStore<StoreState>();
  const [data, setData] = useState<FavoritesData>();
  const [isFetching, setIsFetching] = useState(false);
  const [error, setError] = useState<unknown>();
  const latestList = useRef(0);

  /** The result is the list too, for who can't wait for the next drawing. */
  const getFavoritesList = useCallback(async (): Promise<FavoritesData | undefined> => {
    const thisList = ++latestList.current;
    setIsFetching(true);
    const state = store.getState();
    const filters = ['includeTvods[true]', ...getParentalProps(selectActiveProfile(state))];
    const list = await getFavoritesData(favoritesRequest(state, 'all_favorites', filters));
    if (thisList !== latestList.current) return undefined;
    setData(list);
    setError(list ? undefined : new Error('The favourites did not load.'));
    setIsFetching(false);
    return list;
  }, [store]);

  const changes = useMemo(() => {
    const single = (itemId: string, favoriteType: FavoriteTypes) => ({
      ...favoritesRequest(store.getState(), 'single_favorite', [`favoriteType[${favoriteType}]`]),
      itemId,
      favoriteType,
    });
    return {
      /** Rejects when the back end has not taken the favourite. */
      addToFavorites: (id: string, favoriteType: FavoriteTypes) => addFavorite(single(id, favoriteType)),
      /** Rejects when the back end has not let go of the favourite. */
      removeFromFavorites: (id: string, favoriteType: FavoriteTypes) => removeFavorite(single(id, favoriteType)),
      /** Takes the complete new list. Never rejects: tells whether the back end has taken it. */
      updateFavoritesChannelList: async (channelIds: string[]): Promise<boolean> => {
        try {
          await updateFavoritesChannels({
            ...favoritesRequest(store.getState(), 'manage_favorite_channels'),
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

function favoritesRequest(state: StoreState, method: string, filters: string[] = []) {
  const profile = selectActiveProfile(state);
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
