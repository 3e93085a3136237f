import { isPaidFor, type Purchase } from 'src/services/content/activePurchase';
import { TimeUnit } from 'src/services/time/TimeUnit';

/** If the back end's list lacks a purchase after this time, the purchase was refunded or has ended. */
const LISTED_AFTER_MS = TimeUnit.DAYS.toMillis(1);
/** The back end's servers don't all know of a purchase at the same time, so the next list may lack it again. */
const LISTED_EVERYWHERE_AFTER_MS = TimeUnit.MINUTES.toMillis(5);

const isListed = ({ assetId, est, paidMs = 0 }: Purchase, listed: readonly Purchase[]) =>
  isPaidFor({ assetId, isRent: !est }, listed, paidMs);

/** Adds the new purchases to the back end's list, except those that it already contains. */
export const withNewPurchases = <Item extends Purchase>(listed: readonly Item[], newPurchases: readonly Item[]) => [
  ...listed,
  ...newPurchases.filter((purchase) => !isListed(purchase, listed)),
];

/**
 * Returns which new purchases to keep after the back end's list has loaded. For the others, only the list counts:
 * otherwise a refunded film could not be rented again.
 */
export const newPurchasesToKeep = <Item extends Purchase>(
  newPurchases: readonly Item[],
  listed: readonly Item[],
  nowMs: number,
) =>
  newPurchases.filter((purchase) => {
    // The absolute value drops the purchase even if the device's clock has been set back since.
    const ageMs = Math.abs(nowMs - (purchase.paidMs ?? 0));
    return ageMs < (isListed(purchase, listed) ? LISTED_EVERYWHERE_AFTER_MS : LISTED_AFTER_MS);
  });
