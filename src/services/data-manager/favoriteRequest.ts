import type { FavoriteTypes } from 'src/services/content/favorites';
import { required } from 'src/services/records/required';
import { dataSourceRequest, type ViewerRequest } from './getFromDataSource';

export interface SingleFavorite extends ViewerRequest {
  itemId: string;
  favoriteType: FavoriteTypes;
}

/** Where and how one favourite is added or removed. A change that can't be asked for has failed, and must say so. */
export const singleFavoriteRequest = ({ dataSource, accessToken, itemId, favoriteType }: SingleFavorite) =>
  required(dataSourceRequest(dataSource, { accessToken, path: { favoriteType, itemId } }), 'address for the favourite');
