import { httpClient } from 'src/services/http/httpClient';
import type { UserData } from './customerTypes';
import { openedSession } from './openedSession';

export async function renewSessionRequest(url: string, { clientId, refreshToken }: UserData): Promise<UserData> {
  const response = await httpClient.post(url, { clientId, refreshToken }, { isSessionRefresh: true });
  return openedSession(response, clientId);
}
