import { httpClient } from 'src/services/http/httpClient';
import { required } from 'src/services/records/required';
import { type ContentProvider, readContentProviders } from './customerTypes';

export async function getContentProvidersRequest(url: string, entitlementTag: string): Promise<ContentProvider[]> {
  const { data } = await httpClient.get(url, { params: { entitlementTag } });
  return required(readContentProviders(data), 'list of content providers');
}
