import { readProviderMetadata, screenAfterFailure } from './providerSignOn';
import { readSignOnAnswer } from './signOnAnswer';

const request = { state: 'Ab3dEf6hIj9l', storedCode: 'used' };

test.each([
  ['the service’s own page', 'https://sso/login?client_id=and-mob-vqno&state=Ab3dEf6hIj9l'],
  ['a code for another page’s request', 'https://sso/done?code=new&state=someoneElse1'],
  ['a code without a state', 'https://sso/done?code=new'],
  ['a code that is stored already', 'https://sso/done?code=used&state=Ab3dEf6hIj9l'],
  ['an empty code', 'https://sso/done?code=&state=Ab3dEf6hIj9l'],
])('%s signs nobody in', (_address, address) => expect(readSignOnAnswer(address, request)).toBeNull());

test('a code for this page’s request comes with all that the service said, as it is written', () => {
  const address = 'https://sso/done?code=a%2Bb&client_id=and-mob-vqno&state=Ab3dEf6hIj9l&extra=1';
  expect(readSignOnAnswer(address, request)).toEqual({
    isGuest: false,
    ssoData: { code: 'a%2Bb', client_id: 'and-mob-vqno', state: 'Ab3dEf6hIj9l', extra: '1' },
  });
});

test('a page without a secret of its own takes no answer', () => {
  expect(readSignOnAnswer('https://sso/done?code=new&state=', { state: '', storedCode: undefined })).toBeNull();
});

test('the choice to go on as a guest wins over everything else in the address', () => {
  const address = 'https://sso/continue-as-guest?code=new&state=Ab3dEf6hIj9l';
  expect(readSignOnAnswer(address, request)).toEqual({ isGuest: true });
});

test('provider metadata without anything to sign on with is a failure', () => {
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
])('%s leads on', (_failure, failure, isFromSplash, screen) => {
  expect(screenAfterFailure(failure, isFromSplash)).toBe(screen);
});
