import { isPaidFor } from 'src/services/content/activePurchase';
import type { ActiveTvod } from 'src/services/data-manager/purchases';
import { TimeUnit } from 'src/services/time/TimeUnit';

/** If the back end's list has never contained a purchase until this time, the purchase was refunded or has ended. */
const LISTED_AFTER_MS = TimeUnit.DAYS.toMillis(1);
/** The back end's servers don't all know of a purchase at the same time, so the next list may lack it again. */
const LISTED_EVERYWHERE_AFTER_MS = TimeUnit.MINUTES.toMillis(5);

const isListed = ({ assetId, est, paidMs = 0 }: ActiveTvod, listed: readonly ActiveTvod[]) =>
  isPaidFor({ assetId, isRent: !est }, listed, paidMs);

/** Adds the new purchases to the back end's list, except those that it already contains. */
export const withNewPurchases = (listed: readonly ActiveTvod[], newPurchases: readonly ActiveTvod[]) => [
  ...listed,
  ...newPurchases.filter((purchase) => !isListed(purchase, listed)),
];

/**
 * Returns which new purchases to keep after the back end's list has loaded. For the others, only the list counts:
 * otherwise a refunded film could not be rented again.
 */
export const newPurchasesToKeep = (
  newPurchases: readonly ActiveTvod[],
  listed: readonly ActiveTvod[],
  nowMs: number,
): ActiveTvod[] =>
  newPurchases
    .map((purchase) => (isListed(purchase, listed) ? { ...purchase, wasListed: true } : purchase))
    .filter(({ paidMs = 0, wasListed }) => {
      // The absolute value drops the purchase even if the device's clock has been set back since.
      const ageMs = Math.abs(nowMs - paidMs);
      return ageMs < (wasListed ? LISTED_EVERYWHERE_AFTER_MS : LISTED_AFTER_MS);
    });
