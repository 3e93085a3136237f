import { activePurchase } from 'src/services/content/activePurchase';
import { isOnAir } from 'src/services/content/airTimes';
import { isVodData } from 'src/services/content/typeGuards';
import type { AvailabilityTime, ContentMetadata } from 'src/services/content/types';
import type { ActiveTvod } from 'src/services/data-manager/purchases';

const isWithin = (nowMs: number, from: AvailabilityTime, to: AvailabilityTime) =>
  Number(from) <= nowMs && nowMs <= Number(to);

/**
 * Whether an item can be played at this time. A purchased item can still be played after it has left the catalogue. But
 * no programme can be played after its catch-up period, even if it was purchased.
 */
export function isAvailable(item: ContentMetadata, purchases: ActiveTvod[] | undefined, nowMs: number): boolean {
  const { availableFrom, availableTo } = item.playback_urls?.[0] ?? {};
  if (availableFrom && availableTo) {
    const isInCatalogue = isVodData(item) && isWithin(nowMs, availableFrom, availableTo);
    if (!isInCatalogue && !activePurchase(purchases, item.id, nowMs)) return false;
  }
  const { activateTs, deactivateTs } = item.catchupInstance ?? {};
  if (isOnAir(item, nowMs) || !item.catchup || !activateTs || !deactivateTs) return true;
  return isWithin(nowMs, activateTs, deactivateTs);
}
