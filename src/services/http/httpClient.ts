import { CLIENT_VERSION } from 'src/services/device/deviceInfo';
import { BACKEND_CODE } from 'src/services/errors/backendCodes';
import type { ApiError } from './ApiError';
import { createHttpClient } from './createHttpClient';
import { platformType } from './platformType';
import { getSession } from './session';
import { retryWithNewToken } from './sessionRefresh';
import type { ApiRequest, ApiResponse } from './types';

/** The HTTP client for all requests to the back end. */
export const httpClient = createHttpClient({ request: withAppHeaders, onResponseError });

function withAppHeaders(request: ApiRequest): ApiRequest {
  return {
    ...request,
    headers: {
      ...request.headers,
      // A GET request needs this type, too: on Android, it tells the client's own requests from those for images, which
      // have other time limits (`tools/android/HttpLimits.kt`).
      'Content-Type': 'application/json',
      'X-Tavorin-AppVariant': 'TAVORIN',
      'X-Tavorin-DeviceType': platformType(),
      'X-Tavorin-ClientVersion': CLIENT_VERSION,
    },
  };
}

async function onResponseError(error: ApiError): Promise<ApiResponse> {
  const status = error.response?.status;
  const errorCode = error.response?.data?.errorCode;
  if (status === 404 && errorCode === BACKEND_CODE.PROFILE_DELETED && !isProfilesRequest(error.request)) {
    getSession().reportDeletedProfile();
  }
  if (status === 401 && errorCode === BACKEND_CODE.TOKEN_EXPIRED && mayReplay(error.request))
    return retryWithNewToken(error);
  throw error;
}

function isProfilesRequest(request: ApiRequest): boolean {
  const route = getSession().getRoutes()?.User?.user_profiles;
  return !!route && request.url.includes(route);
}

/**
 * Whether a request may be repeated with a new token. Some addresses come from the remote configuration, and only the
 * hosts in the route table may get the user's token.
 */
function mayReplay(request: ApiRequest): boolean {
  if (request.isSessionRefresh) return false;
  const routes = getSession().getRoutes() ?? {};
  const origin = originOf(request.url);
  return Object.values(routes).some((group) => Object.values(group ?? {}).some((route) => originOf(route) === origin));
}

const originOf = (url: unknown) => /^https?:\/\/[^/?#]+/i.exec(String(url))?.[0].toLowerCase();
