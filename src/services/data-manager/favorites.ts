import { warn } from 'src/platform/logger';
import { type FavoritesData, type FavoriteTypes, readFavorites } from 'src/services/content/favorites';
import { httpClient } from 'src/services/http/httpClient';
import { required } from 'src/services/records/required';
import { dataSourceRequest, getFromDataSource, type ViewerRequest } from './dataSource';

/** Returns undefined if the list can't be loaded. */
export async function getFavoritesData({ dataSource, accessToken }: ViewerRequest): Promise<FavoritesData | undefined> {
  try {
    return readFavorites(await getFromDataSource(dataSource, { accessToken }));
  } catch (error) {
    warn('getFavoritesData', error);
    return undefined;
  }
}

interface SingleFavorite extends ViewerRequest {
  itemId: string;
  favoriteType: FavoriteTypes;
}

/**
 * The address and options to add or remove a favourite. Without an address this throws, so that the user learns that
 * the change has failed.
 */
const singleFavoriteRequest = ({ dataSource, accessToken, itemId, favoriteType }: SingleFavorite) =>
  required(dataSourceRequest(dataSource, { accessToken, path: { favoriteType, itemId } }), 'address for the favourite');

export async function addFavorite(favorite: SingleFavorite): Promise<void> {
  const { url, options } = singleFavoriteRequest(favorite);
  await httpClient.put(url, undefined, options);
}

export async function removeFavorite(favorite: SingleFavorite): Promise<void> {
  const { url, options } = singleFavoriteRequest(favorite);
  await httpClient.delete(url, options);
}

/** Replaces the whole list of favourite channels. */
export async function updateFavoritesChannels({
  dataSource,
  accessToken,
  channelIds,
}: ViewerRequest & { channelIds: string[] }): Promise<void> {
  const { url, options } = required(dataSourceRequest(dataSource, { accessToken }), 'address for the favourites');
  await httpClient.put(url, { channelIds }, options);
}
