import { ApiError, NETWORK_ERROR_MESSAGE } from 'src/services/http/ApiError';
import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ApiResponse } from 'src/services/http/types';
import { flag, number, type Read, record, text } from 'src/services/records/readers';

/** Accepts milliseconds since the epoch, and dates as a text. `new Date` understands both. */
const timeOrDate = (value: unknown) => number(value) ?? text(value);

/** The session that the sign-on service has returned, and the client id for which it was opened. */
export const readSession = record(
  {
    accessToken: text,
    refreshToken: text,
    expirationTime: timeOrDate,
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

/** Whether the access token has expired. If its end is unknown or unreadable, only the back end can tell. */
export const hasExpired = ({ expirationTime }: UserData, nowMs: number): boolean =>
  !!expirationTime && new Date(expirationTime).getTime() < nowMs;

/** The result of the sign-on page or the TV provider, with which the client opens a session. */
export interface SsoData {
  client_id: string;
  code: string;
}

/**
 * Reads the session from a response. A response without one counts as a network error, because it doesn't mean that the
 * session was refused.
 */
function parseSession({ data, request }: ApiResponse, clientId?: string): UserData {
  const session = readSession(data);
  if (!session) throw new ApiError(NETWORK_ERROR_MESSAGE, request);
  return { ...session, clientId };
}

/** Opens a session with the result of the sign-on page. */
export async function openSessionRequest(url: string, { client_id: clientId, code }: SsoData): Promise<UserData> {
  const response = await httpClient.post(url, { clientId, authCode: code });
  return parseSession(response, clientId);
}

export async function renewSessionRequest(url: string, { clientId, refreshToken }: UserData): Promise<UserData> {
  const response = await httpClient.post(url, { clientId, refreshToken }, { isSessionRefresh: true });
  return parseSession(response, clientId);
}

export const endSessionRequest = (url: string, { accessToken, refreshToken }: UserData) =>
  httpClient.post(url, { refreshToken }, { headers: bearer(accessToken) });

/** A request for data about the customer. */
export interface CustomerRequest {
  url: string;
  accessToken: string;
  language: string;
}
