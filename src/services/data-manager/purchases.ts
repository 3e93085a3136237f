import { warn } from 'src/platform/logger';
import { type PurchaseOffer, readOffers } from 'src/services/content/getPurchaseAssetObj';
import { isApiError } from 'src/services/http/ApiError';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { flag, listOf, type Read, record, text, time, withDefault } from 'src/services/records/readers';
import { required } from 'src/services/records/required';
import { dataSourceRequest, getFromDataSource, type ViewerRequest } from './dataSource';

/** An active rental or purchase of an on-demand title. */
const readTvod = record(
  {
    assetId: text,
    /** When a rental ends, as a text with date and time. */
    expires: text,
    /** True if the title was bought, not rented. It then never expires. */
    est: flag,
    /** When the user paid for the title in this client. Only in the list that is stored on the device. */
    paidMs: time,
    /** Whether the back end's list has contained the title since the user paid for it. Stored together with `paidMs`. */
    wasListed: flag,
  },
  'assetId',
);
export type ActiveTvod = Read<typeof readTvod>;

const readFields = withDefault(record({ activeTvods: listOf(readTvod), entitlementTag: text }), {});

/**
 * Returns undefined if `activeTvods` and `entitlementTag` are both missing. A response without them must not count as
 * an empty list: the user's rentals and purchases would be offered for sale again.
 */
export function readEntitlements(response: unknown) {
  const { activeTvods, entitlementTag } = readFields(response);
  return activeTvods || entitlementTag ? { activeTvods: activeTvods ?? [], entitlementTag } : undefined;
}
export type Entitlements = Read<typeof readEntitlements>;

interface EntitlementsRequest {
  url: string;
  accessToken: string;
  entitlementTag: string;
  language: string;
  country: string;
}

export async function getEntitlementsRequest({
  url,
  accessToken,
  ...params
}: EntitlementsRequest): Promise<Entitlements> {
  const { entitlementTag, language, country } = params;
  const { data } = await httpClient.get(url, {
    headers: bearer(accessToken),
    params: { entitlementTag, includeActiveTvods: true, country, language },
  });
  return required(readEntitlements(data), 'list of purchases');
}

/** Tells the back end that the user has started to watch a rented or bought title. The rental period starts now. */
export const startPurchasedVideoRequest = (url: string, accessToken: string, assetId: string) =>
  httpClient.post(url, { assetId }, { headers: bearer(accessToken) });

/** Loads the offers to rent or buy an item. Undefined if they can't be loaded. */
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

/**
 * Buys or rents a title, and returns the status of the response. 204 means success. Undefined means that there was no
 * response, or that the stored routes lack the address.
 */
export async function purchaseTavorinAsset({
  dataSource,
  accessToken,
  assetId,
  offerId,
}: ViewerRequest & { assetId: string; offerId: string }): Promise<number | undefined> {
  const request = dataSourceRequest(dataSource, { accessToken });
  if (!request) return undefined;
  // Only 204 means success. If "OK" with status 200 counted as a response, the client would report a failure, and the
  // user could pay twice.
  const options = { ...request.options, needsRecord: true };
  try {
    return (await httpClient.post(request.url, { assetId, offerId }, options)).status;
  } catch (error) {
    warn('purchaseTavorinAsset', error);
    return isApiError(error) ? error.response?.status : undefined;
  }
}
