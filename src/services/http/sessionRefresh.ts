import { BACKEND_CODE } from 'src/services/errors/backendCodes';
import { type ApiError, isApiError } from './ApiError';
import { bearer } from './bearer';
import { plainHttpClient } from './plainHttpClient';
import { getSession } from './session';
import type { ApiRequest, ApiResponse } from './types';

/** A new token that the back end has not accepted in any request yet. */
let unprovenToken: string | undefined;

/**
 * Repeats a request whose token has expired, with a new token. If there is none, the request fails with its original
 * error. It is repeated with `plainHttpClient`, so that another failure doesn't start another refresh.
 */
export async function retryWithNewToken(error: ApiError): Promise<ApiResponse> {
  const accessToken = await getNewAccessToken(error.request);
  if (!accessToken) throw error;
  try {
    const request = { ...error.request, headers: { ...error.request.headers, ...bearer(accessToken) } };
    const response = await plainHttpClient(request);
    unprovenToken = undefined;
    return response;
  } catch (secondError) {
    if (!isApiError(secondError) || secondError.response?.data?.errorCode !== BACKEND_CODE.TOKEN_EXPIRED)
      unprovenToken = undefined;
    throw secondError;
  }
}

/**
 * Returns a new token, or undefined if there is none. A page loads many rows at once, so many requests fail together.
 * The first one starts the refresh, and the others wait for it. A request that fails after the refresh was still sent
 * with the old token, so it gets the new one at once.
 */
async function getNewAccessToken(refused: ApiRequest): Promise<string | undefined> {
  const known = getSession().getAccessToken();
  const sentWith = refused.headers?.Authorization;
  if (known && sentWith && sentWith !== bearer(known).Authorization) return known;
  if (known && known === unprovenToken) {
    // The back end refuses even the token that it has just created. Another refresh would end in the same way, again
    // and again.
    unprovenToken = undefined;
    return undefined;
  }
  await getSession().renew();
  const renewed = getSession().getAccessToken();
  if (!renewed || renewed === known) return undefined;
  unprovenToken = renewed;
  return renewed;
}
