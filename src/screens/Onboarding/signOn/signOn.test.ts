import { readProviderMetadata, screenAfterFailure } from './providerSignOn';
import { readSignOnResponse } from './readSignOnResponse';

const request = { state: 'Ab3dEf6hIj9l', clientId: 'and-mob-vqno', storedCode: 'used' };

test.each([
  ['the service’s own page', 'https://sso/login?client_id=and-mob-vqno&state=Ab3dEf6hIj9l'],
  ['a code for another page’s request', 'https://sso/done?code=new&state=someoneElse1'],
  ['a code without a state', 'https://sso/done?code=new'],
  ['a code that is stored already', 'https://sso/done?code=used&state=Ab3dEf6hIj9l'],
  ['an empty code', 'https://sso/done?code=&state=Ab3dEf6hIj9l'],
])('%s signs nobody in', (_address, url) => expect(readSignOnResponse(url, request)).toBeNull());

test('the response to this page’s request keeps all parameters of the address, without decoding them', () => {
  const url = 'https://sso/done?code=a%2Bb&client_id=and-mob-vqno&state=Ab3dEf6hIj9l&extra=1';
  expect(readSignOnResponse(url, request)).toEqual({
    isGuest: false,
    ssoData: { code: 'a%2Bb', client_id: 'and-mob-vqno', state: 'Ab3dEf6hIj9l', extra: '1' },
  });
});

test.each([
  'https://sso/done?code=new&state=Ab3dEf6hIj9l',
  'https://sso/done?code=new&state=Ab3dEf6hIj9l#',
  'https://sso/done?state=Ab3dEf6hIj9l&code=new#_=_',
  'https://sso/done#code=new&state=Ab3dEf6hIj9l',
  'https://sso/#/done?code=new&state=Ab3dEf6hIj9l',
  'https://sso/done?code=new&client_id=&state=Ab3dEf6hIj9l',
])('%s signs in with the client id of the request', (url) => {
  const { code, client_id, state } = { code: 'new', client_id: 'and-mob-vqno', state: 'Ab3dEf6hIj9l' };
  expect(readSignOnResponse(url, request)).toEqual({ isGuest: false, ssoData: { code, client_id, state } });
});

test('without a secret, no response is accepted', () => {
  expect(readSignOnResponse('https://sso/done?code=new&state=', { ...request, state: '' })).toBeNull();
});

test('the choice to continue as a guest has priority over everything else in the address', () => {
  const url = 'https://sso/continue-as-guest?code=new&state=Ab3dEf6hIj9l';
  expect(readSignOnResponse(url, request)).toEqual({ isGuest: true });
});

test('provider metadata without a code and a client id is an error', () => {
  expect(readProviderMetadata('{"authCode":"code","clientId":"apple-tv"}')).toEqual({
    code: 'code',
    client_id: 'apple-tv',
  });
  expect(readProviderMetadata('{"clientId":"apple-tv"}')).toEqual({ client_id: 'apple-tv' });
  for (const useless of ['', null, undefined, '{}', 'null', '{"authCode":""}', 'no JSON']) {
    expect(() => readProviderMetadata(useless)).toThrow();
  }
});

test.each([
  ['a cancelled sign-on', { message: 'Request cancelled by user' }, false, 'WELCOME_SCREEN'],
  ['a failed sign-on', { code: '3', message: 'Failed' }, false, 'SSO_LOGIN'],
  ['a refused access', undefined, false, 'SSO_LOGIN'],
  ['any failure at start-up', { code: '3' }, true, 'WELCOME_SCREEN'],
])('%s opens the right screen', (_failure, failure, isFromSplash, screen) => {
  expect(screenAfterFailure(failure, isFromSplash)).toBe(screen);
});
