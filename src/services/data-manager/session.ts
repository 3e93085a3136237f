import { ApiError, NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ApiResponse } from 'src/services/http/types';
import { flag, number, type Read, record, text } from 'src/services/records/readers';

/** The session as the sign-on service answered it, with the sign-on client it was opened for. */
export const readSession = record(
  {
    accessToken: text,
    refreshToken: text,
    expirationTime: number,
    userId: text,
    userName: text,
    countryCode: text,
    entitlementTag: text,
    geoblocked: flag,
    clientId: text,
  },
  'accessToken',
  'refreshToken',
);
export type UserData = Read<typeof readSession>;

/** What the sign-on page (or the TV provider) hands over to open a session with. */
export interface SsoData {
  client_id: string;
  code: string;
}

/** The session that a reply brings. A reply without one says as little about the session as no reply. */
function openedSession({ data, request }: ApiResponse, clientId?: string): UserData {
  const session = readSession(data);
  if (!session) throw new ApiError(NETWORK_ERROR_MESSAGE, request);
  return { ...session, clientId };
}

/** Opens a session with what the sign-on page handed over. */
export async function openSessionRequest(url: string, { client_id: clientId, code }: SsoData): Promise<UserData> {
  const response = await httpClient.post(url, { clientId, authCode: code });
  return openedSession(response, clientId);
}

export async function renewSessionRequest(url: string, { clientId, refreshToken }: UserData): Promise<UserData> {
  const response = await httpClient.post(url, { clientId, refreshToken }, { isSessionRefresh: true });
  return openedSession(response, clientId);
}

export const endSessionRequest = (url: string, { accessToken, refreshToken }: UserData) =>
  httpClient.post(url, { refreshToken }, { headers: bearer(accessToken) });

/** A request for what the back end keeps about the customer. */
export interface CustomerRequest {
  url: string;
  accessToken: string;
  language: string;
}
