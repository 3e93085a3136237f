import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { flag, listOf, plainValues, type Read, record, text, withDefault } from 'src/services/records/readers';
import { required } from 'src/services/records/required';
import type { CustomerRequest } from './session';

const readMonitoringSystem = record(
  { systemName: text, enabled: withDefault(flag, false), attributes: plainValues, userId: text },
  'systemName',
);
export type MonitoringSystem = Read<typeof readMonitoringSystem>;
export const readMonitoringSystems = listOf(readMonitoringSystem);

const readSystems = record({ systems: readMonitoringSystems });

/** Loads which tracking and monitoring systems the user's consents allow. */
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
