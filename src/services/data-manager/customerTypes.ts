/** What the back end keeps about the customer. */

/** The session as the sign-on service answered it, with the sign-on client it was opened for. */
export interface UserData {
  accessToken: string;
  refreshToken: string;
  expirationTime?: number;
  userId?: string;
  userName?: string;
  countryCode?: string;
  entitlementTag?: string;
  geoblocked?: boolean;
  clientId?: string;
}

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

export interface UserConsent extends ConsentAnswer {
  summary?: string;
  consentText?: string;
  /** The user has yet to answer this one. */
  requestAnswer?: boolean;
}

export interface MonitoringSystem {
  systemName: string;
  enabled: boolean;
  attributes?: Record<string, string>;
  userId?: string;
}

export const ProviderPartnerStatus = {
  ACTIVATED: 'ACTIVATED',
  NOT_ACTIVATED: 'NOT_ACTIVATED',
  UNKNOWN: 'UNKNOWN',
} as const;
export type ProviderPartnerStatus = (typeof ProviderPartnerStatus)[keyof typeof ProviderPartnerStatus];

export interface PartnerStatus {
  partnerId: string;
  status: ProviderPartnerStatus;
}

/** A service whose content the client shows. */
export interface ContentProvider {
  id: string;
  name?: string;
  logoUrl?: string;
  /** Whether on-demand titles carry the logo. */
  showLogo?: boolean;
  partnerId?: string;
  appName?: string;
  appButtonText?: string;
  appLink?: string;
}

/** An active rental or purchase of an on-demand title. */
export interface ActiveTvod {
  assetId: string;
  /** Date and time text: when a rental ends. */
  expires?: string;
  /** Bought for keeps: never ends. */
  est?: boolean;
}
