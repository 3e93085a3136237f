import { isPurchaseConfirmed, purchaseVerificationUrl } from './purchaseVerification';

test('the address contains the offer, and special characters in the user name do no harm', () => {
  const url = purchaseVerificationUrl({
    route: 'https://sso/purchase?lang=no',
    session: { clientId: 'and-mob-vqno', userName: 'a+b&state=x@y.no' },
    offer: { offerId: 'offer', type: 'RENTAL', price: 4900, currency: 'NOK', rentalDuration: '48 hours' },
    title: 'Æ & Ø',
    state: 'secret',
    nowMs: 7,
  });
  const query = Object.fromEntries(new URL(url).searchParams);
  expect(query).toMatchObject({ lang: 'no', username: 'a+b&state=x@y.no', offer_id: 'offer', state: 'secret', t: '7' });
  const placeholders = JSON.parse(Buffer.from(query.asset ?? '', 'base64').toString('utf8'));
  expect(placeholders[0]).toEqual({ type: 'placeholder', target: 'movieTitle', value: 'Æ & Ø' });
  expect(isPurchaseConfirmed(url, 'secret')).toBe(false);
});

test.each([
  ['with the page’s own secret', 'https://sso/done?code=c&state=secret', true],
  ['with the secret of another page', 'https://sso/done?code=c&state=other', false],
  ['without a secret', 'https://sso/done?code=c', false],
  ['without a code', 'https://sso/done?code=&state=secret', false],
])('a response %s confirms the purchase: %s', (_response, url, isConfirmed) => {
  expect(isPurchaseConfirmed(url, 'secret')).toBe(isConfirmed);
});

test('without a secret, no response is accepted', () => {
  expect(isPurchaseConfirmed('https://sso/done?code=c&state=', '')).toBe(false);
});
