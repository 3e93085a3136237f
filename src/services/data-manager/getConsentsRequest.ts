import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { required } from 'src/services/records/required';
import type { CustomerRequest } from './customerRequest';
import { readConsents, type UserConsent } from './customerTypes';

export async function getConsentsRequest({ url, accessToken, language }: CustomerRequest): Promise<UserConsent[]> {
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params: { language } });
  return required(readConsents(data)?.consents, 'list of consents');
}
