import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ConsentAnswer, MonitoringSystem, PartnerStatus, UserConsent } from './types';

interface CustomerRequest {
  url: string;
  accessToken: string;
  language: string;
}

/** A gateway's own page comes with a good status, too: what is no list counts as a failure. */
function listOf<Item>(value: unknown, name: string): Item[] {
  if (!Array.isArray(value)) throw new Error(`The reply has no ${name}.`);
  return value;
}

export async function getConsentsRequest({ url, accessToken, language }: CustomerRequest): Promise<UserConsent[]> {
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params: { language } });
  return listOf(data?.consents, 'consents');
}

export const saveConsentsRequest = (url: string, accessToken: string, consents: readonly ConsentAnswer[]) =>
  httpClient.post(url, { consents }, { headers: bearer(accessToken) });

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

export async function getPartnerStatusRequest({ url, accessToken, language }: CustomerRequest) {
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params: { language } });
  return listOf<PartnerStatus>(data, 'partners');
}
