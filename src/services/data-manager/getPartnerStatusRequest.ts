import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { CustomerRequest } from './customerRequest';
import type { PartnerStatus } from './customerTypes';
import { listOf } from './listOf';

export async function getPartnerStatusRequest({ url, accessToken, language }: CustomerRequest) {
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params: { language } });
  return listOf<PartnerStatus>(data, 'partners');
}
