import { bearer } from 'src/services/http/bearer';
import { httpClient } from 'src/services/http/httpClient';
import {
  flag,
  listOf,
  oneOf,
  pictureUrl,
  type Read,
  record,
  text,
  url,
  withDefault,
} from 'src/services/records/readers';
import { required } from 'src/services/records/required';
import type { CustomerRequest } from './session';

export const ProviderPartnerStatus = {
  ACTIVATED: 'ACTIVATED',
  NOT_ACTIVATED: 'NOT_ACTIVATED',
  UNKNOWN: 'UNKNOWN',
} as const;
export type ProviderPartnerStatus = (typeof ProviderPartnerStatus)[keyof typeof ProviderPartnerStatus];

const readPartner = record(
  {
    partnerId: text,
    status: withDefault(oneOf(...Object.values(ProviderPartnerStatus)), ProviderPartnerStatus.UNKNOWN),
  },
  'partnerId',
);
export type PartnerStatus = Read<typeof readPartner>;
export const readPartners = listOf(readPartner);

/** A service whose content the client shows. */
const readContentProvider = record(
  {
    id: text,
    name: text,
    logoUrl: pictureUrl,
    /** Whether on-demand titles show the logo. */
    showLogo: flag,
    partnerId: text,
    appName: text,
    appButtonText: text,
    appLink: url,
  },
  'id',
);
export type ContentProvider = Read<typeof readContentProvider>;
const readContentProviders = listOf(readContentProvider);

export async function getPartnerStatusRequest({
  url,
  accessToken,
  language,
}: CustomerRequest): Promise<PartnerStatus[]> {
  const { data } = await httpClient.get(url, { headers: bearer(accessToken), params: { language } });
  return required(readPartners(data), 'list of partners');
}

export async function getContentProvidersRequest(url: string, entitlementTag: string): Promise<ContentProvider[]> {
  const { data } = await httpClient.get(url, { params: { entitlementTag } });
  return required(readContentProviders(data), 'list of content providers');
}
