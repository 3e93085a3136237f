import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { SsoData, UserData } from './types';

/** A gateway may answer with a page of its own and a good status. Stored as a session, it would sign the user out. */
function sessionOf(data: Partial<UserData> | undefined, clientId: string | undefined): UserData {
  if (!data?.accessToken || !data.refreshToken) throw new Error('The reply holds no session.');
  return { ...(data as UserData), clientId };
}

/** Opens a session with what the sign-on page handed over. */
export async function openSessionRequest(url: string, { client_id: clientId, code }: SsoData): Promise<UserData> {
  const { data } = await httpClient({ method: 'POST', url, data: { clientId, authCode: code } });
  return sessionOf(data, clientId);
}

export async function renewSessionRequest(url: string, { clientId, refreshToken }: UserData): Promise<UserData> {
  const { data } = await httpClient({
    method: 'POST',
    url,
    data: { clientId, refreshToken },
    isSessionRefresh: true,
  });
  return sessionOf(data, clientId);
}

export const endSessionRequest = (url: string, { accessToken, refreshToken }: UserData) =>
  httpClient({ method: 'POST', url, headers: bearer(accessToken), data: { refreshToken } });
