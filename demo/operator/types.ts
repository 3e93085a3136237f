export type CountryCode = 'no' | 'se' | 'dk' | 'fi';
export type LanguageCode = 'en' | 'no' | 'sv' | 'da' | 'fi';

export interface Profile {
  id: string;
  name: string;
  avatarId?: string;
  default: boolean;
  kids: boolean;
  /** -1 stands for the country's usual limit. */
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

/** What the back end keeps for one customer; play positions and favourites belong to a profile. */
export interface Account {
  id: string;
  userName: string;
  /** What the sign-on page says this account is for. */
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
  /** Offers confirmed on the purchase page; a purchase without one is refused. */
  confirmedOffers: Set<string>;
  /** Profile id by the client's reference, so that a repeated creation makes one profile. */
  createdProfiles: Map<string, string>;
}

export interface Switches {
  /** Text that makes the configuration document, and so its ETag, another one. */
  configurationVersion: string;
  minimumVersion: string;
  forcedUpgrade: boolean;
  refuseRefresh: boolean;
  withoutSegments: boolean;
  withoutHomePage: boolean;
  manyChannels: boolean;
}

export interface Fault {
  method?: string;
  path: string;
  status?: number;
  body?: unknown;
  delayMs?: number;
  times?: number;
  /** Cut the connection in place of an answer. */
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
