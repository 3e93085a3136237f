import { ApiError, NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';
import type { ApiResponse } from 'src/services/http/types';
import { readSession, type UserData } from './customerTypes';

/** The session that a reply brings. A reply without one says as little about the session as no reply. */
export function openedSession({ data, request }: ApiResponse, clientId?: string): UserData {
  const session = readSession(data);
  if (!session) throw new ApiError(NETWORK_ERROR_MESSAGE, request);
  return { ...session, clientId };
}
