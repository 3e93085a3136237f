export type CountryCode = 'no' | 'se' | 'dk' | 'fi';
export type LanguageCode = 'en' | 'no' | 'sv' | 'da' | 'fi';

export interface Profile {
  id: string;
  name: string;
  avatarId?: string;
  default: boolean;
  kids: boolean;
  /** -1 means the usual limit of the country. */
  parentalLevel: number;
  audioLanguage?: string;
  subtitleLanguage?: string;
  appLanguage?: string;
  displaySubtitles: boolean | null;
  closedCaptioning: boolean | null;
  audioDescription: boolean | null;
}

export interface Bookmark {
  assetId?: string;
  airingId?: string;
  currentPosition: number;
  finished: boolean;
  lastWatchedTime: number;
}

export interface Favourites {
  assetIds: string[];
  airingIds: string[];
  seriesIds: string[];
  channelIds: string[];
}

export type Purchase = { assetId: string; expires?: string; est: boolean };

export type ConsentAnswer = { value: 'yes' | 'no'; requestAnswer: boolean };

/** What the back end stores for a customer. Bookmarks and favourites are stored by profile id. */
export interface Account {
  id: string;
  userName: string;
  /** What the account is for, as the sign-on page shows it. */
  purpose: string;
  country: CountryCode;
  language: LanguageCode;
  geoblocked: boolean;
  profiles: Profile[];
  initialized: boolean;
  activeProfileId?: string;
  consents: Record<string, ConsentAnswer>;
  bookmarks: Map<string, Bookmark[]>;
  favourites: Map<string, Favourites>;
  purchases: Purchase[];
  /** The offers that were confirmed on the purchase page. Purchases of other offers are refused. */
  confirmedOffers: Set<string>;
  /**
   * The ids of created profiles. The keys are the references that the client sends when it creates a profile. If the
   * client repeats the request, no second profile is created.
   */
  createdProfiles: Map<string, string>;
}

export interface Switches {
  /** This text is part of the configuration document. Changing it also changes the document's ETag. */
  configurationVersion: string;
  minimumVersion: string;
  forcedUpgrade: boolean;
  refuseRefresh: boolean;
  withoutSegments: boolean;
  withoutHomePage: boolean;
  manyChannels: boolean;
  largeSubscription: boolean;
  withoutEntitlementTag: boolean;
  partnersActivated: boolean;
}

export interface Fault {
  method?: string;
  path: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
  times?: number;
  /** Cuts the connection instead of sending a response. */
  drop?: boolean;
}

export interface LoggedRequest {
  time: string;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, unknown>;
  body: unknown;
  status?: number;
}
