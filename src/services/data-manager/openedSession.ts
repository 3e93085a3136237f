import { ApiError, NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';
import type { ApiResponse } from 'src/services/http/types';
import type { UserData } from './customerTypes';

/** The session that a reply brings. A reply without one says as little about the session as no reply. */
export function openedSession(
  { data, request }: ApiResponse<Partial<UserData> | undefined>,
  clientId?: string,
): UserData {
  if (!data?.accessToken || !data.refreshToken) throw new ApiError(NETWORK_ERROR_MESSAGE, request);
  return { ...(data as UserData), clientId };
}
