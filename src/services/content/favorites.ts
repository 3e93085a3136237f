import { listOf, type Read, record, text } from 'src/services/records/readers';
import { MetadataTypes } from './enumerations';
import { isEpisode, isProgramMetadata, isSeries, isVodData } from './typeGuards';
import type { ContentMetadata } from './types';

/**
 * The kinds of favourites that the back end stores, besides channels. For an episode, the whole series becomes the
 * favourite.
 */
export const FavoriteTypes = { ASSET: 'asset', SERIES: 'series', AIRING: 'airing' } as const;
export type FavoriteTypes = (typeof FavoriteTypes)[keyof typeof FavoriteTypes];

export const readFavorites = record({
  assetIds: listOf(text),
  airingIds: listOf(text),
  seriesIds: listOf(text),
  channelIds: listOf(text),
});
export type FavoritesData = Read<typeof readFavorites>;

/** In the guide and on a channel, an episode has the type `program`, like every other programme. */
const isOfSeries = (item: ContentMetadata) =>
  isEpisode(item) || isSeries(item) || (isProgramMetadata(item) && !!item.series_id);

/**
 * The kind and the id under which the back end stores an item as a favourite. The id is empty for an episode whose
 * series is unknown.
 */
export function getFavoriteType(item: ContentMetadata): { favoriteType: FavoriteTypes; id: string } {
  if (isOfSeries(item)) return { favoriteType: FavoriteTypes.SERIES, id: item.series_id ?? '' };
  const isAsset = item.type === MetadataTypes.OTHER && isVodData(item);
  return { favoriteType: isAsset ? FavoriteTypes.ASSET : FavoriteTypes.AIRING, id: item.id ?? '' };
}

/** Whether an item is one of the user's favourites. */
export function isInFavorites(item: ContentMetadata, favorites: FavoritesData): boolean {
  const { favoriteType, id } = getFavoriteType(item);
  return !!favorites[`${favoriteType}Ids`]?.includes(id);
}
