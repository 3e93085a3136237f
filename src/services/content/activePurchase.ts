import { VodTypes } from './enumerations';
import type { ContentMetadata } from './types';

export interface Purchase {
  assetId: string;
  expires?: string;
  est?: boolean;
}

/** The user's right to watch a rented or bought title. Only an end that has passed takes it away. */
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

/** Whether an item is one to rent or buy that the user has no right to. */
export const isUnpaid = (
  { id, vod_type }: ContentMetadata,
  purchases: readonly Purchase[] | undefined,
  nowMs: number,
) => vod_type === VodTypes.TVOD && !activePurchase(purchases, id, nowMs);
