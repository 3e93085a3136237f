import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { CustomerRequest } from './customerRequest';
import type { MonitoringSystem } from './customerTypes';
import { listOf } from './listOf';

/** Which tracking and monitoring systems the consents allow. */
export async function getMonitoringSystemsRequest({
  url,
  accessToken,
  language,
  profileId,
}: CustomerRequest & { profileId?: string }): Promise<MonitoringSystem[]> {
  const params = { language, profileId: profileId || undefined };
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params });
  return listOf(data?.systems, 'monitoring systems');
}
