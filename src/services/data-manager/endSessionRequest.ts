import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { UserData } from './customerTypes';

export const endSessionRequest = (url: string, { accessToken, refreshToken }: UserData) =>
  httpClient.post(url, { refreshToken }, { headers: bearer(accessToken) });
