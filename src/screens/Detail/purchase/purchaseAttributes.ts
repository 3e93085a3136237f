import { type PurchaseOffer, shownPrice } from 'src/services/content/getPurchaseAssetObj';
import { isEpisode, isSeries } from 'src/services/content/typeGuards';
import type { ContentMetadata } from 'src/services/content/types';
import type { TrackingAttributes } from 'src/tracking/events/types';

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
): TrackingAttributes {
  const kind = isRent ? 'rental' : 'est';
  const isOfSeries = isSeries(item) || isEpisode(item);
  return {
    asset_id: item.id,
    content_provider: contentProvider,
    [`genre_of_${kind}`]: item.genres,
    [`length_of_${kind}_(min)`]: item.duration ?? 0,
    local_hour: localHour,
    [`name_of_${kind}`]: isOfSeries ? item.episode_title : item.title,
    [`${kind}_price`]: shownPrice(offer),
    [`${kind}_type`]: isOfSeries ? 'series' : 'video',
    ...(isOfSeries && { season_number: item.season_no, episode_number: item.episode_no, series_name: item.title }),
  };
}
