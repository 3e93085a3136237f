import { type PurchaseOffer, shownPrice } from 'src/services/content/getPurchaseAssetObj';
import { isEpisode, isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import type { PurchaseAttributes } from 'src/tracking/events/eventAttributes';

export interface OfferedItem {
  item: ContentMetadata;
  offer: PurchaseOffer;
  isRent: boolean;
}

/** Returns the attributes of a purchase for analytics. Their names differ between rented and bought items. */
export function purchaseAttributes(
  { item, offer, isRent }: OfferedItem,
  contentProvider: string | undefined,
  localHour: number,
): PurchaseAttributes {
  const isOfSeries = isSeries(item) || isEpisode(item);
  const length = item.duration ?? 0;
  const name = isOfSeries ? item.episode_title : item.title;
  const price = shownPrice(offer);
  const type = isOfSeries ? 'series' : 'video';
  return {
    asset_id: item.id,
    content_provider: contentProvider,
    local_hour: localHour,
    ...(isRent
      ? {
          genre_of_rental: item.genres,
          'length_of_rental_(min)': length,
          name_of_rental: name,
          rental_price: price,
          rental_type: type,
        }
      : {
          genre_of_est: item.genres,
          'length_of_est_(min)': length,
          name_of_est: name,
          est_price: price,
          est_type: type,
        }),
    ...(isOfSeries && { season_number: item.season_no, episode_number: item.episode_no, series_name: item.title }),
  };
}
