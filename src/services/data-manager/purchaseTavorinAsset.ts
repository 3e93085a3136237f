import { warn } from 'src/platform/logger';
import { isApiError } from 'src/services/http/ApiError';
import { httpClient } from 'src/services/http/httpClient';
import { dataSourceRequest, type ViewerRequest } from './getFromDataSource';

/** The status of the reply: 204 for a purchase that is made. Nothing when the back end has not answered. */
export async function purchaseTavorinAsset({
  dataSource,
  accessToken,
  assetId,
  offerId,
}: ViewerRequest & { assetId: string; offerId: string }): Promise<number | undefined> {
  const request = dataSourceRequest(dataSource, { accessToken });
  if (!request) return undefined;
  try {
    return (await httpClient.post(request.url, { assetId, offerId }, request.options)).status;
  } catch (error) {
    warn('purchaseTavorinAsset', error);
    return isApiError(error) ? error.response?.status : undefined;
  }
}
