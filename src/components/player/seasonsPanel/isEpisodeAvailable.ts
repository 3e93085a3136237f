import { isUnpaid } from 'src/services/content/activePurchase';
import type { ContentMetadata } from 'src/services/content/types';
import type { StoreState } from 'src/store/state';

type Purchases = StoreState['stripe']['purchasedTvods'];

/**
 * Whether the player can continue with an episode. Its broadcast must have begun, and the episode must be free or paid
 * for.
 */
export function isEpisodeAvailable(episode: ContentMetadata, purchases: Purchases, nowMs: number): boolean {
  if (episode.air_time_start && episode.air_time_start * 1000 > nowMs) return false;
  return !isUnpaid(episode, purchases, nowMs);
}
