/**
 * Records that all configuration documents share: the one that this server returns, and the client's built-in fallback
 * documents. `origin` is the address of the server with the pictures and help pages.
 */
import { contentRatings } from '../catalogue/ratings';
import { avatarIds } from '../pictures/avatars';
import { languageNames } from './languages';
import type { Source } from './rows';

export const pictureAddress = (origin: string, name: string) => `${origin}/demo/pictures/${name}.svg`;

/** The client appends "&width=…&height=…" to this address, so the address needs a first parameter. */
export const sceneAddress = (origin: string, name: string) => `${pictureAddress(origin, `scene-${name}`)}?look=plain`;

export const everyDevice = (address: string) => ({ bigScreen: address, tablet: address, mobile: address, pc: address });

export const pageColours = {
  backgroundColor: '#060E1D',
  bodyColor: '#EEEEEE',
  blackColor: '#000000',
  whiteColor: '#FFFFFF',
  foregroundColor: '#192234',
  primaryColor: '#FD6100',
  successColor: '#4A8C73',
  warningColor: '#F9A21C',
  errorColor: '#FF6464',
  contentMarker: { backgroundColor: '#FD6100', fontColor: '#FFFFFF', borderColor: '#FD6100' },
};

export const kidsColours = { backgroundColor: '#1B1450', foregroundColor: '#2D2378' };

export const displayConditions = {
  signedIn: { guestMode: { is: true, value: false } },
  standardProfile: { persona: { is: true, value: 'Standard' } },
  kidsProfile: { persona: { is: true, value: 'Kids' } },
};

export const languages = Object.entries(languageNames).map(([code, language]) => ({
  code,
  default: code === 'en',
  flag: code,
  url: `<baseUrl>/demo/translations/${code}?key=<apiKey>`,
  language,
}));

export const settingsForEveryone = (origin: string) => ({
  name: 'Everyone',
  minimumVersion: '1.0.0',
  forcedUpgrade: 'false',
  errorCodeUrl: `${origin}/demo/help/%error_code_url%`,
  thirdPartyActivationUrl: `${origin}/demo/help/activation`,
  userProfiles: JSON.stringify(Object.fromEntries(avatarIds.map((id) => [id, pictureAddress(origin, `avatar-${id}`)]))),
  contentRatings: contentRatings.map((rating) => JSON.stringify(rating)),
  allowedWrongAttempts: '3',
  wrongAttemptsLockDuration: '60000',
});

const parameters = (record: Record<string, string>) => Object.entries(record).map(([key, value]) => ({ key, value }));

export const dynamicSource = ({ group, method, id, query = {} }: Source) => ({
  service: 'backend',
  method,
  subService: group,
  pathParameters: id ? parameters({ id }) : [],
  queryParameters: parameters(query),
});

/** The slug that the editorial system creates from a title. */
export const slugOf = (title: string) => title.replace(/[_[\]]/g, '').replace(/ /g, '-');
