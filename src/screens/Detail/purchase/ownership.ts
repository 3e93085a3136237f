import { activePurchase, type Purchase } from 'src/services/content/activePurchase';
import { VodTypes } from 'src/services/content/enumerations';
import { rentalHours } from 'src/services/content/getPurchaseAssetObj';
import type { ContentMetadata } from 'src/services/content/types';
import type { ActiveTvod } from 'src/services/data-manager/purchases';
import type { OfferedItem } from './purchaseAttributes';

const HOUR_MS = 3_600_000;

/**
 * Returns a new purchase in the form in which the back end lists purchases. The client adds it to its own copy of the
 * list, because it can take some time until the back end's list contains it.
 */
export function createPurchase({ item, offer, isRent }: OfferedItem, nowMs: number): ActiveTvod {
  const hours = Number(rentalHours(offer));
  return {
    assetId: item.id ?? '',
    est: !isRent,
    paidMs: nowMs,
    expires: isRent && hours ? new Date(nowMs + hours * HOUR_MS).toISOString() : undefined,
  };
}

/**
 * Returns whether the user can watch an item now without paying for it. `expiresAt` is the end of a rental, even if it
 * has passed.
 */
export function ownershipOf(item: ContentMetadata, purchases: readonly Purchase[] = [], nowMs: number) {
  const right = activePurchase(purchases, item.id, nowMs);
  const { expires } = right ?? purchases.find(({ assetId }) => assetId === item.id) ?? {};
  return { isOwned: item.vod_type !== VodTypes.TVOD || !!right, expiresAt: expires, hasLapsed: !right && !!expires };
}
