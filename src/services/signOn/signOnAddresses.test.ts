import { overrideOs } from 'src/platform/os';
import { generateState } from 'src/services/device/randomText';
import { generateClientIdByCountry, generateRegisterSSOUri, generateSSOUri, parseURLParams } from './signOnAddresses';

const settings = { SSO_URL: 'https://sign.on/authorize', SSO_REGISTER_URL: 'https://sign.on/register/email/' };

afterEach(() => overrideOs(undefined));

test('each country has its own client id, and all Norwegian language codes have the same one', () => {
  const idsOf = (...codes: string[]) => codes.map(generateClientIdByCountry);
  expect(idsOf('nb', 'nn', 'nd', 'no')).toEqual(Array(4).fill('and-mob-vqno'));
  expect(idsOf('sv', 'se', 'da', 'dk', 'fi')).toEqual(
    ['vqse', 'vqse', 'vqdk', 'vqdk', 'vqfi'].map((suffix) => `and-mob-${suffix}`),
  );
  expect(idsOf('en', 'constructor', '')).toEqual(Array(3).fill('countryClientId not found'));
  overrideOs('ios');
  expect(idsOf('sv')).toEqual(['ios-mob-vqse']);
});

test('the sign-on address contains the client id and a new state each time', () => {
  const [first, second] = [generateSSOUri('se', settings), generateSSOUri('se', settings)];
  expect(first).toMatch(
    /^https:\/\/sign\.on\/authorize\?client_id=and-mob-vqse&state=[A-Za-z0-9]{12}&response_type=code&scope=profile&response_strategy=message$/,
  );
  expect(second).not.toBe(first);
  // Without a country, the device's language decides. This device is set to English, for which the client assumes
  // Norway.
  expect(generateRegisterSSOUri('', settings)).toBe('https://sign.on/register/email/and-mob-vqno');
});

test('a state has the requested length, and every character can occur', () => {
  expect([0, -1, 1, 8].map((length) => generateState(length).length)).toEqual([0, 0, 1, 8]);
  expect(new Set(generateState(5000)).size).toBe(62);
});

test('the response of a sign-on page is read from its address without decoding', () => {
  expect(parseURLParams('https://a.b/done?code=x%2Fy&state=S=1&empty=&flag&code=last')).toEqual({
    code: 'last',
    state: 'S=1',
    empty: '',
  });
  expect(parseURLParams('https://a.b/continue-as-guest?code=x')).toEqual({ isGuest: true });
  expect(parseURLParams()).toEqual({});
});
