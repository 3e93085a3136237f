import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { CustomerRequest } from './customerRequest';
import type { UserConsent } from './customerTypes';
import { listOf } from './listOf';

export async function getConsentsRequest({ url, accessToken, language }: CustomerRequest): Promise<UserConsent[]> {
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params: { language } });
  return listOf(data?.consents, 'consents');
}
