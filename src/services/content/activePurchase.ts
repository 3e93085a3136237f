import { VodTypes } from './enumerations';
import type { ContentMetadata } from './types';

export interface Purchase {
  assetId: string;
  expires?: string;
  est?: boolean;
}

/**
 * The user's purchase or rental of a title, if it is still valid. If the end of a rental is missing or can't be read,
 * the rental counts as valid.
 */
export function activePurchase<Item extends Purchase>(
  purchases: readonly Item[] | undefined,
  assetId: string | undefined,
  nowMs = Date.now(),
): Item | undefined {
  return purchases?.find(
    (purchase) =>
      purchase.assetId === assetId && (purchase.est || !purchase.expires || !(Date.parse(purchase.expires) < nowMs)),
  );
}

/** Whether an item has to be rented or bought, and the user has not done so. */
export const isUnpaid = (
  { id, vod_type }: ContentMetadata,
  purchases: readonly Purchase[] | undefined,
  nowMs: number,
) => vod_type === VodTypes.TVOD && !activePurchase(purchases, id, nowMs);

/**
 * Whether the purchases contain what the user wants to pay for, and it was still valid at the given time. For a film
 * that the user buys, a rental in the list proves nothing, because a rented film can also be bought.
 */
export const isPaidFor = (
  { assetId, isRent }: { assetId: string; isRent: boolean },
  purchases: readonly Purchase[] = [],
  atMs: number,
) => !!activePurchase(isRent ? purchases : purchases.filter(({ est }) => est), assetId, atMs);
