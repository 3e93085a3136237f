import type { FavoriteTypes } from 'src/services/content/favorites';
import { dataSourceRequest, type ViewerRequest } from './getFromDataSource';

export interface SingleFavorite extends ViewerRequest {
  itemId: string;
  favoriteType: FavoriteTypes;
}

/** Where and how one favourite is added or removed. */
export const singleFavoriteRequest = ({ dataSource, accessToken, itemId, favoriteType }: SingleFavorite) =>
  required(dataSourceRequest(dataSource, { accessToken, path: { favoriteType, itemId } }));

/** A change that can't be asked for has failed: the user must not be told otherwise. */
export function required<Request>(request: Request | undefined): Request {
  if (!request) throw new Error('The favourite has no address.');
  return request;
}
