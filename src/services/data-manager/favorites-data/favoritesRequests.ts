import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import type { FavoritesData, FavoriteTypes } from 'src/services/content/favorites';
import { httpClient } from 'src/services/http/httpClient';
import { dataSourceRequest, getFromDataSource } from '../getFromDataSource';

interface FavoritesRequest {
  dataSource: DataSource;
  accessToken?: string;
}

interface SingleFavorite extends FavoritesRequest {
  itemId: string;
  favoriteType: FavoriteTypes;
}

/** Nothing when the list can't be had. */
export async function getFavoritesData({
  dataSource,
  accessToken,
}: FavoritesRequest): Promise<FavoritesData | undefined> {
  try {
    return await getFromDataSource<FavoritesData>(dataSource, { accessToken });
  } catch (error) {
    warn('getFavoritesData', error);
    return undefined;
  }
}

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
}: FavoritesRequest & { channelIds: string[] }): Promise<void> {
  const { url, options } = required(dataSourceRequest(dataSource, { accessToken }));
  await httpClient.put(url, { channelIds }, options);
}

const singleFavoriteRequest = ({ dataSource, accessToken, itemId, favoriteType }: SingleFavorite) =>
  required(dataSourceRequest(dataSource, { accessToken, path: { favoriteType, itemId } }));

/** A change that can't be asked for has failed: the user must not be told otherwise. */
function required<Request>(request: Request | undefined): Request {
  if (!request) throw new Error('The favourite has no address.');
  return request;
}
