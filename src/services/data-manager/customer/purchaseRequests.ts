import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import { refuseText } from 'src/services/http/refuseText';
import type { ActiveTvod, ContentProvider } from './types';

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
  return refuseText(data) ?? {};
}

export async function getContentProvidersRequest(url: string, entitlementTag: string): Promise<ContentProvider[]> {
  const { data } = await httpClient.get(url, { params: { entitlementTag } });
  if (!Array.isArray(data)) throw new Error('The reply has no content providers.');
  return data;
}

/** Tells the back end that a rented or bought title is being watched: a rental's time begins then. */
export const startPurchasedVideoRequest = (url: string, accessToken: string, assetId: string) =>
  httpClient.post(url, { assetId }, { headers: bearer(accessToken) });
