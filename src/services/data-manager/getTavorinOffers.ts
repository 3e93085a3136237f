import { warn } from 'src/platform/logger';
import type { PurchaseOffer } from 'src/services/content/getPurchaseAssetObj';
import { getFromDataSource, type ViewerRequest } from './getFromDataSource';

const isOffer = (offer: PurchaseOffer | null): offer is PurchaseOffer =>
  !!offer?.offerId && Number.isFinite(Number(offer.price ?? Number.NaN));

/** What an item can be rented or bought for: an offer has an id and a price. Nothing when the offers can't be had. */
export async function getTavorinOffers({
  dataSource,
  accessToken,
}: ViewerRequest): Promise<PurchaseOffer[] | undefined> {
  try {
    const reply = await getFromDataSource<{ offers?: (PurchaseOffer | null)[] }>(dataSource, { accessToken });
    return reply?.offers?.filter(isOffer);
  } catch (error) {
    warn('getTavorinOffers', error);
    return undefined;
  }
}
