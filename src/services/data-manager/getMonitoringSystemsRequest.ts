import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { record } from 'src/services/records/readers';
import { required } from 'src/services/records/required';
import type { CustomerRequest } from './customerRequest';
import { type MonitoringSystem, readMonitoringSystems } from './customerTypes';

const readSystems = record({ systems: readMonitoringSystems });

/** Which tracking and monitoring systems the consents allow. */
export async function getMonitoringSystemsRequest({
  url,
  accessToken,
  language,
  profileId,
}: CustomerRequest & { profileId?: string }): Promise<MonitoringSystem[]> {
  const params = { language, profileId: profileId || undefined };
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params });
  return required(readSystems(data)?.systems, 'list of monitoring systems');
}
