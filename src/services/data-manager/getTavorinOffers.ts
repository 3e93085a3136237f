import { warn } from 'src/platform/logger';
import { type PurchaseOffer, readOffers } from 'src/services/content/getPurchaseAssetObj';
import { getFromDataSource, type ViewerRequest } from './getFromDataSource';

/** What an item can be rented or bought for. Nothing when the offers can't be had. */
export async function getTavorinOffers({
  dataSource,
  accessToken,
}: ViewerRequest): Promise<PurchaseOffer[] | undefined> {
  try {
    return readOffers(await getFromDataSource(dataSource, { accessToken }))?.offers;
  } catch (error) {
    warn('getTavorinOffers', error);
    return undefined;
  }
}
