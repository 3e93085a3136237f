import { contentRatings } from '../../demo/catalogue/ratings';
import { languageNames } from '../../demo/configuration/languages';
import { avatarIds } from '../../demo/pictures/avatars';

/** The client puts the address of its back end in the place of `<demoOrigin>` when it reads a document. */
const ORIGIN = '<demoOrigin>';

const picture = (name: string) => `${ORIGIN}/demo/pictures/${name}.svg`;

const everyDevice = (address: string) => ({ bigScreen: address, tablet: address, mobile: address, pc: address });

/** The client appends the size to such an address, so it needs a query to append to. */
export const cardImage = (name: string) => everyDevice(`${picture(`scene-${name}`)}?look=plain`);

export function pageBackground(name: string) {
  const rendition = (width: number, height: number) =>
    `${picture(`scene-${name}`)}?auto=compress&q=80&width=${width}&height=${height}`;
  return {
    bigScreen: rendition(1920, 1080),
    pc: rendition(1280, 720),
    tablet: rendition(960, 540),
    mobile: rendition(360, 202),
  };
}

const baseStyle = {
  backgroundColor: '#060E1D',
  bodyColor: '#EEEEEE',
  blackColor: '#000000',
  whiteColor: '#FFFFFF',
  foregroundColor: '#192234',
  primaryColor: '#FD6100',
  successColor: '#4A8C73',
  warningColor: '#F9A21C',
  errorColor: '#BC0000',
  contentMarker: { backgroundColor: '#FD6100', fontColor: '#FFFFFF', borderColor: '#FD6100' },
  logo: everyDevice(picture('brand')),
};

export const pageStyle = (title: string, changes: object = {}) => ({
  title,
  ...baseStyle,
  isDefault: false,
  ...changes,
});

export const standardStyles = {
  standard: pageStyle('Standard', { isDefault: true }),
  kids: pageStyle('Kids', { backgroundColor: '#1B1450', foregroundColor: '#2D2378' }),
};

export const standardConditions = {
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

export const settings = {
  name: 'Everyone',
  minimumVersion: '1.0.0',
  forcedUpgrade: 'false',
  errorCodeUrl: `${ORIGIN}/demo/help/%error_code_url%`,
  thirdPartyActivationUrl: `${ORIGIN}/demo/help/activation`,
  userProfiles: JSON.stringify(Object.fromEntries(avatarIds.map((id) => [id, picture(`avatar-${id}`)]))),
  contentRatings: contentRatings.map((rating) => JSON.stringify(rating)),
  allowedWrongAttempts: '3',
  wrongAttemptsLockDuration: '60000',
};
