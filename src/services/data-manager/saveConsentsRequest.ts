import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ConsentAnswer } from './customerTypes';

export const saveConsentsRequest = (url: string, accessToken: string, consents: readonly ConsentAnswer[]) =>
  httpClient.post(url, { consents }, { headers: bearer(accessToken) });
