import { ApiError, NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ApiResponse } from 'src/services/http/types';
import type { SsoData, UserData } from './types';

/**
 * A gateway may answer with a page of its own and a good status. Then the service has not been reached, as without any
 * reply, and nothing is known about the session.
 */
function sessionOf({ data, request }: ApiResponse<Partial<UserData> | undefined>, clientId?: string): UserData {
  if (!data?.accessToken || !data.refreshToken) throw new ApiError(NETWORK_ERROR_MESSAGE, request);
  return { ...(data as UserData), clientId };
}

/** Opens a session with what the sign-on page handed over. */
export async function openSessionRequest(url: string, { client_id: clientId, code }: SsoData): Promise<UserData> {
  const response = await httpClient({ method: 'POST', url, data: { clientId, authCode: code } });
  return sessionOf(response, clientId);
}

export async function renewSessionRequest(url: string, { clientId, refreshToken }: UserData): Promise<UserData> {
  const response = await httpClient({
    method: 'POST',
    url,
    data: { clientId, refreshToken },
    isSessionRefresh: true,
  });
  return sessionOf(response, clientId);
}

export const endSessionRequest = (url: string, { accessToken, refreshToken }: UserData) =>
  httpClient({ method: 'POST', url, headers: bearer(accessToken), data: { refreshToken } });
