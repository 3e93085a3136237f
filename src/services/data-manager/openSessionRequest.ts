import { httpClient } from 'src/services/http/httpClient';
import type { SsoData, UserData } from './customerTypes';
import { openedSession } from './openedSession';

/** Opens a session with what the sign-on page handed over. */
export async function openSessionRequest(url: string, { client_id: clientId, code }: SsoData): Promise<UserData> {
  const response = await httpClient.post(url, { clientId, authCode: code });
  return openedSession(response, clientId);
}
