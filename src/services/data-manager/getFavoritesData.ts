import { warn } from 'src/platform/logger';
import { type FavoritesData, readFavorites } from 'src/services/content/favorites';
import { getFromDataSource, type ViewerRequest } from './getFromDataSource';

/** Nothing when the list can't be had. */
export async function getFavoritesData({ dataSource, accessToken }: ViewerRequest): Promise<FavoritesData | undefined> {
  try {
    return readFavorites(await getFromDataSource(dataSource, { accessToken }));
  } catch (error) {
    warn('getFavoritesData', error);
    return undefined;
  }
}
