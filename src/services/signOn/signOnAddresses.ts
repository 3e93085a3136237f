import { isIos } from 'src/platform/os';
import { generateState } from 'src/services/device/randomText';
import { languageCodeToCountryCode } from 'src/services/locale/languageCodes';
import { defaultCountry, LIST_AVAILABLE_COUNTRIES } from 'src/services/locale/localeConstants';

const clientIdSuffixes: Readonly<Record<string, string>> = {
  no: 'vqno',
  se: 'vqse',
  sv: 'vqse',
  dk: 'vqdk',
  da: 'vqdk',
  fi: 'vqfi',
};

interface SignOnSettings {
  SSO_URL: string;
}

interface RegisterSettings {
  SSO_REGISTER_URL: string;
}

export function generateClientIdByCountry(code = ''): string {
  const country = languageCodeToCountryCode(code);
  if (!Object.hasOwn(clientIdSuffixes, country)) return 'countryClientId not found';
  return `${isIos() ? 'ios' : 'and'}-mob-${clientIdSuffixes[country]}`;
}

const clientIdOf = (country: string) =>
  generateClientIdByCountry(LIST_AVAILABLE_COUNTRIES.includes(country) ? country : defaultCountry);

export function generateSSOUri(country: string, { SSO_URL }: SignOnSettings): string {
  const identity = `client_id=${clientIdOf(country)}&state=${generateState(12)}`;
  return `${SSO_URL}?${identity}&response_type=code&scope=profile&response_strategy=message`;
}

export function generateRegisterSSOUri(country: string, { SSO_REGISTER_URL }: RegisterSettings): string {
  return `${SSO_REGISTER_URL}${clientIdOf(country)}`;
}

export interface SignOnParams {
  isGuest?: true;
  [parameter: string]: string | true | undefined;
}

/**
 * Reads the response of a sign-on or purchase page from the parameters of its last address. The values are not decoded.
 * Some services write the parameters behind a `#`, and others append a `#` or `#_=_` that means nothing.
 */
export function parseURLParams(url = ''): SignOnParams {
  if (url.includes('continue-as-guest')) return { isGuest: true };
  const pairs = url.replace(/#_=_$/, '').matchAll(/[?&#]+([^=&#?]+)=([^&#]*)/g);
  return Object.fromEntries(Array.from(pairs, ([, name, value]) => [name, value]));
}
