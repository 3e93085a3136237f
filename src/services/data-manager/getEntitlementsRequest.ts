import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { type Entitlements, readEntitlements } from './customerTypes';

interface EntitlementsRequest {
  url: string;
  accessToken: string;
  entitlementTag: string;
  language: string;
  country: string;
}

export async function getEntitlementsRequest({
  url,
  accessToken,
  ...params
}: EntitlementsRequest): Promise<Entitlements> {
  const { entitlementTag, language, country } = params;
  const { data } = await httpClient.get(url, {
    headers: bearer(accessToken),
    params: { entitlementTag, includeActiveTvods: true, country, language },
  });
  return readEntitlements(data);
}
