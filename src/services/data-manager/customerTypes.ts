/** What the back end keeps about the customer, and how it is read. */
import { address, flag, listOf, number, oneOf, or, type Read, record, text, texts } from 'src/services/records/readers';

/** The session as the sign-on service answered it, with the sign-on client it was opened for. */
export const readSession = record(
  {
    accessToken: text,
    refreshToken: text,
    expirationTime: number,
    userId: text,
    userName: text,
    countryCode: text,
    entitlementTag: text,
    geoblocked: flag,
    clientId: text,
  },
  'accessToken',
  'refreshToken',
);
export type UserData = Read<typeof readSession>;

/** What the sign-on page (or the TV provider) hands over to open a session with. */
export interface SsoData {
  client_id: string;
  code: string;
}

export const ConsentAction = { ACCEPT: 'yes', DECLINE: 'no' } as const;
export type ConsentAction = (typeof ConsentAction)[keyof typeof ConsentAction];

export interface ConsentAnswer {
  id: string;
  value: ConsentAction;
}

const readConsent = record(
  {
    id: text,
    /** Nobody has agreed to what isn't answered. */
    value: or(oneOf(ConsentAction.ACCEPT, ConsentAction.DECLINE), ConsentAction.DECLINE),
    summary: text,
    consentText: text,
    /** The user has yet to answer this one. */
    requestAnswer: flag,
  },
  'id',
);
export type UserConsent = Read<typeof readConsent>;
export const readConsents = record({ consents: listOf(readConsent) });

const readMonitoringSystem = record(
  { systemName: text, enabled: or(flag, false), attributes: texts, userId: text },
  'systemName',
);
export type MonitoringSystem = Read<typeof readMonitoringSystem>;
export const readMonitoringSystems = listOf(readMonitoringSystem);

export const ProviderPartnerStatus = {
  ACTIVATED: 'ACTIVATED',
  NOT_ACTIVATED: 'NOT_ACTIVATED',
  UNKNOWN: 'UNKNOWN',
} as const;
export type ProviderPartnerStatus = (typeof ProviderPartnerStatus)[keyof typeof ProviderPartnerStatus];

const readPartner = record(
  { partnerId: text, status: or(oneOf(...Object.values(ProviderPartnerStatus)), ProviderPartnerStatus.UNKNOWN) },
  'partnerId',
);
export type PartnerStatus = Read<typeof readPartner>;
export const readPartners = listOf(readPartner);

/** A service whose content the client shows. */
const readContentProvider = record(
  {
    id: text,
    name: text,
    logoUrl: address,
    /** Whether on-demand titles carry the logo. */
    showLogo: flag,
    partnerId: text,
    appName: text,
    appButtonText: text,
    appLink: address,
  },
  'id',
);
export type ContentProvider = Read<typeof readContentProvider>;
export const readContentProviders = listOf(readContentProvider);

/** An active rental or purchase of an on-demand title. */
const readTvod = record(
  {
    assetId: text,
    /** Date and time text: when a rental ends. */
    expires: text,
    /** Bought for keeps: never ends. */
    est: flag,
  },
  'assetId',
);
export type ActiveTvod = Read<typeof readTvod>;

export const readEntitlements = or(record({ activeTvods: listOf(readTvod), entitlementTag: text }), {});
export type Entitlements = Read<typeof readEntitlements>;
