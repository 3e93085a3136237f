import { httpClient } from 'src/services/http/httpClient';
import type { ContentProvider } from './customerTypes';
import { listOf } from './listOf';

export async function getContentProvidersRequest(url: string, entitlementTag: string): Promise<ContentProvider[]> {
  const { data } = await httpClient.get(url, { params: { entitlementTag } });
  return listOf(data, 'content providers');
}
