import { BACKEND_CODE } from 'src/services/errors/backendCodes';
import { type ApiError, isApiError } from './ApiError';
import { bearer } from './bearer';
import { plainHttpClient } from './plainHttpClient';
import { theSession } from './session';
import type { ApiRequest, ApiResponse } from './types';

/** A token that a refresh brought and the back end has not accepted yet. */
let unprovenToken: string | undefined;

/**
 * Repeats a call whose token has expired with a new one. Without a new token the call fails with its own refusal. The
 * repeated call goes out plain, so that its failure does not start another refresh.
 */
export async function sendAgainWithFreshToken(error: ApiError): Promise<ApiResponse> {
  const accessToken = await freshAccessToken(error.request);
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

/** A page loads many rows at once, so many calls fail together: the first asks for the refresh, the others join it. */
async function freshAccessToken(refused: ApiRequest): Promise<string | undefined> {
  const known = theSession().getAccessToken();
  const sentWith = refused.headers?.Authorization;
  if (known && sentWith && sentWith !== bearer(known).Authorization) return known;
  if (known && known === unprovenToken) {
    // The service refuses even the token it has just given out; asking again would never end.
    unprovenToken = undefined;
    return undefined;
  }
  await theSession().renew();
  const renewed = theSession().getAccessToken();
  if (!renewed || renewed === known) return undefined;
  unprovenToken = renewed;
  return renewed;
}
