import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { required } from 'src/services/records/required';
import type { CustomerRequest } from './customerRequest';
import { type PartnerStatus, readPartners } from './customerTypes';

export async function getPartnerStatusRequest({
  url,
  accessToken,
  language,
}: CustomerRequest): Promise<PartnerStatus[]> {
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params: { language } });
  return required(readPartners(data), 'list of partners');
}
