import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import type { ActiveTvod } from './customerTypes';

interface EntitlementsRequest {
  url: string;
  accessToken: string;
  entitlementTag: string;
  language: string;
  country: string;
}

export interface Entitlements {
  activeTvods?: ActiveTvod[];
  entitlementTag?: string;
}

export async function getEntitlementsRequest({
  url,
  accessToken,
  ...params
}: EntitlementsRequest): Promise<Entitlements> {
  const { entitlementTag, language, country } = params;
  const { data } = await httpClient.get<Entitlements | undefined>(url, {
    headers: bearer(accessToken),
    params: { entitlementTag, includeActiveTvods: true, country, language },
  });
  return data ?? {};
}
