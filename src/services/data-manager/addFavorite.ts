import { httpClient } from 'src/services/http/httpClient';
import { type SingleFavorite, singleFavoriteRequest } from './favoriteRequest';

export async function addFavorite(favorite: SingleFavorite): Promise<void> {
  const { url, options } = singleFavoriteRequest(favorite);
  await httpClient.put(url, undefined, options);
}
