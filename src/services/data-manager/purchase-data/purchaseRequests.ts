import type { DataSource } from 'src/config/types';
import { warn } from 'src/platform/logger';
import type { PurchaseOffer } from 'src/services/content/getPurchaseAssetObj';
import { isApiError } from 'src/services/http/ApiError';
import { httpClient } from 'src/services/http/httpClient';
import { dataSourceRequest, getFromDataSource } from '../getFromDataSource';

interface TransactionRequest {
  dataSource: DataSource;
  accessToken?: string;
}

const isOffer = (offer: PurchaseOffer | null): offer is PurchaseOffer =>
  !!offer?.offerId && Number.isFinite(Number(offer.price ?? Number.NaN));

/** What an item can be rented or bought for: an offer has an id and a price. Nothing when the offers can't be had. */
export async function getTavorinOffers({
  dataSource,
  accessToken,
}: TransactionRequest): Promise<PurchaseOffer[] | undefined> {
  try {
    const reply = await getFromDataSource<{ offers?: (PurchaseOffer | null)[] }>(dataSource, { accessToken });
    return reply?.offers?.filter(isOffer);
  } catch (error) {
    warn('getTavorinOffers', error);
    return undefined;
  }
}

/** The status of the reply: 204 for a purchase that is made. Nothing when the back end has not answered. */
export async function purchaseTavorinAsset({
  dataSource,
  accessToken,
  assetId,
  offerId,
}: TransactionRequest & { assetId: string; offerId: string }): Promise<number | undefined> {
  const request = dataSourceRequest(dataSource, { accessToken });
  if (!request) return undefined;
  try {
    return (await httpClient.post(request.url, { assetId, offerId }, request.options)).status;
  } catch (error) {
    warn('purchaseTavorinAsset', error);
    return isApiError(error) ? error.response?.status : undefined;
  }
}
