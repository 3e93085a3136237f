import { activePurchase } from 'src/services/content/activePurchase';
import { VodTypes } from 'src/services/content/enumerations';
import type { ContentMetadata } from 'src/services/content/types';
import type { StoreState } from 'src/store/state';

type Purchases = StoreState['stripe']['purchasedTvods'];

/** Whether the player can go on with an episode: one that has been on air and, where it costs something, is paid for. */
export function isEpisodeAvailable(
  { id, air_time_start, vod_type }: ContentMetadata,
  purchases: Purchases,
  nowMs: number,
): boolean {
  if (air_time_start && air_time_start * 1000 > nowMs) return false;
  return vod_type !== VodTypes.TVOD || !!activePurchase(purchases, id, nowMs);
}
