import type { Account, ConsentAnswer, CountryCode, LanguageCode, Profile } from './types';

export const PIN = '1234';

export const consentIds = ['PERSONALIZED', 'INAPP_NEWS', 'INAPP_MARKETING', 'INAPP_SURVEYS'] as const;

const appLanguages: Record<CountryCode, LanguageCode> = { no: 'no', se: 'sv', dk: 'da', fi: 'fi' };

/** Creates a profile with the default values that the back end adds itself. */
export const profile = (id: string, name: string, avatarId?: string, more: Partial<Profile> = {}): Profile => ({
  id,
  name,
  avatarId,
  default: false,
  kids: false,
  parentalLevel: -1,
  displaySubtitles: false,
  closedCaptioning: false,
  audioDescription: false,
  ...more,
});

const answered = (value: 'yes' | 'no', requestAnswer = false): Record<string, ConsentAnswer> =>
  Object.fromEntries(consentIds.map((id) => [id, { value, requestAnswer }]));

function account(id: string, country: CountryCode, purpose: string, more: Partial<Account>): Account {
  const language = appLanguages[country];
  const profiles = (more.profiles ?? []).map((entry) => ({
    appLanguage: language,
    audioLanguage: language,
    subtitleLanguage: language,
    ...entry,
  }));
  return {
    id,
    userName: `${id}@example.com`,
    purpose,
    country,
    language,
    geoblocked: false,
    initialized: true,
    consents: answered('yes'),
    bookmarks: new Map(),
    favourites: new Map(),
    purchases: [],
    confirmedOffers: new Set(),
    createdProfiles: new Map(),
    ...more,
    profiles,
  };
}

/** Creates new accounts for every server and every reset, because requests change them. */
export const createAccounts = (): Account[] => [
  account('solveig', 'no', 'Norway, one profile', {
    profiles: [profile('solveig1', 'Solveig', 'fox', { default: true })],
  }),
  account('lindroth', 'se', 'Sweden, several profiles, one of them for kids', {
    profiles: [
      profile('lindroth1', 'Astrid', 'owl', { default: true }),
      profile('lindroth2', 'Elias', 'elk'),
      profile('lindroth3', 'Mum: TV', 'whale', { parentalLevel: 15 }),
      profile('lindroth4', 'Smulan', 'seal', { kids: true, parentalLevel: 7 }),
    ],
  }),
  account('mette', 'dk', 'Denmark, one profile', {
    profiles: [profile('mette1', 'Mette', 'hare', { default: true })],
  }),
  account('aino', 'fi', 'Finland, two profiles', {
    profiles: [profile('aino1', 'Aino', 'bear', { default: true }), profile('aino2', 'Onni', 'puffin')],
  }),
  account('nyland', 'no', 'First visit: profiles not set up yet', {
    initialized: false,
    profiles: [
      profile('nyland1', 'Nyland', 'lynx', {
        default: true,
        displaySubtitles: null,
        closedCaptioning: null,
        audioDescription: null,
      }),
    ],
  }),
  account('samtykke', 'no', 'Unanswered consents', {
    consents: answered('no', true),
    profiles: [profile('samtykke1', 'Ingrid', 'owl', { default: true })],
  }),
  account('utland', 'se', 'Travelling: geo-blocked', {
    geoblocked: true,
    profiles: [profile('utland1', 'Nils', 'wolf', { default: true })],
  }),
];
