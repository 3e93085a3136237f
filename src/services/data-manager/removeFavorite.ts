import { httpClient } from 'src/services/http/httpClient';
import { type SingleFavorite, singleFavoriteRequest } from './favoriteRequest';

export async function removeFavorite(favorite: SingleFavorite): Promise<void> {
  const { url, options } = singleFavoriteRequest(favorite);
  await httpClient.delete(url, options);
}
